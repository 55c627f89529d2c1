/*
 * Draws a card of fixed size with a title and a note at the left and an icon at the right. The
 * words take the width that the icon leaves, and the whole card hands its tap to `onClick`, so
 * where it leads is the caller's choice.
 */
import { Card } from '@/blocks/shared/page/cards';
import { TitleAndNote } from '@/blocks/shared/page/title-and-note';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon, type IconName } from '@/toolkit/views/icon';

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
  const { pm } = usePage();
  const s = useStyles();
  return (
    <Card style={s.shortcut} onClick={onClick}>
      <TitleAndNote title={title} note={note} />
      <Icon name={icon} size={pm(22)} color={color} />
    </Card>
  );
}

/**
 * With the height fixed, cards side by side stay level whatever their texts are.
 */
const useStyles = partStyles((pm) => ({
  shortcut: {
    flexDirection: 'row',
    alignItems: 'center',
    width: pm(145),
    height: pm(60),
    paddingHorizontal: pm(10),
  },
}));
