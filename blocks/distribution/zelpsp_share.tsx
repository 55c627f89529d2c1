/*
 * Shows a member the code that invites friends, with a button to save it. The state and the
 * actions are merged from two sources, the distributor part and the invitation part, and
 * `loadShareImage` is named to the first as the load this page needs. Render draws the picture
 * from `shareImage` and ties the button to `savePhoto`.
 */
import { Button } from '@/blocks/shared/page/button';
import { ListCard, TextCard } from '@/blocks/shared/page/cards';
import { defineScreen } from '@/frame/define-screen';
import { Picture } from '@/toolkit/views/picture';

import { pshopActions, pshopState, type PshopState } from './distributor';
import { invitationActions, type InvitationState } from './invitation';
import { noBar, PshopStateFrame } from './pshop-state-frame';

type State = PshopState & InvitationState;

export const ScreenAppkelvorazelpspshare = defineScreen<State>()({
  navBar: noBar,

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      // Null stands for no picture yet; render leaves the code out until it is replaced.
      onCreateState: () => ({ ...pshopState, shareImage: null }),
      ...pshopActions(p, 'loadShareImage'),
      ...invitationActions(p),
    },
  }),

  createStyles: (pm) => ({
    card: { alignItems: 'center', paddingVertical: pm(20), gap: pm(15) },
    code: { width: pm(200), height: pm(200) },
  }),

  render: (view) => {
    const { state, on, s } = view;
    return (
      <PshopStateFrame view={view} shownWhen="正常运行">
        <TextCard title="分销邀请">
          将下面的二维码分享给好友，好友注册成功之后自动成为您的下级用户，好友下单之后您将能产生收益
        </TextCard>
        <ListCard style={s.card}>
          {state.shareImage && <Picture source={state.shareImage} style={s.code} />}
          <Button width={200} onClick={on('savePhoto')}>
            保存到相册
          </Button>
        </ListCard>
      </PshopStateFrame>
    );
  },
});
