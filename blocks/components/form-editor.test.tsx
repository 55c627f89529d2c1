import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { launchImageLibraryAsync } from 'expo-image-picker';
import { useState } from 'react';

import { FormEditor } from '@/blocks/components/form-editor';
import type { FormField, FormValues } from '@/records/forms';
import type { MediaEntry } from '@/records/media';
import { confirmPicker, renderInPage } from '@/testing/in-page';
import { freshStart, nextReply } from '@/testing/stand-in';

jest.mock('expo-image-picker', () => ({
  getMediaLibraryPermissionsAsync: async () => ({ status: 'granted' }),
  launchImageLibraryAsync: jest.fn(),
}));

/**
 * The latest report, kept across tests: a test has to cause a change before it reads this.
 */
let values: FormValues;
function Form({ fields, filled }: { fields: FormField[]; filled: FormValues }) {
  const [value, setValue] = useState(filled);
  const change = (changed: FormValues) => {
    values = changed;
    setValue(changed);
  };
  return <FormEditor form={{ fields }} value={value} onChange={change} />;
}
const fillIn = (fields: FormField[], filled: FormValues = {}) =>
  renderInPage(<Form fields={fields} filled={filled} />);

const press = (text: string) => fireEvent.press(screen.getByText(text));
const choices = [
  { key: 'choice1', name: '选项一' },
  { key: 'choice2', name: '选项二' },
];

test('each field takes the value of its type', async () => {
  fillIn([
    { key: 'name', label: '姓名', type: 'text' },
    { key: 'age', label: '年龄', type: 'number' },
    { key: 'urgent', label: '加急', type: 'bool' },
    { key: 'way', label: '方式', type: 'radio', choices },
    { key: 'deposit', label: '保证金', type: 'price' },
  ]);
  const [name, age] = screen.getAllByPlaceholderText('请输入');
  fireEvent.changeText(name!, '周明');
  // 0 is falsy, so this makes sure that leaving the input doesn't empty it.
  fireEvent.changeText(age!, '0');
  fireEvent(age!, 'blur');
  expect(age).toHaveDisplayValue('0');
  fireEvent.changeText(age!, '36');
  fireEvent.press(screen.getByRole('switch', { name: '加急' }));
  // Only the radio row matches: the inputs hold the same words as a placeholder, not as text.
  // Confirming without turning the wheel takes the first choice.
  press('请输入');
  await confirmPicker();
  // The type `price` has no control, so its label appears but no value is reported.
  expect(values).toEqual({ name: '周明', age: 36, urgent: true, way: 'choice1' });
  expect(screen.getByText('保证金')).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('switch', { name: '加急' }));
  expect(values.urgent).toBe(false);
});

test('choices are kept as they were ticked, and shown in the order of the form', () => {
  fillIn([
    { key: 'wishes', label: '愿望', type: 'checkbox', choices },
    { key: 'others', label: '其他', type: 'checkbox', choices: [{ key: 'x', name: '别的' }] },
  ]);
  // Both rows show this placeholder; the first belongs to the wishes, so the other row's choice
  // must stay hidden.
  fireEvent.press(screen.getAllByText('请输入')[0]!);
  expect(screen.queryByText('别的')).toBeNull();
  press('选项二');
  press('选项一');
  expect(values).toEqual({ wishes: ['choice2', 'choice1'] });
  fireEvent.press(screen.getByLabelText('关闭'));
  // The closed row lists the names in the form's order although the keys were stored as ticked.
  // Pressing it opens the choices again.
  press('选项一, 选项二');
  press('选项二');
  expect(values).toEqual({ wishes: ['choice1'] });
});

test('a date and time are chosen one by one', async () => {
  fillIn([{ key: 'visit', label: '预约', type: 'datetime' }], { visit: '2023-01-31T09:30:00.000000' });
  press('2023-01-31');
  // January 31 has no counterpart in February 2023, so the day falls back to 28; the time keeps
  // its six fractional digits.
  press('2月');
  await confirmPicker();
  expect(values.visit).toBe('2023-02-28T09:30:00.000000');
});

describe('pictures', () => {
  const fields = [
    { key: 'name', label: '姓名', type: 'text' },
    { key: 'photos', label: '照片', type: 'images' },
  ];
  const photos = (...keys: string[]) => keys.map((value): MediaEntry => ({ type: 'image', value }));
  const asset = { uri: 'data:image/png;base64,AAAA', fileName: '门店.png', width: 1, height: 1 };

  beforeEach(async () => {
    await freshStart();
    jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets: [asset] });
  });

  test('the sixth is taken, with what was typed meanwhile; the seventh is refused', async () => {
    fillIn(fields, { photos: photos('a', 'b', 'c', 'd', 'e') });
    // The delayed reply leaves time to type a name while the picture is still uploading.
    await nextReply({ of: 'upload/qiniu', delay: 300 });
    press('选择图片');
    // Lets pending promises settle before the typing goes on.
    await act(async () => {});
    fireEvent.changeText(screen.getByPlaceholderText('请输入'), '周明');
    await waitFor(() => expect(values.photos).toHaveLength(6));
    // Kept as an object, so that the identity check at the end proves that the seventh picture
    // caused no further report.
    const six = values;
    expect(six).toMatchObject({ name: '周明', photos: { 5: { type: 'image', name: '门店.png' } } });

    press('选择图片');
    await screen.findByText('最多上传 6 张图片');
    expect(values).toBe(six);
  });

  test('a long press takes a picture away wherever it stands', () => {
    fillIn(fields, { photos: photos('a', 'b', 'a') });
    // The first and the last picture share the key 'a', and one long press removes both.
    fireEvent(screen.getAllByLabelText('图片，长按删除')[0]!, 'longPress');
    expect(values.photos).toEqual(photos('b'));
  });
});
