import { View } from 'react-native';

import { Card } from '@/blocks/shared/page/cards';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/page-runtime/theme';
import type { Handler } from '@/page-runtime/views/handler';
import { Icon, type IconName } from '@/page-runtime/views/icon';
import { Txt } from '@/page-runtime/views/text';

interface Props {
  title: string;
  note: string;
  icon: IconName;
  /** Of the icon. */
  color?: string;
  onClick: Handler;
}

/** A card that opens another page; two of them share a line. */
export function Shortcut({ title, note, icon, color = theme.colors.brand, onClick }: Props) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <Card style={s.shortcut} onClick={onClick}>
      <View style={s.words}>
        <Txt lines={1} style={s.title}>
          {t(title)}
        </Txt>
        <Txt lines={1} style={s.note}>
          {t(note)}
        </Txt>
      </View>
      <Icon name={icon} size={pm(22)} color={color} />
    </Card>
  );
}

const useStyles = partStyles((pm) => ({
  shortcut: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: pm(145),
    height: pm(60),
    paddingHorizontal: pm(10),
  },
  words: { flexShrink: 1, gap: pm(4) },
  title: { fontSize: pm(13), fontWeight: 'bold' },
  note: { fontSize: pm(9), color: theme.colors.quiet },
}));
