import { refused, toast } from '@/frame/dialogs';
import { busyGuard } from '@/frame/guards';
import type { ActionContext } from '@/frame/types';
import type { Reply } from '@/records/reply';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

/** Behind a button that has a code sent by text message, and then counts down before it sends another. */
export interface CodeTimerState {
  sending: boolean;
  /** In seconds, while it counts. */
  timeout: number;
}

export const codeTimerState: CodeTimerState = { sending: false, timeout: 60 };

/** What the button says. */
export const codeText = ({ sending, timeout }: CodeTimerState, t: (text: string) => string) =>
  sending ? `${t('验证码')}(${timeout})` : t('发送验证码');

export const isMobile = (text: string) => /^\d{11}$/.test(text);

interface Options<S> {
  /** What the screen loads at each show; the countdown goes on afterwards. */
  onShow: (context: ActionContext<S>) => unknown;
  mobile: (state: S) => string;
  /** Said of anything but eleven digits. */
  badMobile: string;
  /** Asks the server for the code. */
  send: (mobile: string) => Promise<{ data: Reply }>;
  /** Said when the server refuses without a reason. */
  failed: string;
}

type TimerContext<S> = Omit<ActionContext<CodeTimerState>, 'state'> & { state: S };

/**
 * The actions of a screen with such a button. The countdown stands still while the app is in the background, runs on
 * under other pages, and takes a step at each return.
 */
export const codeTimer = <S extends CodeTimerState>(p: ZovurVuqProxy, options: Options<S>) => {
  let isShown = false;
  let nextStep: ReturnType<typeof setTimeout>;

  function waitForStep({ dispatch }: Pick<ActionContext<S>, 'dispatch'>) {
    clearTimeout(nextStep);
    if (isShown) nextStep = setTimeout(() => void dispatch('countDown'), 1000);
  }

  return {
    async onShow(context: ActionContext<S>) {
      isShown = true;
      await options.onShow(context);
      // The member may have left during the loads.
      if (isShown) await context.dispatch('countDown');
    },

    onHide() {
      isShown = false;
      clearTimeout(nextStep);
    },

    countDown(context: TimerContext<S>) {
      const { state, commit } = context;
      if (!state.sending) return;
      if (state.timeout === 1) return commit('setState', { 'state.timeout': 60, 'state.sending': false });
      commit('setState', { 'state.timeout': state.timeout - 1 });
      waitForStep(context);
    },

    sendCode: busyGuard(async (context: TimerContext<S>) => {
      const { state, commit } = context;
      if (state.sending) return;
      const mobile = options.mobile(state);
      if (!isMobile(mobile)) return p.alert('提示', options.badMobile);
      const { data } = await options.send(mobile);
      if (refused(p, data, options.failed)) return;
      toast(p, '发送成功');
      commit('setState', { 'state.timeout': 60, 'state.sending': true });
      waitForStep(context);
    }),
  };
};
