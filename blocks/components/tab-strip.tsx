import { useEffect, useRef } from 'react';
import {
  Pressable,
  View,
  type LayoutChangeEvent,
  type LayoutRectangle,
  type ScrollView,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { partStyles } from '@/frame/part-styles';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

export interface TabsProps<Id> {
  tabs: readonly { id: Id; name: string }[];
  /** The id of the active tab. */
  value: Id;
  /** Also called for a tap on the active tab. */
  onChange: (id: Id) => void;
}

export interface TabLook {
  strip?: StyleProp<ViewStyle>;
  tab?: StyleProp<ViewStyle>;
  activeTab?: StyleProp<ViewStyle>;
  text?: StyleProp<TextStyle>;
  activeText?: StyleProp<TextStyle>;
  /** Lies under the active tab. */
  line?: StyleProp<ViewStyle>;
  /** Lies behind the name of the active tab. */
  dot?: StyleProp<ViewStyle>;
}

interface Props<Id> extends TabsProps<Id> {
  look: TabLook;
  /** What finds no room is scrolled to. */
  scrolls?: boolean;
}

/** What all strips of tabs stand on. */
export function TabStrip<Id extends string | number | null>({
  tabs,
  value,
  onChange,
  look,
  scrolls,
}: Props<Id>) {
  const s = useStyles();
  const { strip, onStripLayout, onTabLayout } = useActiveInSight(value);
  const items = tabs.map(({ id, name }) => {
    const active = id === value;
    return (
      <Pressable
        key={id}
        role="tab"
        aria-selected={active}
        style={[s.tab, look.tab, active && look.activeTab]}
        onPress={() => onChange(id)}
        onLayout={onTabLayout(id)}
      >
        <View>
          {active && look.dot && <View style={[s.mark, look.dot]} />}
          <Txt lines={1} style={active ? look.activeText : look.text}>
            {name}
          </Txt>
        </View>
        {active && look.line && <View style={[s.mark, look.line]} />}
      </Pressable>
    );
  });
  return (
    <View role="tablist" style={[s.strip, look.strip]} onLayout={onStripLayout}>
      {scrolls ? (
        <Scroll ref={strip} horizontal contentStyle={s.scrolled}>
          {items}
        </Scroll>
      ) : (
        items
      )}
    </View>
  );
}

/** The active tab moves to the middle of a strip that scrolls: it may have been cut off at the edge. */
function useActiveInSight<Id>(value: Id) {
  const strip = useRef<ScrollView>(null);
  const stripWidth = useRef(0);
  const places = useRef(new Map<Id, LayoutRectangle>());

  function show() {
    const place = places.current.get(value);
    if (!place || !stripWidth.current) return;
    strip.current?.scrollTo({ x: Math.max(0, place.x + (place.width - stripWidth.current) / 2) });
  }
  useEffect(show, [value]);

  return {
    strip,
    onStripLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      stripWidth.current = nativeEvent.layout.width;
      show();
    },
    onTabLayout: (id: Id) => (event: LayoutChangeEvent) => {
      places.current.set(id, event.nativeEvent.layout);
      if (id === value) show();
    },
  };
}

const useStyles = partStyles((pm) => ({
  strip: { flexDirection: 'row', height: pm(40) },
  scrolled: { flexGrow: 1 },
  tab: { flexGrow: 1, height: pm(40), alignItems: 'center', justifyContent: 'center' },
  mark: { position: 'absolute' },
}));
