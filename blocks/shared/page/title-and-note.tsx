import { View } from 'react-native';

import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/toolkit/theme';
import { Txt } from '@/toolkit/views/text';

/** The words on what leads to another page. They take the room that its icons leave. */
export function TitleAndNote({ title, note }: { title: string; note: string }) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <View style={s.words}>
      <Txt lines={1} style={s.title}>
        {t(title)}
      </Txt>
      <Txt lines={1} style={s.note}>
        {t(note)}
      </Txt>
    </View>
  );
}

const useStyles = partStyles((pm) => ({
  words: { flex: 1, gap: pm(3) },
  title: { fontSize: pm(13), fontWeight: 'bold' },
  note: { fontSize: pm(10), color: theme.colors.quiet },
}));
