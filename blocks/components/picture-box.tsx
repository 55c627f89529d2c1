import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { qiniu } from '@/api/filters';
import { usePage } from '@/frame/page-context';
import { Picture } from '@/toolkit/views/picture';

interface Props {
  /** A stored file key or an address. */
  image: string | null | undefined;
  /** The size in which the picture is asked for, such as "e,640,400". */
  fop?: string;
  width: number | string;
  height: number | string;
  children?: ReactNode;
}

/** A box of fixed size whose children stand on a picture. */
export function PictureBox({ image, fop, width, height, children }: Props) {
  const { pm } = usePage();
  return (
    <View style={{ width: pm(width), height: pm(height) }}>
      <Picture source={qiniu(image, fop)} style={StyleSheet.absoluteFill} />
      {children}
    </View>
  );
}

export const Tolvanec171194 = PictureBox;
