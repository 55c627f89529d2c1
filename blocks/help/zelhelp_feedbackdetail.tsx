/*
 * Shows one feedback with its state, text, pictures and reply, and lets the member close it while
 * it is open. Showing the page, pulling to refresh and closing all go through loadItem, which puts
 * its result into item. The first load can use the row handed over by the list page; later ones
 * ask the server.
 */
import { View } from 'react-native';

import { dateformat } from '@/api/filters';
import { PictureGrid } from '@/blocks/shared/form/picture-grid';
import { BottomBar } from '@/blocks/shared/page/bottom-bar';
import { Button } from '@/blocks/shared/page/button';
import { ListCard } from '@/blocks/shared/page/cards';
import { takeRow } from '@/blocks/shared/page/handover';
import { firstOf } from '@/blocks/shared/values/first-of';
import { defineScreen } from '@/frame/define-screen';
import { confirm, sendChange, toast } from '@/frame/dialogs';
import { busyGuard, gatedShow, loadInto } from '@/frame/guards';
import { pullRefresh } from '@/frame/list-actions';
import { NotLoaded } from '@/frame/not-loaded';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Feedback } from '@/records/feedback';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

import { FeedbackHead, FeedbackReply } from './feedback-parts';

interface State {
  /**
   * Null before the first load, without a uuid in the query, and when the server has no such
   * feedback. render then shows NotLoaded and offers no closing.
   */
  item: ServerRecord<Feedback> | null;
  refresherTriggered: boolean;
}

/**
 * Fixes State once, so that the key and the loader passed below are checked against it.
 */
const load = loadInto<State>();

export const ScreenAppkelvorazelhelpfeedbackdetail = defineScreen<State>()({
  type: '541259',
  navBar: { title: '反馈' },

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ item: null, refresherTriggered: false }),

      onShow: gatedShow(p, ({ dispatch }) => dispatch('loadItem')),

      loadItem: load('item', async ({ item }) => {
        const { uuid } = p.query;
        if (!uuid) return null;
        const row = takeRow('feedback_web_list', (one) => one.uuid === uuid);
        // The handed-over row spares a request on first display. Once an item is shown it is no
        // longer enough: after closing, it could still say open, so the server is asked instead.
        if (row && !item) return row;
        const { objects } = await p.app.run('zelhelp_feedback_web.list_my', firstOf({ uuid }));
        return objects[0] ?? null;
      }),

      handlePullRefresh: pullRefresh('loadItem'),

      userMarkClosed: busyGuard(async ({ state: { item }, dispatch }) => {
        // Without an item, or when the member declines the question, no request is made.
        if (!item || !(await confirm(p, '是否确定关闭反馈？'))) return;
        const close = () => p.app.run('zelhelp_feedback_web.user_mark_closed', { uuid: item.uuid });
        // show reloads the item, so that its state is no longer open and the button goes away.
        // This also settles a closing whose reply was lost, since the reload brings the state the
        // server really holds.
        await sendChange(p, close, {
          done: () => toast(p, '关闭成功'),
          show: () => dispatch('loadItem'),
        });
      }),
    },
  }),

  createStyles: () => ({ room: { flex: 1 } }),

  // The bottom bar is outside the condition, so the way back remains when nothing could be loaded.
  // Its empty flexible View pushes the buttons to the right.
  render: ({ state: { item, refresherTriggered }, p, on, s }) => (
    <>
      {item ? (
        <Scroll
          showScrollbar
          refreshing={refresherTriggered}
          onRefresh={on('handlePullRefresh')}
          style={s.room}
        >
          <FeedbackCard feedback={item} />
        </Scroll>
      ) : (
        <View style={s.room}>
          <NotLoaded />
        </View>
      )}
      <BottomBar height={45}>
        <View style={s.room} />
        <Button look="outlined" width={62} height={26} onClick={() => p.navigateBack()}>
          返回
        </Button>
        {item?.data.state === 'open' && (
          <Button width={62} height={26} onClick={on('userMarkClosed')}>
            关闭反馈
          </Button>
        )}
      </BottomBar>
    </>
  ),
});

/**
 * The reason comes from a linked record that may be absent, and missing images count as none.
 * PictureGrid gets no onChange here, unlike in the forms where pictures are added.
 */
function FeedbackCard({ feedback }: { feedback: ServerRecord<Feedback> }) {
  const { t } = usePage();
  const s = useStyles();
  const { created, data } = feedback;
  const images = data.images ?? [];
  return (
    <ListCard>
      <FeedbackHead feedback={feedback} />
      <Txt lines={2} style={s.reason}>
        {t(data.feedback_reason_uuid__toone?.data.name)}
      </Txt>
      <Txt style={s.text}>{t(data.name)}</Txt>
      {images.length > 0 && <PictureGrid value={images} />}
      <FeedbackReply text={data.reply} />
      <Txt lines={1} style={s.time}>
        {dateformat(created, 'datetime')}
      </Txt>
    </ListCard>
  );
}

const useStyles = partStyles((pm) => ({
  reason: { fontSize: pm(13), fontWeight: 'bold' },
  text: { fontSize: pm(12), lineHeight: pm(18) },
  time: { fontSize: pm(10), color: theme.colors.quiet },
}));
