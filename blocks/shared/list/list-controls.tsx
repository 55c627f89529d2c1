import type { ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';

import { usePage } from '@/frame/page-context';
import { theme } from '@/page-runtime/theme';
import type { Handler, Reported } from '@/page-runtime/views/handler';
import { Icon } from '@/page-runtime/views/icon';
import { Input } from '@/page-runtime/views/input';
import { Press } from '@/page-runtime/views/press';
import { Scroll } from '@/page-runtime/views/scroll';
import { Txt } from '@/page-runtime/views/text';
import type { ServerRecord } from '@/records/reply';

interface SearchPillProps {
  value: string | null | undefined;
  placeholder: string;
  onChange: (text: Reported<string>) => void;
  /** On the keyboard's search key. */
  onConfirm?: Handler;
  /** What stands at its right end, such as a `SearchLabel`. */
  children?: ReactNode;
}

export function SearchPill({ value, placeholder, onChange, onConfirm, children }: SearchPillProps) {
  const { pm, t } = usePage();
  const pill: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(6),
    height: pm(30),
    paddingHorizontal: pm(12),
    borderRadius: pm(15),
    backgroundColor: '#f2f2f2',
  };
  return (
    <View style={{ padding: pm(5), paddingHorizontal: pm(10), backgroundColor: theme.colors.card }}>
      <View style={pill}>
        <Icon name="search" size={pm(14)} color={theme.colors.quiet} />
        <Input
          value={value}
          placeholder={t(placeholder)}
          confirmType="search"
          style={{ flex: 1, height: '100%', fontSize: pm(12) }}
          onChange={onChange}
          onConfirm={onConfirm}
        />
        {children}
      </View>
    </View>
  );
}

export function SearchLabel({ onClick }: { onClick?: Handler }) {
  const { pm, t } = usePage();
  return (
    <Press style={{ paddingVertical: pm(6) }} onClick={onClick}>
      <Txt style={{ color: theme.colors.brand, fontSize: pm(12) }}>{t('搜索')}</Txt>
    </Press>
  );
}

interface CategoryColumnProps {
  categories: readonly Pick<ServerRecord<{ name: string }>, 'uuid' | 'data'>[];
  /** The uuid of the chosen category. */
  value: string | null | undefined;
  /** Gets the uuid of another category. */
  onChange: (uuid: string) => void;
  /** Lets the chosen category be tapped like the others. */
  repeatable?: boolean;
  width: number;
  color: string;
}

/** Stands at the left of the list; the chosen category opens into it. */
export function CategoryColumn(props: CategoryColumnProps) {
  const { categories, value, onChange, repeatable, width, color } = props;
  const { pm, t } = usePage();
  const entry: ViewStyle = { minHeight: pm(44), padding: pm(8), justifyContent: 'center' };
  const mark: ViewStyle = {
    position: 'absolute',
    left: 0,
    width: pm(4),
    height: pm(18),
    backgroundColor: theme.colors.brand,
  };
  return (
    <Scroll showScrollbar style={{ flexGrow: 0, width: pm(width), backgroundColor: color }}>
      {categories.map(({ uuid, data }) => {
        const chosen = uuid === value;
        return (
          <Press
            key={uuid}
            style={[entry, chosen && { backgroundColor: theme.colors.card }]}
            onClick={chosen && !repeatable ? undefined : () => onChange(uuid)}
          >
            {chosen && <View style={mark} />}
            <Txt
              lines={3}
              style={{ textAlign: 'center', fontSize: pm(12), fontWeight: chosen ? 'bold' : 'normal' }}
            >
              {t(data.name)}
            </Txt>
          </Press>
        );
      })}
    </Scroll>
  );
}
