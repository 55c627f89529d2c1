/*
 * Shows whether an enterprise has paid its deposit, with the log of payments, and lets it pay or
 * ask for the money back. Showing the page loads the tenant's config, which holds the amount, and
 * the enterprise, which holds the paid flag and the log. Both start as null, and null means not
 * loaded, never unpaid. Paying creates an order and hands over to the payment page; a refund
 * request stays here and loads the enterprise again. The cards only draw what they are given.
 */
import { View } from 'react-native';

import { dateformat } from '@/api/filters';
import { BottomBar } from '@/blocks/shared/page/bottom-bar';
import { Button } from '@/blocks/shared/page/button';
import { ListCard } from '@/blocks/shared/page/cards';
import { loadConfig } from '@/blocks/shared/tenant/tenant-config';
import { defineScreen } from '@/frame/define-screen';
import { confirm, refused, sendChange, toast, withLoading } from '@/frame/dialogs';
import { busyGuard, gatedShow, loadInto } from '@/frame/guards';
import { NotLoaded } from '@/frame/not-loaded';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Deposit, DepositingEnterprise } from '@/records/enterprise';
import type { ServerRecord } from '@/records/reply';
import type { TenantConfig } from '@/records/tenant-config';
import { theme } from '@/toolkit/theme';
import { Icon } from '@/toolkit/views/icon';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

import { cprice } from './cprice';

interface State {
  config: TenantConfig | null;
  enterprise: DepositingEnterprise | null;
}

/**
 * Binds the state type once, so the two loads below name their field and are checked against it.
 */
const load = loadInto<State>();

const GREEN = '#07c160';

export const ScreenAppkelvoradeposit = defineScreen<State>()({
  type: '560132',

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      // Null makes the page draw the not-loaded notice in place of the part that is absent.
      onCreateState: () => ({ config: null, enterprise: null }),

      onShow: gatedShow(p, ({ dispatch }) => Promise.all([dispatch('config'), dispatch('loading')])),

      config: load('config', () => loadConfig(p)),

      loading: load('enterprise', async () => {
        const { object } = await p.app.run('enterprise_glance.get_siteuser_enterprise');
        // A reply without an enterprise is told to the user and still returned, so the field stays
        // empty and the status card shows neither paid nor unpaid.
        if (!object) p.alert('提示', '未查询到企业信息');
        return object;
      }),

      submit: busyGuard(async ({ state, dispatch }) => {
        // The uuid is needed for the order, so a tap before the enterprise has come loads it
        // first. The second check is needed because that load may bring nothing; it reads the same
        // `state` after the dispatch.
        if (!state.enterprise) await dispatch('loading');
        if (!state.enterprise) return;
        const { uuid } = state.enterprise;
        const reply = await withLoading(p, () => p.app.run('deposit_web.submit', { uuid }));
        // The refusal is checked first, so its message is given even to a user who has left. The
        // focus check then keeps the payment page from opening on top of wherever that user went.
        if (refused(p, reply, '操作错误(action20)') || !p.isFocused()) return;
        p.app.goToPappUrl('zelorder_payment', { order_uuid: reply.object.uuid });
      }),

      apply: busyGuard(async ({ dispatch }) => {
        // The dialog warns that the enterprise and its works are taken down; without consent
        // nothing is sent. Unlike `submit`, the request carries no uuid and so doesn't depend on
        // the enterprise being loaded.
        if (!(await confirm(p, '申请成功后,企业资料和企业都会进行下架', '确认申请提现保证金'))) return;
        await sendChange(p, () => p.app.run('deposit_web.apply_refund'), {
          failure: '操作错误(action28)',
          done: () => toast(p, '申请成功,请等待管理员审核'),
          // Loads the enterprise again, as the log entry changes on the server and nothing is
          // altered locally.
          show: () => dispatch('loading'),
        });
      }),
    },
  }),

  createStyles: () => ({ page: { flex: 1 } }),

  // The config decides whether any card is drawn, because the amount comes from it; a missing
  // enterprise costs only the log. `isPaid` is null without an enterprise, and otherwise a real
  // boolean even if the flag is absent. The buttons stand outside these conditions.
  render: ({ state: { config, enterprise }, on, s }) => (
    <>
      <Scroll style={s.page}>
        {config ? (
          <>
            <StatusCard amount={config.deposit} isPaid={enterprise && Boolean(enterprise.data.is_deposit)} />
            {enterprise ? (
              <LogCard entries={enterprise.data.tomany__deposit_log__enterprise_uuid ?? []} />
            ) : (
              <NotLoaded />
            )}
            <NotesCard />
          </>
        ) : (
          <NotLoaded />
        )}
      </Scroll>
      <BottomBar>
        <Button look="soft" width={145} onClick={on('apply')}>
          申请提现
        </Button>
        <Button width={145} color="#2196f3" onClick={on('submit')}>
          缴纳保证金
        </Button>
      </BottomBar>
    </>
  ),
});

interface StatusProps {
  /** In fen. */
  amount: number;
  /** Null until it is known. */
  isPaid: boolean | null;
}

/**
 * Draws three cases: paid, unpaid and not yet known. For null the icon and the words are left out,
 * so tests must compare with null and not just for falsiness. The amount is in fen: 500000 shows
 * as ¥5,000.00.
 */
function StatusCard({ amount, isPaid }: StatusProps) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <ListCard style={s.status}>
      <View style={s.line}>
        {isPaid !== null && (
          <Icon
            name={isPaid ? 'shield' : 'alert'}
            size={pm(18)}
            color={isPaid ? GREEN : theme.colors.accent}
          />
        )}
        <Txt style={s.text}>{t('保证金状态')}</Txt>
      </View>
      <Txt style={s.amount}>{cprice(amount)}</Txt>
      <Txt style={s.quiet}>{isPaid !== null && t(isPaid ? '已缴纳保证金' : '未缴纳保证金')}</Txt>
    </ListCard>
  );
}

/**
 * The number in the heading is the count of entries passed in, so three entries read 最近3笔; an
 * empty log gets its own words instead of a zero.
 */
function LogCard({ entries }: { entries: ServerRecord<Deposit>[] }) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <ListCard>
      <View style={s.line}>
        <Txt style={s.heading}>{t('缴纳记录')}</Txt>
        <Txt style={s.quiet}>
          {entries.length ? `${t('最近')}${entries.length}${t('笔')}` : t('暂无缴纳记录')}
        </Txt>
      </View>
      {entries.map(({ id, created, data }) => (
        <View key={id} style={s.entry}>
          <View style={s.about}>
            <Txt style={s.text}>{t('缴纳保证金')}</Txt>
            <Txt style={s.quiet}>{dateformat(created, 'datetime')}</Txt>
          </View>
          <View style={s.outcome}>
            <Txt style={s.price}>{cprice(data.price)}</Txt>
            <Txt style={s.quiet}>{t(outcomeOf(data))}</Txt>
          </View>
        </View>
      ))}
    </ListCard>
  );
}

/**
 * The return is tested first, since it comes after the request: an entry with both flags set reads
 * 已退回, one with only `is_apply` 已申请, and one with neither 待提现.
 */
function outcomeOf({ is_return, is_apply }: Deposit) {
  if (is_return) return '已退回';
  return is_apply ? '已申请' : '待提现';
}

/**
 * Each text doubles as its React key, so no two notes may be the same.
 */
const notes = [
  '保证金用于保障交易安全，确保履行合约义务',
  '提现申请将在1-3个工作日内处理完成',
  '保证金提现审核通过 , 将会对上架的资料和企业进行下架',
];

function NotesCard() {
  const { t } = usePage();
  const s = useStyles();
  return (
    <ListCard title="保证金说明">
      {notes.map((note) => (
        <View key={note} style={s.note}>
          <Txt style={s.quiet}>•</Txt>
          <Txt style={[s.quiet, s.words]}>{t(note)}</Txt>
        </View>
      ))}
    </ListCard>
  );
}

/**
 * `flex: 1` on the heading pushes the count to the right edge; on the words it makes long notes
 * wrap beside their bullet.
 */
const useStyles = partStyles((pm) => ({
  status: { alignItems: 'center', paddingVertical: pm(20) },
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(5) },
  text: { fontSize: pm(12) },
  amount: { fontSize: pm(28), fontWeight: 'bold', color: GREEN },
  quiet: { fontSize: pm(11), lineHeight: pm(16), color: theme.colors.quiet },
  heading: { flex: 1, fontSize: pm(12), fontWeight: 'bold' },
  entry: {
    flexDirection: 'row',
    paddingTop: pm(8),
    borderTopWidth: 1,
    borderTopColor: theme.colors.hairline,
  },
  about: { flex: 1, gap: pm(4) },
  outcome: { alignItems: 'flex-end', gap: pm(4) },
  price: { fontSize: pm(12), fontWeight: 'bold', color: GREEN },
  note: { flexDirection: 'row', gap: pm(5) },
  words: { flex: 1 },
}));
