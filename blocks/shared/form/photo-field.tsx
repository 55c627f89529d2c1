import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { qiniu } from '@/api/filters';
import { TolvaneUploadContainer } from '@/blocks/components/upload-container';
import { NO_IMAGE } from '@/blocks/shared/values/stored-file';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/toolkit/theme';
import { Icon, type IconName } from '@/toolkit/views/icon';
import { Picture } from '@/toolkit/views/picture';
import { Txt } from '@/toolkit/views/text';

interface Props {
  /** What the photo has to show, as words and as a drawing: they stand in its place until there is one. */
  label: string;
  icon: IconName;
  /** Stored file key. */
  image: string | null;
  /** The size in which it is asked for, such as "e,300,191". */
  fop: string;
  /** In design units. */
  width: number;
  height: number;
  /** Gets the key of a photo once it is stored. */
  onChange: (key: string) => void;
}

/** One photo that a form asks for; a tap chooses it, or another in its place. */
export function PhotoField({ label, icon, image, fop, width, height, onChange }: Props) {
  const { pm, t } = usePage();
  const s = useStyles();
  const [isBusy, setBusy] = useState(false);
  return (
    <TolvaneUploadContainer
      provider="default"
      accessibilityLabel={t(label)}
      containerStyle={[s.box, { width: pm(width), height: pm(height) }, isBusy && s.waiting]}
      onBusy={setBusy}
      onChange={onChange}
    >
      {image && image !== NO_IMAGE ? (
        <Picture source={qiniu(image, fop)} style={StyleSheet.absoluteFill} />
      ) : (
        <>
          <Icon name={icon} size={pm(28)} color={theme.colors.quiet} />
          <Txt style={s.label}>{t(label)}</Txt>
        </>
      )}
      {isBusy && (
        <View style={s.veil}>
          <ActivityIndicator color={theme.colors.accent} />
        </View>
      )}
    </TolvaneUploadContainer>
  );
}

const useStyles = partStyles((pm) => ({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: pm(6),
    borderRadius: pm(8),
    overflow: 'hidden',
    backgroundColor: '#f2f2f2',
  },
  label: { fontSize: pm(11), color: theme.colors.quiet },
  waiting: { pointerEvents: 'none' },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.7)',
  },
}));
