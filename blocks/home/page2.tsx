/*
 * Shows two buttons and, below the scrolling part, the value of tempFilePath. Both buttons run the
 * same action, which answers with a message and leaves the state as it is.
 */
import { View } from 'react-native';

import { JsonView } from '@/blocks/components/json-view';
import { Button } from '@/blocks/shared/page/button';
import { defineScreen } from '@/frame/define-screen';
import { toast } from '@/frame/dialogs';
import { Scroll } from '@/toolkit/views/scroll';

interface State {
  /** Where the last recording lies. */
  tempFilePath: string | null;
}

/** A page to try recordings with, once there is a recorder. No route leads to it. */
export const ScreenAppkelvorapage = defineScreen<State>()({
  navBar: { title: '首页' },

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ tempFilePath: null }),
      // Does not touch tempFilePath, so the view below keeps showing the null it started with.
      record: () => toast(p, '录音失败'),
    },
  }),

  createStyles: (pm) => ({
    page: { flex: 1 },
    buttons: { alignItems: 'center', gap: pm(10), padding: pm(10) },
  }),

  render: ({ state, on, s }) => (
    <>
      <Scroll showScrollbar bounces style={s.page}>
        <View style={s.buttons}>
          <Button onClick={on('record')}>开始录音</Button>
          <Button look="outlined" onClick={on('record')}>
            停止录音
          </Button>
        </View>
      </Scroll>
      <JsonView value={state.tempFilePath} />
    </>
  ),
});
