import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { filters } from '@/api/filters';
import { memberKind } from '@/blocks/shared/member/member';
import { Card } from '@/blocks/shared/page/cards';
import { EntryGrid, type Tile } from '@/blocks/shared/page/entries';
import { usePage } from '@/frame/page-context';
import { gradient } from '@/page-runtime/gradient';
import { theme } from '@/page-runtime/theme';
import type { Handler } from '@/page-runtime/views/handler';
import { Icon, type IconName } from '@/page-runtime/views/icon';
import { Press } from '@/page-runtime/views/press';
import { Txt } from '@/page-runtime/views/text';
import type { MemberRecord, MemberSummary } from '@/records/member';
import type { TenantConfig } from '@/records/tenant-config';
import type { Open } from './center-header';

/** What a personal member has earned. */
export function ValueCard({ member: { data }, open }: { member: MemberRecord; open: Open }) {
  const { pm, t } = usePage();
  const { certified } = memberKind({ data });
  return (
    <Card style={{ ...styles.values, width: pm(297), marginTop: pm(10) }}>
      <View style={[styles.standing, { width: pm(75), height: pm(60), gap: pm(4) }]}>
        <Icon name={certified ? 'certified' : 'user'} size={pm(18)} color="#ffffff" />
        <Txt style={{ fontSize: pm(12), fontWeight: 'bold', color: '#ffffff' }}>
          {t(certified ? '个人认证' : '个人用户')}
        </Txt>
      </View>
      <View style={[styles.cells, { width: pm(222), height: pm(60) }]}>
        <Value label="技能值" value={t(data.exp || '0')} onClick={open('explog')} />
        {certified && <Value label="贡献值" value={t(data.con || '0')} onClick={open('conlog')} />}
        <Value
          label="余额"
          value={filters.priceformat(data.siteuser_id__toone?.pshop_money, 'int')}
          onClick={open('zelcharge_walletitem')}
        />
      </View>
    </Card>
  );
}

function Value({ label, value, onClick }: { label: string; value: ReactNode; onClick: Handler }) {
  const { pm, t } = usePage();
  return (
    <Press style={{ width: pm(74), alignItems: 'center', gap: pm(4) }} onClick={onClick}>
      <Txt lines={1} style={{ fontSize: pm(13), fontWeight: 'bold' }}>
        {value}
      </Txt>
      <Txt style={{ fontSize: pm(11), color: theme.colors.quiet }}>{t(label)}</Txt>
    </Press>
  );
}

interface ToolCardProps {
  member: MemberRecord | null;
  config: TenantConfig | null;
  summary: MemberSummary | null;
  callService: Handler;
}

/** Each kind of member has tools of its own. */
export function ToolCard({ member, config, summary, callService }: ToolCardProps) {
  const { pm } = usePage();
  const { personal, enterprise, certified } = memberKind(member);
  const partner = enterprise && certified;
  const messages = summary?.leavemessage_count;

  const own: Tile[] = [
    { label: '我的项目', icon: 'folder', page: 'projectlist', gate: true, when: personal },
    { label: '我的发布', icon: 'edit', page: 'myoriginal', gate: true, when: personal },
    { label: '我的收藏', icon: 'bookmark', page: 'originalfavorite', gate: true, when: personal },
    { label: '我的资料', icon: 'folder', page: 'myoriginal', gate: true, when: partner },
    { label: '推送记录', icon: 'send', page: 'leavemessage', count: messages, when: partner },
    { label: '我的订单', icon: 'order', page: 'zelorder_orderlist', when: personal || partner },
    { label: '联系客服', icon: 'headset', onClick: callService, when: partner },
  ];
  const records: Tile[] = [
    { label: '点赞记录', icon: 'like', page: 'origingllike', gate: true },
    { label: '关注记录', icon: 'follow', page: 'originalglance', gate: true },
    { label: '浏览记录', icon: 'footprints', page: 'originglance', gate: true },
    { label: '商品收藏', icon: 'bag', page: 'zelstar_list', gate: true },
  ];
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
  return (
    <TitledCard title="我的工具">
      <View style={{ width: pm(265), alignSelf: 'center' }}>
        <EntryGrid entries={own} />
        <EntryGrid entries={records} />
        <EntryGrid entries={more} />
      </View>
    </TitledCard>
  );
}

export function UploadCard({ personal, open }: { personal: boolean; open: Open }) {
  const { pm } = usePage();
  return (
    <TitledCard title="上传知识">
      <View style={[styles.uploads, { padding: pm(10) }]}>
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

function UploadTile({ icon, title, note, onClick }: UploadTileProps) {
  const { pm, t } = usePage();
  const tile = { width: pm(135), height: pm(54), borderRadius: pm(8), paddingHorizontal: pm(10), gap: pm(8) };
  return (
    <Press style={[styles.upload, tile]} onClick={onClick}>
      <Icon name={icon} size={pm(24)} color={theme.colors.accent} />
      <View style={{ flexShrink: 1, gap: pm(3) }}>
        <Txt lines={1} style={{ fontSize: pm(12), fontWeight: 'bold' }}>
          {t(title)}
        </Txt>
        <Txt lines={1} style={{ fontSize: pm(10), color: theme.colors.quiet }}>
          {t(note)}
        </Txt>
      </View>
    </Press>
  );
}

function TitledCard({ title, children }: { title: string; children: ReactNode }) {
  const { pm, t } = usePage();
  return (
    <Card style={{ width: pm(297), alignSelf: 'center', marginTop: pm(10), paddingTop: pm(14) }}>
      <Txt style={{ fontSize: pm(14), fontWeight: 'bold', marginLeft: pm(14) }}>{t(title)}</Txt>
      {children}
    </Card>
  );
}

const styles = StyleSheet.create({
  values: { flexDirection: 'row', alignSelf: 'center', overflow: 'hidden' },
  standing: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.colors.accent,
    ...gradient('135deg', '#fa232f', '#f24d0c'),
  },
  cells: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around' },
  uploads: { flexDirection: 'row', justifyContent: 'space-between' },
  upload: { flexDirection: 'row', alignItems: 'center', backgroundColor: '#fff6f6' },
});
