/*
 * Shows the activities that offer coupons, page by page, and lets a member claim the coupons in
 * them. `pagedListActions` fetches the activities, narrowed by the uuid and the store in the
 * page's query, and `ActivityCoupons` draws one of them with its tickets. A tap on 领取 runs
 * `clickItem`, which needs both the coupon and its activity. The list is then fetched again,
 * because `can_get` in the server's records decides what may still be claimed.
 */
import { View } from 'react-native';

import { Card } from '@/blocks/shared/page/cards';
import { defineScreen } from '@/frame/define-screen';
import { sendChange, toast } from '@/frame/dialogs';
import { loginGate, rowGuard } from '@/frame/guards';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { usePage } from '@/frame/page-context';
import { PagedList } from '@/frame/paged-list';
import { partStyles } from '@/frame/part-styles';
import type { Tap } from '@/frame/types';
import type { CouponModel, CouponModelRecord, OfferedActivity } from '@/records/coupon';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Txt } from '@/toolkit/views/text';

import { CouponCard, validUntil } from './coupon-card';

type Activity = ServerRecord<OfferedActivity>;
type State = PagedListState<Activity>;

export const ScreenAppkelvorazelcouponlist = defineScreen<State>()({
  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => pagedListState(8),

      ...pagedListActions<State>()(({ query }) =>
        p.app.run('zelcoupon_activity_web.get_activity_list', {
          aggs: {},
          uuid: p.query.uuid || undefined,
          ...query,
          filters: { data__store_uuid: p.query.store_uuid || undefined },
          order_by: [],
        }),
      ),

      clickItem: rowGuard(
        loginGate(p, async ({ dispatch }, { context }: Tap<CouponModelRecord, unknown, string>) => {
          // Handed to `sendChange` as a function, not yet sent. `eventData` is the coupon and
          // `eventData2` the uuid of its activity, in the order in which the row gives them to
          // `view.on`.
          const claim = () =>
            p.app.run('zelcoupon_item_web.get_coupon_item', {
              coupon_model_uuid: context.eventData.uuid,
              coupon_activity_uuid: context.eventData2,
            });
          return sendChange(p, claim, {
            title: '领取中...',
            failure: '领取失败',
            done: () => toast(p, '领取成功'),
            // Needed after a failure too: when only the reply was lost, the coupon is already
            // claimed, and the reload takes its 领取 away.
            show: () => void dispatch('reloadItems'),
          });
        }),
      ),
    },
  }),

  render: (view) => (
    <PagedList
      view={view}
      empty="暂无可领取的优惠券"
      row={(activity) => (
        <ActivityCoupons
          activity={activity.data}
          onClaim={(coupon) => view.on('clickItem', coupon, activity.uuid)}
        />
      )}
    />
  ),
});

interface Props {
  activity: OfferedActivity;
  onClaim: (coupon: CouponModelRecord) => Handler;
}

/**
 * A coupon that cannot be claimed gets no handler, which is also what turns its ticket grey.
 */
function ActivityCoupons({ activity, onClaim }: Props) {
  const { t } = usePage();
  const s = useStyles();
  // Without the relation the activity still gets its heading, with 共0张, over an empty card.
  const coupons = activity.coupon_model_uuids__manytomany ?? [];
  return (
    <View style={s.activity}>
      <View style={s.heading}>
        <Txt lines={1} style={s.name}>
          {t(activity.name)}
        </Txt>
        <Txt style={s.count}>{`${t('共')}${coupons.length}${t('张')}`}</Txt>
        <Txt lines={1} style={s.summary}>
          {t(activity.summary)}
        </Txt>
      </View>
      <Card style={s.coupons}>
        {coupons.map((coupon) => (
          <CouponCard
            key={coupon.id}
            inCard
            coupon={coupon.data}
            title={coupon.data.name}
            validity={validityOf(coupon.data, t)}
            note={coupon.data.includeinfo}
            action={coupon.can_get ? '领取' : '不可领'}
            onAction={coupon.can_get ? onClaim(coupon) : undefined}
          />
        ))}
      </Card>
    </View>
  );
}

/**
 * Either a fixed last day, or a span that runs from the claim: with `days` at 30 the text is
 * 领取后30天内使用, before translation.
 */
const validityOf = ({ is_period, end_date, days }: CouponModel, t: (text: unknown) => string) =>
  is_period ? validUntil(end_date, t) : `${t('领取后')}${days}${t('天内使用')}`;

/**
 * A ticket of 280 and the card's padding of 10 on either side fill the 300 of the activity, so
 * these widths have to change together. In the heading the count does not shrink; a long name
 * gives way, and the summary keeps at least 60.
 */
const useStyles = partStyles((pm) => ({
  activity: { width: pm(300), alignSelf: 'center', marginTop: pm(12), gap: pm(8) },
  heading: { flexDirection: 'row', alignItems: 'baseline', gap: pm(6) },
  name: { flexShrink: 1, fontSize: pm(13), fontWeight: 'bold' },
  count: { flexShrink: 0, fontSize: pm(11), color: theme.colors.quiet },
  summary: { flex: 1, minWidth: pm(60), fontSize: pm(10), color: theme.colors.quiet, textAlign: 'right' },
  coupons: { minHeight: pm(20), padding: pm(10), gap: pm(10) },
}));
