/*
 * Loads one work by the `uuid` of the query and serves its page with derived texts, ways to
 * further pages and two toggles. `load` sets the work and `isVisitor` in one commit, and a toggle
 * flips its mark on the shown work, then loads again behind it. The handlers read `state.item!`,
 * so they need a loaded work.
 */
import { isDownloadable } from '@/blocks/shared/values/downloadable';
import { publicName } from '@/blocks/shared/values/public-name';
import { busyGuard, latest } from '@/frame/guards';
import type { ActionContext, Tap } from '@/frame/types';
import type { Essay } from '@/records/knowledge';
import type { ServerRecord } from '@/records/reply';
import type { UploadData } from '@/records/stored-file';
import { recordOf, storeOf } from '@/web-pages/page-code';
import { fileUrl } from '@/web-pages/runtime/server';

interface State {
  item: ServerRecord<Essay> | null;
  isVisitor: boolean;
}
type Picture = NonNullable<Essay['image_list']>[number];

/** A work without further pictures has its cover, if any. */
const picturesOf = ({ image, image_list }: Essay): Picture[] =>
  image_list?.length ? image_list : [{ id: 0, key: image, url: image }].filter(({ key }) => key);

/** The author's number, which only members are told. */
const mobileOf = (work: Essay) => work.member_uuid__toone?.data.siteuser_id__toone?.mobile;

/** Blocks that show these are drawn once there is a work. */
const ofWork =
  <R>(read: (work: Essay) => R) =>
  (_: object, { item }: State) =>
    item && read(item.data);

/**
 * A `price` of 12.5 reads `¥ 12.50` if the category has `is_pay`, and is empty otherwise. Before a
 * work is there, each of these gives null.
 */
export const computed = {
  pictures: ofWork(picturesOf),
  code: ofWork(({ code }) => code && `编码：${code}`),
  price: ofWork(({ price, essay_category_uuid__toone: category }) =>
    category?.data.is_pay ? `¥ ${Number(price).toFixed(2)}` : '',
  ),
  author: ofWork(({ siteuser_id__toone }) => publicName(siteuser_id__toone)),
  others: ofWork(({ member_uuids }) => (member_uuids?.length ? `和其他${member_uuids.length}人` : '')),
  files: ofWork((work) => isDownloadable(work) && (work.images?.length || work.urllist?.length)),
  // A visitor is not told the number, so for him an author is enough to offer the link, and
  // `openAuthor` then asks for the login. A member sees it only if there is a number.
  canCall: (_: object, { item, isVisitor }: State) =>
    item && (isVisitor ? item.data.siteuser_id__toone : mobileOf(item.data)),
};

export const workflowStoreOptionsFactory = storeOf<State>((vuq) => {
  const uuid = vuq.query.uuid ?? '';
  const newest = latest();

  async function load({ commit }: ActionContext<State>) {
    // Taken before the first wait, so that a slow reply can't overwrite what a later load has
    // brought.
    const isNewest = newest();
    const isVisitor = !(await vuq.getLoginSiteuserId());
    const item = recordOf(await vuq.app.run('essay_web.detail', { uuid }), '未找到该作品');
    if (isNewest()) commit('setState', { 'state.item': item, 'state.isVisitor': isVisitor });
  }
  /** What is shown stays, without a word, when nothing newer comes. */
  const refresh = (context: ActionContext<State>) => load(context).catch(() => {});

  const toggle = (
    operation: 'essay_like.toggle' | 'essay_favorite.toggle',
    mark: 'is_like' | 'is_favorite',
  ) =>
    busyGuard(async (context: ActionContext<State>) => {
      if (!vuq.app.wxLogin()) return;
      const { state, commit } = context;
      // Kept from before the request, since a refresh replaces the item. If it was false, success
      // writes true, and after a failure the refreshed mark is compared with false.
      const before = state.item!.data[mark];
      try {
        const { status, message } = await vuq.app.run(operation, { uuid });
        if (status === 'error') {
          await vuq.alert('提示', message || '操作错误！');
          return;
        }
        commit('setState', { [`state.item.data.${mark}`]: !before });
        void refresh(context);
      } catch (error) {
        // It may have been taken all the same, and another tap would undo it.
        await refresh(context);
        // The mark is unchanged if the toggle was not taken or the refresh failed too, and the
        // error goes on. A changed mark means success, so the error is dropped.
        if (state.item?.data[mark] === before) throw error;
      }
    });

  return {
    onCreateState: () => ({ item: null, isVisitor: false }),

    onShow: load,

    openPicture({ state }, { context }: Tap<Picture>) {
      // The list and `current` must go through the same `fileUrl`, or the tapped picture would not
      // be found among the others.
      const urls = picturesOf(state.item!.data).map(({ url }) => fileUrl(url));
      return vuq.previewImage({ urls, current: fileUrl(context.eventData.url) });
    },
    openVideo: (_, { context }: Tap<UploadData>) =>
      vuq.app.goToPappUrl('video', { url: context.eventData.key }),
    openPictures: () => vuq.app.goToPappUrl('preview', { uuid }),
    openFiles: () => vuq.app.goToPappUrl('download', { uuid }),
    openAuthor({ state }) {
      if (vuq.app.wxLogin()) vuq.app.goToPappUrl('mobile', { mobile: mobileOf(state.item!.data) });
    },

    like: toggle('essay_like.toggle', 'is_like'),
    follow: toggle('essay_favorite.toggle', 'is_favorite'),
  };
});
