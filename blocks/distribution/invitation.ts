import { templateSlug } from '@/blocks/shared/tenant/page-template';
import { qrUrl } from '@/blocks/shared/values/qr-url';
import { defineActions } from '@/frame/define-store';
import { toast, withLoading } from '@/frame/dialogs';
import { busyGuard, wait } from '@/frame/guards';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

export interface InvitationState {
  /** The address of the picture that friends scan. */
  shareImage: string | null;
}

/** A page outside the app: who registers there becomes a customer of the member. */
async function inviteLink(p: ZovurVuqProxy) {
  const { pageUrl } = p.getReleaseInfo();
  return `${pageUrl}?pshop_id=${p.getLoginSiteuserId()}#/app_${await templateSlug(p)}-pshopsharetarget`;
}

const saveQr = (p: ZovurVuqProxy, filePath: string) =>
  withLoading(p, async () => {
    const { errMsg } = await p.saveImageToPhotosAlbum({ filePath });
    toast(p, errMsg === 'saveImageToPhotosAlbum:ok' ? '保存成功' : '保存失败');
    await wait(1000);
  });

/** Two pages show the member's invitation, each in its own look. */
export const invitationActions = (p: ZovurVuqProxy) =>
  defineActions<InvitationState>()({
    async loadShareImage({ commit }) {
      if (!p.getLoginSiteuserId()) return;
      commit('setState', { 'state.shareImage': qrUrl({ border: 10, data: await inviteLink(p) }) });
    },

    savePhoto: busyGuard(async ({ state: { shareImage } }) => {
      if (!shareImage) return p.alert('提示', '请等待分享图片生成完成');
      return saveQr(p, shareImage);
    }),
  });
