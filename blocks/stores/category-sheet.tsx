/*
 * Shows the categories as a scrolling list of two levels, with each root on a line of its own and
 * its direct children as chips below it. A tap on either one only reports a uuid through onMark,
 * and the highlight comes back in through `marked`. The button at the foot calls onTake, which
 * names no category. The sheet therefore keeps no choice itself: its caller must hold the mark and
 * decide what taking it means.
 */
import { View } from 'react-native';

import { Button } from '@/blocks/shared/page/button';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { ServerRecord } from '@/records/reply';
import type { StoreCategory } from '@/records/store';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Press } from '@/toolkit/views/press';
import { Scroll } from '@/toolkit/views/scroll';
import { Sheet } from '@/toolkit/views/sheet';
import { Txt } from '@/toolkit/views/text';

interface Props {
  /** Of all levels; the first two can be chosen. */
  categories: readonly ServerRecord<StoreCategory>[];
  /**
   * Compared with roots and children alike, so one root or one chip can be highlighted. Null, or
   * the uuid of a category below the second level, highlights nothing.
   */
  marked: string | null;
  onMark: (uuid: string) => void;
  onTake: Handler;
}

/** Chooses what a store mainly sells. */
export function CategorySheet({ categories, marked, onMark, onTake }: Props) {
  const { pm, t } = usePage();
  const s = useStyles();
  // Without an argument this yields the roots: an empty or null parent_uuid becomes undefined,
  // which equals the absent parameter. With a root's uuid it yields the direct children of that
  // root, in the order of `categories`. It is not called for the children in turn, so deeper
  // levels stay hidden.
  const childrenOf = (parent?: string) =>
    categories.filter(({ data }) => (data.parent_uuid || undefined) === parent);
  return (
    <Sheet>
      <Txt style={s.title}>{t('选择主营类目')}</Txt>
      <Scroll style={s.list}>
        {childrenOf().map((root) => (
          <View key={root.id} style={s.root}>
            <Press style={s.rootLine} onClick={() => onMark(root.uuid)}>
              <Txt lines={1} style={[s.name, root.uuid === marked && s.marked]}>
                {t(root.data.name)}
              </Txt>
              {root.uuid === marked && <Icon name="check" size={pm(15)} color={theme.colors.accent} />}
            </Press>
            <View style={s.chips}>
              {childrenOf(root.uuid).map((child) => (
                <Press
                  key={child.id}
                  style={[s.chip, child.uuid === marked && s.markedChip]}
                  onClick={() => onMark(child.uuid)}
                >
                  <Txt lines={2} style={[s.chipText, child.uuid === marked && s.marked]}>
                    {t(child.data.name)}
                  </Txt>
                </Press>
              ))}
            </View>
          </View>
        ))}
      </Scroll>
      <View style={s.foot}>
        <Button onClick={onTake}>选好了</Button>
      </View>
    </Sheet>
  );
}

const useStyles = partStyles((pm) => ({
  title: { padding: pm(15), fontSize: pm(14), fontWeight: 'bold' },
  list: { flexGrow: 0, maxHeight: pm(400), paddingHorizontal: pm(15) },
  root: { paddingBottom: pm(10) },
  rootLine: { flexDirection: 'row', alignItems: 'center', gap: pm(5), minHeight: pm(32) },
  name: { flexShrink: 1, fontSize: pm(13) },
  marked: { color: theme.colors.accent },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: pm(8) },
  chip: {
    width: '22%',
    minHeight: pm(30),
    justifyContent: 'center',
    padding: pm(4),
    borderWidth: 1,
    borderColor: '#cccccc',
    borderRadius: pm(5),
  },
  markedChip: { borderColor: theme.colors.accent },
  foot: { alignItems: 'center', padding: pm(10) },
  chipText: { fontSize: pm(11), color: '#666666', textAlign: 'center' },
}));
