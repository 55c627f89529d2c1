/*
 * Takes `PictureGrid` through a choice of three, a dropped upload, an empty choice and a deletion,
 * and compares the names it last reported. `Form` keeps the pictures as a real parent would, so
 * each step starts from the result of the one before.
 */
import { fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { useState } from 'react';

import { PictureGrid } from '@/blocks/shared/form/picture-grid';
import type { MediaEntry } from '@/records/media';
import { albumHolds } from '@/testing/album';
import { renderInPage } from '@/testing/in-page';
import { freshStart, nextReply } from '@/testing/stand-in';

jest.mock('expo-image-picker');

const changes = jest.fn<void, [MediaEntry[]]>();
function Form() {
  const [value, setValue] = useState<MediaEntry[]>([]);
  return (
    <PictureGrid
      value={value}
      onChange={(pictures) => {
        changes(pictures);
        setValue(pictures);
      }}
    />
  );
}
/**
 * A step that reports nothing leaves the former names standing here.
 */
const names = () => changes.mock.lastCall?.[0].map(({ data }) => data?.name);

async function pick(...chosen: string[]) {
  albumHolds(...chosen);
  fireEvent.press(await screen.findByText('上传图片'));
  fireEvent.press(await screen.findByText('从手机相册选择'));
}

beforeEach(freshStart);

test('the newest picture comes first; a lost upload or an empty choice changes nothing', async () => {
  renderInPage(<Form />);
  await pick('a.png', 'b.png', 'c.png');
  await waitFor(() => expect(names()).toEqual(['c.png', 'b.png', 'a.png']));

  // Set up before the pick, because it concerns the upload reply that comes next.
  await nextReply({ of: 'upload/qiniu', drop: true });
  await pick('d.png');
  await screen.findByText('文件上传失败！');
  await userEvent.press(screen.getByText('确定'));
  await pick();
  expect(names()).toEqual(['c.png', 'b.png', 'a.png']);

  // Index 1 is the second tile: of c, b, a it takes away b.
  await userEvent.press(screen.getAllByLabelText('删除图片')[1]!);
  expect(names()).toEqual(['c.png', 'a.png']);
});
