import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Button } from '@/blocks/shared/page/button';
import { ListCard } from '@/blocks/shared/page/cards';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Txt } from '@/toolkit/views/text';

interface FrameProps {
  /** As it is shown, like `note`: both hold more than words. */
  title: string;
  state: string;
  /** Nothing more will happen to it. */
  ended?: boolean;
  /** Stands below, where the row says that it can be opened. */
  note: string;
  onClick: Handler;
  children: ReactNode;
}

/** A row of a list of orders, or of what belongs to them; the whole of it is tapped. */
export function OrderCardFrame({ title, state, ended, note, onClick, children }: FrameProps) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <ListCard style={s.card} onClick={onClick}>
      <View style={s.line}>
        <Txt lines={1} style={s.title}>
          {title}
        </Txt>
        <Txt style={ended ? s.ended : s.state}>{t(state)}</Txt>
      </View>
      {children}
      <View style={s.line}>
        <Txt lines={1} style={s.note}>
          {note}
        </Txt>
        <Button look="outlined" height={23}>
          查看详情
        </Button>
      </View>
    </ListCard>
  );
}

const useStyles = partStyles((pm) => ({
  card: { height: pm(146), justifyContent: 'space-between' },
  line: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1, fontSize: pm(11), lineHeight: pm(14), color: '#666666' },
  state: {
    paddingHorizontal: pm(7),
    paddingVertical: pm(2),
    borderRadius: pm(8),
    borderTopRightRadius: 0,
    overflow: 'hidden',
    fontSize: pm(10),
    color: '#ffffff',
    backgroundColor: theme.colors.accent,
  },
  ended: { fontSize: pm(10), lineHeight: pm(14), color: theme.colors.quiet },
  note: { flex: 1, fontSize: pm(10), lineHeight: pm(14), color: theme.colors.quiet },
}));
