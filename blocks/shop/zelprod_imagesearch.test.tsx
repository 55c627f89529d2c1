/*
 * Checks the search by picture against prepared hits: how finds are ordered, how they are split
 * into pages, and what a refused search leaves behind.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { sampleUuid } from '@/dev-server/record-store';
import type { PictureHit } from '@/records/product';
import type { ListQuery } from '@/records/reply';
import { albumHolds } from '@/testing/album';
import { gone, goTo, openPage, see, tap } from '@/testing/phone';
import { nextReply, requestsFor } from '@/testing/stand-in';

// Jest lifts this above the imports, so the page already loads with the mocked picker.
jest.mock('expo-image-picker');

const SEARCH = 'zelbaidu_product_image.search';

const hit = (name: string, score: number): PictureHit => ({
  brief: sampleUuid('zelprod_product', name),
  score,
});
const finds = (...result: PictureHit[]) => nextReply({ of: SEARCH, result: { object: { result } } });

const lists = async () =>
  (await requestsFor('zelprod_product_web.list')).map(({ kwargs }) => kwargs as ListQuery);

/** The products on the page, from top to bottom. */
const shown = () =>
  screen.getAllByText(/^(花梨木镇纸|缂丝香囊|苏绣团扇)$/).map(({ children }) => children[0]);

test('a picture finds products: the most alike first, or by price', async () => {
  albumHolds('1.png');
  await openPage('zelprod_list');
  // The hits come unsorted, with a tie at 0.4 and one name that the expected list lacks. The tie
  // must fall in the order of the product reply, not of the hits.
  await finds(hit('苏绣团扇', 0.4), hit('缂丝香囊', 0.9), hit('已下架', 0.8), hit('花梨木镇纸', 0.4));
  await tap('图片搜索');
  await see('找相似');
  await see('已经到底了');
  // Those that are equally alike stand as the server gave them.
  expect(shown()).toEqual(['缂丝香囊', '花梨木镇纸', '苏绣团扇']);
  await tap('低价优先');
  await waitFor(async () => expect((await lists()).at(-1)!.order_by).toEqual(['data__price__int', '-id']));
  // All four hits are sent, the missing product included, because the page cannot know which are
  // gone.
  expect((await lists()).at(-1)!.filters!.uuid__in).toHaveLength(4);
});

test('all finds come page by page', async () => {
  // The link decodes to '50%', which is not valid encoding itself, so decoding it once more has to
  // leave it alone.
  await openPage('zelprod_imagesearch?image=50%25');
  await waitFor(() => {
    fireEvent(screen.getAllByText(/^¥/)[0]!, 'endReached');
    screen.getByText('已经到底了');
  });
  const pages = (await lists()).map(({ offset, filters }) => [
    offset,
    (filters!.uuid__in as string[]).length,
  ]);
  // Forty hits make 16, 16 and 8. The offset stays 0 because each request names only the uuids of
  // its own page.
  expect(pages).toEqual([
    [0, 16],
    [0, 16],
    [0, 8],
  ]);
  expect(await requestsFor(SEARCH)).toMatchObject([{ kwargs: { image: '50%' } }]);
});

test('a search that is refused is told, and a tap on an order tries nothing in vain', async () => {
  await openPage('center');
  await nextReply({ of: SEARCH, result: { status: 'error' } });
  goTo('zelprod_imagesearch');
  await see('操作错误(action96)');
  await tap('确定');
  await tap('高价优先');
  await see('暂无数据');
  // Without hits no product request may go out, not even after an order was tapped.
  expect(await lists()).toEqual([]);
  await tap('返回');
  await gone('找相似');
});
