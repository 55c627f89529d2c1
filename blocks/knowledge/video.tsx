/*
 * Plays the video named by the `url` query across a black landscape screen. Showing the page hides
 * the system bars and asks for the landscape lock; once that request has settled, `ready` lets the
 * view draw. Hiding the page brings the bars back and locks the phone upright, because bars and
 * lock hold for the whole app and not just for this page.
 */
import { StatusBar, View } from 'react-native';

import { qiniu } from '@/api/filters';
import { IconButton } from '@/blocks/shared/page/button';
import { defineScreen } from '@/frame/define-screen';
import { ScreenOrientation, SystemNavigationBar } from '@/platform/device-packages';
import { Video } from '@/toolkit/views/video';

interface State {
  /** The phone lies across. */
  ready: boolean;
}

function hideBars(hidden: boolean) {
  StatusBar.setHidden(hidden);
  SystemNavigationBar.setHidden(hidden);
}

export const ScreenAppkelvoravideo = defineScreen<State>()({
  type: '191553',
  orientation: 'landscape',
  navBar: null,
  ground: '#000000',

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ ready: false }),

      async onShow({ commit }) {
        hideBars(true);
        try {
          await ScreenOrientation.lockAsync(ScreenOrientation.OrientationLock.LANDSCAPE);
        } finally {
          // On a phone that does not turn, the video plays upright.
          commit('setState', { 'state.ready': true });
        }
      },

      async onHide() {
        hideBars(false);
        // Unlocked, the whole app would turn with the phone.
        await ScreenOrientation.lockAsync(ScreenOrientation.OrientationLock.PORTRAIT_UP);
      },

      goBack: () => p.navigateBack(),
    },
  }),

  createStyles: (pm) => ({
    page: { flex: 1 },
    video: { width: '100%', height: '100%' },
    back: { position: 'absolute', top: pm(10), left: pm(10) },
  }),

  // Nothing is drawn while the lock is pending, so `autoPlay` cannot start the video too early.
  // Without a `url` the back button still appears, which matters because the page has no
  // navigation bar.
  render: ({ state, p, on, s }) => (
    <View style={s.page}>
      {state.ready && (
        <>
          {p.query.url && <Video autoPlay loop source={qiniu(p.query.url)} style={s.video} />}
          <View style={s.back}>
            <IconButton icon="arrow-left" label="返回" size={20} color="#ffffff" onClick={on('goBack')} />
          </View>
        </>
      )}
    </View>
  ),
});
