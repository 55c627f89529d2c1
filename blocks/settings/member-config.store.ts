import { defineStore } from '@/frame/define-store';
import { refused, toast } from '@/frame/dialogs';
import { gatedShow } from '@/frame/guards';
import { SaveQueue } from '@/frame/save-queue';
import type { Tap } from '@/frame/types';
import type { MemberConfig } from '@/records/member-config';
import type { ServerRecord } from '@/records/reply';

export interface MemberConfigState {
  memberConfig: ServerRecord<MemberConfig> | null;
}

/** Gives what takes the new value of a field. */
export type Change = (field: keyof MemberConfig) => (value: string | boolean) => void;

/** One for all pages: each saves the whole record, also what is changed on another. */
const queue = new SaveQueue();

/** What the member shows to others and wants to be told. Each change is saved at once. */
export const memberConfigStore = defineStore<MemberConfigState>()((p) => {
  /** As the server has last confirmed it. */
  let confirmed: MemberConfig;

  return {
    actions: {
      onCreateState: () => ({ memberConfig: null }),

      onShow: gatedShow(p, async ({ commit }) => {
        const reply = await queue.load(() => p.app.run('zeluser_config_web.get_create_member_config'));
        if (!reply?.object) return;
        confirmed = reply.object.data;
        commit('setState', { 'state.memberConfig': reply.object });
      }),

      updateMemberConfig({ state, commit }, { context, data }: Tap<keyof MemberConfig, string | boolean>) {
        const show = (config: MemberConfig) => commit('setState', { 'state.memberConfig.data': config });
        show({ ...state.memberConfig!.data, [context.eventData]: data });
        return queue.save(async (isNewest) => {
          const formData = state.memberConfig!.data;
          let isSaved = false;
          try {
            isSaved = !refused(p, await p.app.run('zeluser_config_web.update', { formData }));
          } finally {
            if (isSaved) confirmed = formData;
            else if (isNewest()) show(confirmed);
          }
          if (isSaved) toast(p, '更新成功');
        });
      },
    },
  };
});
