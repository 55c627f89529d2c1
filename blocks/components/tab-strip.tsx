import { Pressable, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { partStyles } from '@/frame/part-styles';
import { Scroll } from '@/page-runtime/views/scroll';
import { Txt } from '@/page-runtime/views/text';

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
  const items = tabs.map(({ id, name }) => {
    const active = id === value;
    return (
      <Pressable
        key={id}
        role="tab"
        aria-selected={active}
        style={[s.tab, look.tab, active && look.activeTab]}
        onPress={() => onChange(id)}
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
    <View role="tablist" style={[s.strip, look.strip]}>
      {scrolls ? (
        <Scroll horizontal contentStyle={s.scrolled}>
          {items}
        </Scroll>
      ) : (
        items
      )}
    </View>
  );
}

const useStyles = partStyles((pm) => ({
  strip: { flexDirection: 'row', height: pm(40) },
  scrolled: { flexGrow: 1 },
  tab: { flexGrow: 1, height: pm(40), alignItems: 'center', justifyContent: 'center' },
  mark: { position: 'absolute' },
}));
