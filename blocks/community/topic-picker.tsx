/*
 * Draws the views for giving a post its topic: the chosen one, a row of suggestions, and a sheet
 * whose list is passed in as children. They keep no state and load nothing; topics come in as
 * props and taps leave through handlers, so whoever places them decides what is chosen and when
 * the sheet closes. All of them draw on one set of styles at the end.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { formatByTemplate } from '@/api/filters';
import { IconButton } from '@/blocks/shared/page/button';
import { Tag } from '@/blocks/shared/page/tag';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Topic } from '@/records/community';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Press } from '@/toolkit/views/press';
import { Scroll } from '@/toolkit/views/scroll';
import { Sheet } from '@/toolkit/views/sheet';
import { Txt } from '@/toolkit/views/text';

import { VIOLET } from './feeds-parts';

/** What the post is about, above its text. */
export function ChosenTopic({ topic, onRemove }: { topic: Topic; onRemove: Handler }) {
  // The name goes through `t` as data, here as in the other views, so that a topic reads the same
  // wherever it is shown.
  const { t } = usePage();
  const s = useStyles();
  return (
    <View style={s.chosen}>
      <Txt lines={1} style={s.chosenName}>{`# ${t(topic.name)}`}</Txt>
      <IconButton icon="close" label="移除话题" size={12} color={VIOLET} onClick={onRemove} />
    </View>
  );
}

interface HotProps {
  /** Null until they have come: their room is kept. */
  topics: ServerRecord<Topic>[] | null;
  /**
   * Called once for each topic while drawing, not on the tap: it must return the handler and do
   * nothing else. Passing a function that selects at once would select every topic as the row is
   * drawn.
   */
  onSelect: (topic: ServerRecord<Topic>) => Handler;
  /** Shows all topics. */
  onMore: Handler;
}

/** A few topics that many write about. */
export function HotTopics({ topics, onSelect, onMore }: HotProps) {
  // With `topics` null the row has no chips, but `chips` has a fixed height, so what stands below
  // does not jump when they come. The `uuid` is the key because it belongs to the record; the name
  // lies one level deeper, in `data`.
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <View style={s.hot}>
      <View style={s.head}>
        <Txt style={s.hash}>#</Txt>
        <Txt style={s.label}>{t('添加话题')}</Txt>
        <Press style={s.more} onClick={onMore}>
          <Txt style={s.quiet}>{t('更多')}</Txt>
          <Icon name="chevron-right" size={pm(14)} color={theme.colors.quiet} />
        </Press>
      </View>
      <Scroll horizontal contentStyle={s.chips}>
        {topics?.map((topic) => (
          <Press key={topic.uuid} style={s.chip} onClick={onSelect(topic)}>
            <Txt lines={1} style={s.chipName}>{`# ${t(topic.data.name)}`}</Txt>
          </Press>
        ))}
      </Scroll>
    </View>
  );
}

/** The popup that holds the list of all topics. */
export function TopicSheet({ onClose, children }: { onClose: Handler; children: ReactNode }) {
  // The close button is placed absolutely at the left, so the title is centred on the whole width
  // and not on what the button leaves. The list gets a fixed height, which keeps the sheet the
  // same size however many topics there are.
  const { t } = usePage();
  const s = useStyles();
  return (
    <Sheet>
      <View style={s.title}>
        <View style={s.close}>
          <IconButton icon="close" label="关闭" onClick={onClose} />
        </View>
        <Txt style={s.titleText}>{t('添加话题')}</Txt>
      </View>
      <Txt style={s.hint}>{t('选择感兴趣的话题并加入讨论，可以获得更多互动')}</Txt>
      <View style={s.list}>{children}</View>
    </Sheet>
  );
}

/**
 * One line in the list of topics, with its name, a mark when it is hot, and how many have joined.
 * It takes the bare `Topic`, without the record's `uuid`, so `onClick` must already know which
 * topic it stands for.
 */
export function TopicChoice({ topic, onClick }: { topic: Topic; onClick: Handler }) {
  // The count is filled in after translation: `${t1}` stands in plain quotes, so `t` looks up one
  // fixed text, and a `join_count` of 12 then gives 12人已参与. With the number put in first, each
  // count would be a text of its own to translate.
  const { t } = usePage();
  const s = useStyles();
  return (
    <Press style={s.choice} onClick={onClick}>
      <Txt style={s.hash}>#</Txt>
      <Txt lines={1} style={s.name}>
        {t(topic.name)}
      </Txt>
      {topic.is_hot && <Tag color="#ff5f8f">热</Tag>}
      <Txt style={s.joined}>{formatByTemplate(t('${t1}人已参与'), { t1: topic.join_count })}</Txt>
    </Press>
  );
}

/**
 * Names may shrink while what stands beside them keeps its size, so a long topic is cut to one
 * line and does not push the close button or the count out. `joined` grows instead, which moves
 * the count to the right edge.
 */
const useStyles = partStyles((pm) => ({
  chosen: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: pm(8),
    maxWidth: '100%',
    height: pm(26),
    paddingHorizontal: pm(8),
    borderWidth: 1,
    borderColor: VIOLET,
    borderRadius: pm(5),
    backgroundColor: '#f1f1ff',
  },
  chosenName: { flexShrink: 1, fontSize: pm(11), fontWeight: 'bold', color: VIOLET },

  hot: { gap: pm(8) },
  head: { flexDirection: 'row', alignItems: 'center', gap: pm(5) },
  hash: { fontSize: pm(14), fontWeight: 'bold', color: theme.colors.quiet },
  label: { flex: 1, fontSize: pm(12) },
  more: { flexDirection: 'row', alignItems: 'center', paddingVertical: pm(5) },
  quiet: { fontSize: pm(11), color: theme.colors.quiet },
  chips: { gap: pm(8), height: pm(25) },
  chip: {
    justifyContent: 'center',
    maxWidth: pm(200),
    paddingHorizontal: pm(10),
    borderRadius: pm(13),
    backgroundColor: '#f5f5f5',
  },
  chipName: { fontSize: pm(11), color: '#666666' },

  title: { alignItems: 'center', justifyContent: 'center', height: pm(44) },
  close: { position: 'absolute', left: pm(14) },
  titleText: { fontSize: pm(14), fontWeight: 'bold' },
  hint: {
    paddingVertical: pm(8),
    textAlign: 'center',
    fontSize: pm(10),
    color: theme.colors.quiet,
    backgroundColor: '#f5f5f5',
  },
  list: { height: pm(420) },
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(5),
    height: pm(40),
    paddingHorizontal: pm(15),
  },
  name: { flexShrink: 1, maxWidth: pm(180), fontSize: pm(12) },
  joined: { flexGrow: 1, textAlign: 'right', fontSize: pm(10), color: theme.colors.quiet },
}));
