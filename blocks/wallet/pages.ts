import type { Pages } from '@/frame/define-screen';

export const walletPages: Pages = {
  'app_kelvora-zelpiao_receiptedit': () =>
    (require('./zelpiao_receiptedit') as typeof import('./zelpiao_receiptedit'))
      .ScreenAppkelvorazelpiaoreceiptedit,
  'app_kelvora-zelpiao_receiptlist': () =>
    (require('./zelpiao_receiptlist') as typeof import('./zelpiao_receiptlist'))
      .ScreenAppkelvorazelpiaoreceiptlist,
};
