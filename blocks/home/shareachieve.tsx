/*
 * Loads the member's card in one request when the page is shown and draws it as a coloured head
 * with a name above a grid of figures. Three figures come with every card, while up to three more
 * depend on the groups in the reply. The parts fetch scaling and translation through usePage, so
 * only the member data is passed down to them.
 */
import { View } from 'react-native';

import { Card } from '@/blocks/shared/page/cards';
import { labelled } from '@/blocks/shared/values/labelled';
import { defineScreen } from '@/frame/define-screen';
import { loadInto } from '@/frame/guards';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { HomepageCard } from '@/records/home';
import type { ServerRecord } from '@/records/reply';
import { gradient } from '@/toolkit/gradient';
import { theme } from '@/toolkit/theme';
import { Icon, type IconName } from '@/toolkit/views/icon';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

interface State {
  /**
   * Null until the reply is there. The render below reads member.data without a check, so 'member'
   * has to stay in needs.
   */
  member: ServerRecord<HomepageCard> | null;
}

/** What a member can show of themselves. */
export const ScreenAppkelvorashareachieve = defineScreen<State>()({
  needs: ['member'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ member: null }),

      onShow: loadInto<State>()('member', async () => (await p.app.run('siteuser_web.share')).object),
    },
  }),

  createStyles: () => ({ page: { flex: 1 } }),

  render: ({ state, s }) => (
    <Scroll style={s.page}>
      <AchievementCard member={state.member.data} />
    </Scroll>
  ),
});

function AchievementCard({ member }: { member: HomepageCard }) {
  const { pm, t } = usePage();
  const s = useStyles();
  const kept = member.tomany__essay_favorite__author_uuid__aggs?.count;
  // The groups are told apart by position only, so their order in the reply decides which label a
  // number gets. With values 3 and null, originals shows 3, paid shows 0 and the papers tile is
  // left out. The empty list is needed because taking undefined apart would throw; entries after
  // the third are ignored.
  const [originals, paid, papers] = member.tomany__essay__member_uuid__aggs?.group_by__essayp_uuid_uuid ?? [];
  return (
    <Card style={s.card}>
      <View style={s.head}>
        <View style={s.person}>
          <Icon name="user" size={pm(30)} color={theme.colors.accent} />
        </View>
        <Txt lines={2} style={s.name}>
          {t(member.name)}
        </Txt>
      </View>
      <View style={s.tiles}>
        <Tile icon="star" label="技能值：" value={member.exp} />
        <Tile icon="users" label="粉丝数：" value={member.fans_count} />
        <Tile icon="bookmark" label="收藏数：" value={kept} />
        {originals && <Tile icon="edit" label="原创作品：" value={originals.value} />}
        {paid && <Tile icon="coins" label="付费知识：" value={paid.value ?? 0} />}
        {papers && <Tile icon="book" label="论文期刊：" value={papers.value ?? 0} />}
      </View>
    </Card>
  );
}

interface TileProps {
  icon: IconName;
  label: string;
  /**
   * May be missing, as the aggregates behind it are optional; labelled gets it as it is.
   */
  value: number | null | undefined;
}

/**
 * The label is translated before the value is joined to it, so the text to look up never contains
 * a number.
 */
function Tile({ icon, label, value }: TileProps) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <View style={s.tile}>
      <Icon name={icon} size={pm(25)} color={theme.colors.accent} />
      <Txt lines={1} style={s.text}>
        {labelled(t(label), value)}
      </Txt>
    </View>
  );
}

/**
 * Three tiles of pm(100) add up to the pm(300) of the card, so six of them need two rows. Change
 * these widths together: a wider tile, or padding at the sides of the grid, would leave room for
 * only two in a row. The radius of person is half its width and height, which makes it a circle.
 */
const useStyles = partStyles((pm) => ({
  card: { width: pm(300), alignSelf: 'center', marginTop: pm(10), overflow: 'hidden' },
  head: {
    alignItems: 'center',
    gap: pm(10),
    padding: pm(20),
    backgroundColor: theme.colors.accent,
    ...gradient('135deg', ...theme.accentGradient),
  },
  person: {
    alignItems: 'center',
    justifyContent: 'center',
    width: pm(60),
    height: pm(60),
    borderRadius: pm(30),
    backgroundColor: '#ffe3e4',
  },
  name: { textAlign: 'center', fontSize: pm(16), lineHeight: pm(22), fontWeight: 'bold', color: '#ffffff' },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: pm(10) },
  tile: {
    alignItems: 'center',
    gap: pm(8),
    width: pm(100),
    paddingHorizontal: pm(4),
    paddingVertical: pm(12),
  },
  text: { fontSize: pm(11) },
}));
