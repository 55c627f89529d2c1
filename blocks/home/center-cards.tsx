/*
 * Draws the cards of the member centre below its header: what a member has earned, the grid of
 * tools, and the two upload tiles. `memberKind` turns the member record into flags for personal,
 * enterprise and certified, and these decide which figures and tiles appear. The cards load
 * nothing themselves; records come in as props, and taps leave through `open`, `callService` or
 * the page named on a tile. One set of styles at the end serves them all, which keeps the cards
 * equally wide.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { priceformat } from '@/api/filters';
import { memberKind } from '@/blocks/shared/member/member';
import { Card } from '@/blocks/shared/page/cards';
import { EntryGrid, type Tile } from '@/blocks/shared/page/entries';
import { Figure } from '@/blocks/shared/page/figure';
import { TitleAndNote } from '@/blocks/shared/page/title-and-note';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { gradient } from '@/toolkit/gradient';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon, type IconName } from '@/toolkit/views/icon';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';
import type { MemberRecord, MemberSummary } from '@/records/member';
import type { TenantConfig } from '@/records/tenant-config';
import type { Open } from './center-header';

/** What a personal member has earned. */
export function ValueCard({ member: { data }, open }: { member: MemberRecord; open: Open }) {
  const { pm, t } = usePage();
  const s = useStyles();
  // Certification changes two things here: the icon and text of the standing, and whether the
  // contribution figure is there at all.
  const { certified } = memberKind({ data });
  // `||` rather than `??` makes an empty string read '0' as well as null, undefined and 0. The
  // balance sits on the linked site user, which may be absent; `priceformat` then receives
  // undefined.
  return (
    <Card style={[s.card, s.values]}>
      <View style={s.standing}>
        <Icon name={certified ? 'certified' : 'user'} size={pm(18)} color="#ffffff" />
        <Txt style={s.standingText}>{t(certified ? '个人认证' : '个人用户')}</Txt>
      </View>
      <View style={s.cells}>
        <Figure style={s.cell} label="技能值" value={data.exp || '0'} onClick={open('explog')} />
        {certified && (
          <Figure style={s.cell} label="贡献值" value={data.con || '0'} onClick={open('conlog')} />
        )}
        <Figure
          style={s.cell}
          label="余额"
          value={priceformat(data.siteuser_id__toone?.pshop_money, 'int')}
          onClick={open('zelcharge_walletitem')}
        />
      </View>
    </Card>
  );
}

/**
 * Each record may be null, so the card can be drawn for a visitor and before the replies have
 * come.
 */
interface ToolCardProps {
  member: MemberRecord | null;
  config: TenantConfig | null;
  summary: MemberSummary | null;
  callService: Handler;
}

/** Each kind of member has tools of its own. */
export function ToolCard({ member, config, summary, callService }: ToolCardProps) {
  const s = useStyles();
  const { personal, enterprise, certified } = memberKind(member);
  // Certification alone does not make a partner. A certified person has `certified` true but
  // `enterprise` false, so `partner` is false and the personal tiles apply.
  const partner = enterprise && certified;
  // Undefined while there is no summary, so the tile is then given no count.
  const messages = summary?.leavemessage_count;

  // The order here is the order on screen, with the tiles of both kinds interleaved. A personal
  // member gets 我的项目, 我的发布, 我的收藏 and 我的订单; a partner gets 我的资料, 推送记录, 我的订单 and 联系客服. Visitors and
  // enterprises without certification get none of this group.
  const own: Tile[] = [
    { label: '我的项目', icon: 'folder', page: 'projectlist', gate: true, when: personal },
    { label: '我的发布', icon: 'edit', page: 'myoriginal', gate: true, when: personal },
    { label: '我的收藏', icon: 'bookmark', page: 'originalfavorite', gate: true, when: personal },
    { label: '我的资料', icon: 'folder', page: 'myoriginal', gate: true, when: partner },
    { label: '推送记录', icon: 'send', page: 'leavemessage', count: messages, when: partner },
    { label: '我的订单', icon: 'order', page: 'zelorder_orderlist', when: personal || partner },
    { label: '联系客服', icon: 'headset', onClick: callService, when: partner },
  ];
  // No tile here has a `when`, so the group is the same for visitors and members.
  const records: Tile[] = [
    { label: '点赞记录', icon: 'like', page: 'origingllike', gate: true },
    { label: '关注记录', icon: 'follow', page: 'originalglance', gate: true },
    { label: '浏览记录', icon: 'footprints', page: 'originglance', gate: true },
    { label: '商品收藏', icon: 'bag', page: 'zelstar_list', gate: true },
  ];
  // Certification swaps tiles: a person's 认证 gives way to 红包明细, an enterprise's 企业认证 to 保证金. A
  // certified person thus sees 平台协议, 红包明细, 分享记录 and, while the tenant charges, 余额流水.
  const more: Tile[] = [
    { label: '平台协议', icon: 'document', page: 'mergetermslist', gate: true },
    { label: '认证', icon: 'certified', page: 'userapply', when: personal && !certified },
    { label: '红包明细', icon: 'gift', page: 'exchange', when: personal && certified },
    { label: '分享记录', icon: 'share', page: 'sharelog', gate: true },
    {
      label: '企业认证',
      icon: 'building',
      page: 'enterpriseapply',
      gate: true,
      when: enterprise && !certified,
    },
    { label: '保证金', icon: 'shield', page: 'deposit', gate: true, when: partner },
    { label: '余额流水', icon: 'wallet', page: 'zelcharge_walletitem', gate: true, when: config?.is_charge },
  ];
  // A grid for each group lets every group begin on a row of its own, however many tiles the one
  // before it has.
  return (
    <TitledCard title="我的工具">
      <View style={s.tools}>
        <EntryGrid entries={own} />
        <EntryGrid entries={records} />
        <EntryGrid entries={more} />
      </View>
    </TitledCard>
  );
}

/**
 * Only the first tile's wording depends on the member; visitors count as not personal and read
 * 上传资料. The page it opens is the same for all.
 */
export function UploadCard({ personal, open }: { personal: boolean; open: Open }) {
  const s = useStyles();
  return (
    <TitledCard title="上传知识">
      <View style={s.uploads}>
        <UploadTile
          icon="upload"
          title={personal ? '上传知识' : '上传资料'}
          note="上传您的内容"
          onClick={open('originalsubmit')}
        />
        <UploadTile
          icon="receipt"
          title="申请开票"
          note="申请像平台开票"
          onClick={open('zelpiao_itemlist')}
        />
      </View>
    </TitledCard>
  );
}

interface UploadTileProps {
  icon: IconName;
  title: string;
  note: string;
  onClick: Handler;
}

/**
 * The whole tile is one press area, so icon, title and note react alike.
 */
function UploadTile({ icon, title, note, onClick }: UploadTileProps) {
  const { pm } = usePage();
  const s = useStyles();
  return (
    <Press style={s.upload} onClick={onClick}>
      <Icon name={icon} size={pm(24)} color={theme.colors.accent} />
      <TitleAndNote title={title} note={note} />
    </Press>
  );
}

/**
 * Translates the title itself, so callers pass the plain source text.
 */
function TitledCard({ title, children }: { title: string; children: ReactNode }) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <Card style={s.card}>
      <Txt style={s.title}>{t(title)}</Txt>
      {children}
    </Card>
  );
}

/**
 * The widths depend on one another. A card of 297 less a padding of 10 on both sides leaves 277
 * for the uploads; two tiles of 135 take 270, and `space-between` puts the remaining 7 between
 * them. A wider tile or padding soon uses that up. In the value card, `overflow: 'hidden'` clips
 * the coloured block to the card's outline.
 */
const useStyles = partStyles((pm) => ({
  card: { width: pm(297), alignSelf: 'center', marginTop: pm(10) },
  title: { marginTop: pm(14), marginLeft: pm(14), fontSize: pm(14), fontWeight: 'bold' },

  values: { flexDirection: 'row', height: pm(60), overflow: 'hidden' },
  standing: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: pm(4),
    width: pm(75),
    backgroundColor: theme.colors.accent,
    ...gradient('135deg', ...theme.accentGradient),
  },
  standingText: { fontSize: pm(12), fontWeight: 'bold', color: '#ffffff' },
  cells: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around' },
  cell: { flexShrink: 1, minWidth: pm(56) },

  tools: { width: pm(265), alignSelf: 'center' },
  uploads: { flexDirection: 'row', justifyContent: 'space-between', padding: pm(10) },
  upload: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(8),
    width: pm(135),
    height: pm(54),
    paddingHorizontal: pm(10),
    borderRadius: pm(8),
    backgroundColor: '#fff6f6',
  },
}));
