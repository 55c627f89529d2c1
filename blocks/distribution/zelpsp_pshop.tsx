/*
 * Draws a distributor's home page: the figures, a banner for commission not yet paid out, a grid
 * of links and an explanation. The store spreads the shared distributor actions and adds three
 * loads of its own, named in the call to `pshopActions`. Their results land in `summary` and
 * `brellixs`, which render reads beside the member it gets from the shared state. The content goes
 * through `PshopStateFrame`, which is given the state 正常运行 for it. `Figures` and `PendingBanner`
 * take their data as props, but the page itself from context.
 */
import { priceformat } from '@/api/filters';
import { Card, ListCard, TextCard } from '@/blocks/shared/page/cards';
import { EntryGrid } from '@/blocks/shared/page/entries';
import { Figure } from '@/blocks/shared/page/figure';
import { yuanShort } from '@/blocks/shared/values/money';
import type { PageName } from '@/config/pages';
import { defineScreen } from '@/frame/define-screen';
import { loadInto } from '@/frame/guards';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { PshopSummary } from '@/records/distribution';
import type { SiteUser } from '@/records/member';
import { gradient } from '@/toolkit/gradient';
import { theme } from '@/toolkit/theme';
import { Txt } from '@/toolkit/views/text';

import { loadSummary, pshopActions, pshopState, type PshopState } from './distributor';
import { noBar, PshopStateFrame } from './pshop-state-frame';

/**
 * Every reader must allow for `summary` being absent, as it is until its load has filled it.
 */
interface State extends PshopState {
  summary?: PshopSummary;
  /** The tenant's modules; those that are on are true. */
  brellixs: Record<string, unknown>;
}

/**
 * Bound to this State once; each use names the field to fill and the function that fetches its
 * value.
 */
const load = loadInto<State>();

export const ScreenAppkelvorazelpsppshop = defineScreen<State>()({
  navBar: noBar,

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      // `brellixs` starts as an empty object because render reads `brellixs.zelprod` on the first
      // pass, which would throw on undefined.
      onCreateState: () => ({ ...pshopState, brellixs: {} }),

      ...pshopActions(p, 'checkSettings', 'loadSummary', 'loadBrellixs'),

      // The reply is used for its status alone: an error raises an alert, and the settings are not
      // kept in the state.
      async checkSettings() {
        const { status } = await p.app.run('zelpsp_admin.get_settings');
        if (status === 'error') p.alert('提示', '分销设置加载失败');
      },

      loadSummary: load('summary', () => loadSummary(p)),
      loadBrellixs: load('brellixs', () => p.app.run('zeluser_base.get_all_brellixs')),
    },
  }),

  render: (view) => {
    const { member, summary, brellixs } = view.state;
    // Undefined both before the member is there and when the record has no linked user; `Figures`
    // handles the two alike.
    const siteuser = member?.data.siteuser_id__toone;
    return (
      <PshopStateFrame
        view={view}
        shownWhen="正常运行"
        figures={<Figures siteuser={siteuser} summary={summary} />}
      >
        {Boolean(summary?.unpay_money) && <PendingBanner fen={summary!.unpay_money!} />}
        <ListCard title="分销工具">
          <EntryGrid
            height={64}
            entries={[
              { label: '查看订单', icon: 'order', page: 'zelpsp_order' },
              { label: '查看客户', icon: 'user', page: 'zelpsp_user' },
              { label: '邀请好友', icon: 'follow', page: 'zelpsp_share' },
              { label: '通知中心', icon: 'bell', page: 'zeluser_message' },
              { label: '查看流水', icon: 'receipt', page: 'zelcharge_walletitem' },
              { label: '我要提现', icon: 'wallet', page: 'zelpsp_withdraw' },
              { label: '提现记录', icon: 'document', page: 'zelpsp_withdrawlist' },
              { label: '推广商品', icon: 'bag', page: 'zelprod_psplist', when: brellixs.zelprod },
            ]}
          />
        </ListCard>
        <TextCard title="分销说明">
          下级或者下级的下级用户提交订单您立刻能查看订单，等待订单支付完成并确认订单为已完成状态，根据佣金到账时间自动发放佣金，可以在订单列表查看已发货和已完成订单的到账时间
        </TextCard>
      </PshopStateFrame>
    );
  },
});

interface FiguresProps {
  siteuser: SiteUser | null | undefined;
  summary: PshopSummary | undefined;
}

/**
 * Money comes from the member's record and the counts from the summary, so the sums can stand
 * there while the counts are still undefined. Without a `siteuser` the card is drawn empty and
 * keeps its height.
 */
function Figures({ siteuser, summary }: FiguresProps) {
  const { p } = usePage();
  const s = useStyles();
  // Returns the handler instead of navigating, so that calling `open(...)` during render opens
  // nothing.
  const open = (page: PageName) => () => p.app.goToPappUrl(page);
  return (
    <Card style={s.figures}>
      {siteuser && (
        <>
          <Figure style={s.figure} label="累计收益" value={priceformat(siteuser.pshop_total_money, 'int')} />
          <Figure
            style={s.figure}
            label="余 额"
            value={priceformat(siteuser.pshop_money, 'int')}
            onClick={open('zelcharge_walletitem')}
          />
          <Figure
            style={s.figure}
            label="订 单"
            value={summary?.order_count}
            onClick={open('zelpsp_order')}
          />
          <Figure style={s.figure} label="客 户" value={summary?.user_count} onClick={open('zelpsp_user')} />
        </>
      )}
    </Card>
  );
}

/**
 * The sentence is cut into three texts so that the sum can have its own style. `fen` is a whole
 * number of fen: 150 reads as 1.5. Render mounts this through `Boolean(...)`, since a bare 0 left
 * by `&&` would be drawn as a child, which React Native does not allow outside a text.
 */
function PendingBanner({ fen }: { fen: number }) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <ListCard style={s.banner}>
      <Txt style={s.pending}>{t('有')}</Txt>
      <Txt style={s.amount}>{yuanShort(fen)}</Txt>
      <Txt lines={1} style={s.pending}>
        {t('元订单未完成，佣金未发放')}
      </Txt>
    </ListCard>
  );
}

/**
 * The card of figures is 64 high with a top margin of -40, so 40 of it lie over what stands above
 * and 24 reach below that edge. A change to one of the two numbers shifts this overlap.
 */
const useStyles = partStyles((pm) => ({
  figures: {
    flexDirection: 'row',
    alignItems: 'center',
    height: pm(64),
    marginTop: -pm(40),
    marginHorizontal: pm(10),
  },
  /** As wide as the others, unless its sum needs more. */
  figure: { flexGrow: 1, flexShrink: 1, minWidth: pm(56) },

  banner: {
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: pm(4),
    ...gradient('90deg', '#fff1e0', '#ffe3d0'),
  },
  pending: { flexShrink: 1, fontSize: pm(12), color: '#8a4b1c' },
  amount: { fontSize: pm(14), fontWeight: 'bold', color: theme.colors.accent },
}));
