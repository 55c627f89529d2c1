/*
 * Lets a member write a review of something bought: text, tags, pictures, an overall score and a
 * score for each further aspect. On show the item is read first, because its product type decides
 * which aspects and tags to ask for, and ready is set after that. The inputs edit the shared
 * state, from which submit builds a single request. A refused submission leaves everything in
 * place.
 */
import { View } from 'react-native';

import { dateformat } from '@/api/filters';
import { StarRating } from '@/blocks/components/star-rating';
import { ChoicePills } from '@/blocks/shared/form/choice-pills';
import { FormPage } from '@/blocks/shared/form/form-page';
import { PictureGrid } from '@/blocks/shared/form/picture-grid';
import { TextBox } from '@/blocks/shared/form/text-box';
import { BoughtItem } from '@/blocks/shared/order/bought-item';
import { ListCard } from '@/blocks/shared/page/cards';
import { NO_IMAGE } from '@/blocks/shared/values/stored-file';
import { defineScreen } from '@/frame/define-screen';
import { leaveAfter, refused, toast, withLoading } from '@/frame/dialogs';
import { busyGuard, gatedShow } from '@/frame/guards';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Tap } from '@/frame/types';
import type { MediaEntry } from '@/records/media';
import type { ServerRecord } from '@/records/reply';
import type { RatedAspect, ReviewableItem } from '@/records/review';
import { theme } from '@/toolkit/theme';
import { fontScale, Txt } from '@/toolkit/views/text';

interface State {
  formData: { content: string; score: number };
  /**
   * Null until the item has been read. It is listed under needs, and render relies on that by
   * reading it without a check.
   */
  orderitem: ReviewableItem | null;
  /** The newest first. */
  images: MediaEntry[];
  /** What is rated beside the whole. */
  items: RatedAspect[];
  tags: ServerRecord<{ name: string }>[];
  /** The chosen ones, in the order of their choice. */
  tag_uuids: string[];
  /** Aspects and tags have come, or have failed to. Later they would push down what is being written. */
  ready: boolean;
}

/**
 * Indexed by the score itself. The blank at index 0 shifts the words so that 1 gives 非常差 and 4
 * gives 好.
 */
const SCORE_WORDS = ['', '非常差', '差', '一般', '好', '非常好'];

export const ScreenAppkelvorazelreviewcreate = defineScreen<State>()({
  type: '538527',
  needs: ['orderitem', 'ready'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({
        formData: { content: '', score: 5 },
        orderitem: null,
        images: [],
        items: [],
        tags: [],
        tag_uuids: [],
        ready: false,
      }),

      onShow: gatedShow(p, async ({ state, commit, dispatch }) => {
        // Awaited first, since loadConfig reads the product type from the stored item.
        await dispatch('loadOrderItem');
        // Without an item ready is not set, and loadConfig, which asserts that the item is there,
        // is not called.
        if (!state.orderitem) return;
        await dispatch('loadConfig');
        // Set even when loadConfig gave up early: a review needs no aspects or tags.
        commit('setState', { 'state.ready': true });
      }),

      async loadOrderItem({ commit }) {
        const { item_type = '', item_uuid = '' } = p.query;
        const { object } = await p.app.run('zelreview_web.get_toreview_item', { item_type, item_uuid });
        // A reply without an object leaves an item read earlier in place.
        if (object) commit('setState', { 'state.orderitem': object });
      },

      /** What has been rated already keeps its score. A review can be written without anything to rate. */
      async loadConfig({ state, commit }) {
        const item_type = state.orderitem!.data.product_type;
        const reply = await p.app.run('zelreview_web.get_tag_andi_tem', { item_type });
        // A refusal or a reply without items leaves the present aspects and tags alone. Tags that
        // come without items are therefore not shown either.
        if (refused(p, reply, '操作错误(action145)') || !reply.review_config?.items) return;
        const { items, tags } = reply.review_config;
        // Remembers scores by aspect id across a reload. If aspect 7 was rated 3 and the reply
        // lists 7 and 9, then 7 keeps its 3 and 9 starts at 5.
        const scores = new Map(state.items.map(({ id, score }) => [id, score]));
        commit('setState', {
          'state.items': items.map(({ data }) => ({ ...data, score: scores.get(data.id) ?? 5 })),
          'state.tags': tags ?? [],
        });
      },

      toggleTag({ state, commit }, { data: uuid }: Tap<undefined, string>) {
        const others = state.tag_uuids.filter((chosen) => chosen !== uuid);
        // Nothing was filtered out, so the tag was not chosen before. With [a, b], tapping a gives
        // [b], and tapping it again gives [b, a], which keeps the order of choice.
        const isNew = others.length === state.tag_uuids.length;
        commit('setState', { 'state.tag_uuids': isNew ? [...others, uuid] : others });
      },

      rateAspect({ state, commit }, { context: { eventData: id }, data: score }: Tap<number, number>) {
        // Builds a new array and copies just the rated aspect. The id is the one bound to the row
        // in render, the score the one picked.
        const items = state.items.map((item) => (item.id === id ? { ...item, score } : item));
        commit('setState', { 'state.items': items });
      },

      submit: busyGuard(async ({ state }) => {
        const { formData, images, items, tag_uuids } = state;
        // Text is the one thing the member has to supply. The scores start at 5, and tags and
        // pictures may stay empty.
        if (!formData.content) return p.alert('提示', '请先填写评价');
        // Passed on unstarted for withLoading to run. The text travels as name, the newest picture
        // doubles as the single image or gives way to NO_IMAGE, and the aspects go out whole, each
        // with its score.
        const send = () =>
          p.app.run('zelreview_web.submit_comment', {
            name: formData.content,
            image: images[0]?.value ?? NO_IMAGE,
            score: formData.score,
            images,
            item_type: p.query.item_type ?? '',
            item_uuid: state.orderitem!.uuid,
            tag_uuids,
            score_data: items,
          });
        // Stops before the success message and the leaving, so text, pictures and scores remain
        // for another try.
        if (refused(p, await withLoading(p, send, { mask: true }), '发布失败')) return undefined;
        toast(p, '评价成功');
        return leaveAfter(p, 1000);
      }),
    },
  }),

  createStyles: (pm) => ({ quiet: { fontSize: pm(10), color: theme.colors.quiet } }),

  render: ({ state, on, set, s, t }) => {
    const { formData, orderitem, images, items, tags, tag_uuids } = state;
    return (
      <FormPage onSubmit={on('submit')}>
        <ListCard>
          <BoughtItem item={orderitem.data} time={dateformat(orderitem.created, 'datetime')} />
          {tags.length > 0 && (
            <ChoicePills
              choices={tags.map(({ uuid, data }) => ({ id: uuid, name: data.name }))}
              chosen={tag_uuids}
              color="#ff6600"
              onChange={on('toggleTag')}
            />
          )}
          <TextBox value={formData.content} placeholder="请输入你的评价" onChange={set('formData.content')} />
          <PictureGrid value={images} onChange={set('images')} />
        </ListCard>
        <ListCard>
          <ScoreRow name="商品评价" score={formData.score} onChange={set('formData.score')} />
        </ListCard>
        {items.length > 0 && (
          <ListCard title="五芒星评星" end={<Txt style={s.quiet}>{t('评分将以五芒星图呈现')}</Txt>}>
            {items.map(({ id, name, score }) => (
              <ScoreRow key={id} name={name} score={score} onChange={on('rateAspect', id)} />
            ))}
          </ListCard>
        )}
      </FormPage>
    );
  },
});

/**
 * The score has to be a whole number that SCORE_WORDS covers, as the word beside the stars is
 * looked up with it.
 */
interface ScoreProps {
  name: string;
  score: number;
  onChange: (score: number) => void;
}

/**
 * One line of name, stars and word, used for the overall score and for the aspects alike. The name
 * column is a fixed width multiplied by the font scale, so the stars line up across rows and names
 * keep their room when the text is enlarged.
 */
function ScoreRow({ name, score, onChange }: ScoreProps) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <View style={s.line}>
      <Txt style={[s.text, { width: pm(60) * fontScale() }]}>{t(name)}</Txt>
      <StarRating value={score} onChange={onChange} />
      <Txt style={s.text}>{t(SCORE_WORDS[score])}</Txt>
    </View>
  );
}

const useStyles = partStyles((pm) => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(10) },
  text: { fontSize: pm(12) },
}));
