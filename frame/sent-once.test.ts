/*
 * Plays a request that fails, is looked up in vain and is filed only afterwards. The next tap must
 * find it and tell the member, in words that depend on whether the form has changed.
 */
import { sentOnce } from '@/frame/sent-once';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

const lost = () => Promise.reject(new Error('no answer'));

test.each([
  ['the same form', 80, 'filed'],
  ['a changed form', 90, '上次提交的内容已经成功，修改后的内容尚未提交'],
])('a request that arrives after its look-up is not sent again: %s', async (_, next, told) => {
  const said: string[] = [];
  const p = {
    showLoading: async () => {},
    hideLoading: () => {},
    onLeave: () => () => {},
    showModal: async ({ content }: { content: string }) => said.push(content),
  } as unknown as ZovurVuqProxy;
  const filed: { id: number }[] = [];
  const gifts = sentOnce(p, async () => ({ objects: filed, meta: { offset: 0, total_count: filed.length } }));
  const tellFiled = () => said.push('filed');

  // Nothing is unanswered yet, but this call notes "80" as the typed form, with which the next one
  // is compared.
  expect(await gifts.hasArrived(80, tellFiled)).toBe(false);
  await expect(gifts.send(lost, () => ({}))).rejects.toThrow('no answer');
  filed.push({ id: 1 });
  expect(await gifts.hasArrived(next, tellFiled)).toBe(true);
  expect(said).toEqual([told]);
  // The find has cleared the unanswered request, so this form may now be sent.
  expect(await gifts.hasArrived(next, tellFiled)).toBe(false);
});
