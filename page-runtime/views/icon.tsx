/*
 * Draws the app's icons from one table that maps the app's own names to Lucide drawings. The names
 * often differ from Lucide's: `cart` is its shopping cart and `browser` its globe. `IconName` is
 * derived from the table, so a new icon needs an import and an entry, and the name is then
 * accepted wherever `Icon` is used.
 */
import type { LucideIcon } from 'lucide-react-native';
import album from 'lucide-react-native/icons/images';
import arrowLeft from 'lucide-react-native/icons/arrow-left';
import bell from 'lucide-react-native/icons/bell';
import browser from 'lucide-react-native/icons/globe';
import camera from 'lucide-react-native/icons/camera';
import cart from 'lucide-react-native/icons/shopping-cart';
import check from 'lucide-react-native/icons/check';
import chevronDown from 'lucide-react-native/icons/chevron-down';
import chevronRight from 'lucide-react-native/icons/chevron-right';
import circle from 'lucide-react-native/icons/circle';
import circleCheck from 'lucide-react-native/icons/circle-check';
import close from 'lucide-react-native/icons/x';
import comment from 'lucide-react-native/icons/message-circle';
import download from 'lucide-react-native/icons/download';
import edit from 'lucide-react-native/icons/square-pen';
import empty from 'lucide-react-native/icons/inbox';
import eye from 'lucide-react-native/icons/eye';
import heart from 'lucide-react-native/icons/heart';
import info from 'lucide-react-native/icons/info';
import link from 'lucide-react-native/icons/link';
import location from 'lucide-react-native/icons/map-pin';
import minus from 'lucide-react-native/icons/minus';
import more from 'lucide-react-native/icons/ellipsis';
import pause from 'lucide-react-native/icons/pause';
import phone from 'lucide-react-native/icons/phone';
import picture from 'lucide-react-native/icons/image';
import play from 'lucide-react-native/icons/play';
import plus from 'lucide-react-native/icons/plus';
import scan from 'lucide-react-native/icons/scan-line';
import search from 'lucide-react-native/icons/search';
import settings from 'lucide-react-native/icons/settings';
import share from 'lucide-react-native/icons/share-2';
import star from 'lucide-react-native/icons/star';
import trash from 'lucide-react-native/icons/trash';
import user from 'lucide-react-native/icons/user';
import warning from 'lucide-react-native/icons/triangle-alert';

import { theme } from '@/page-runtime/theme';

/** The one icon set. Each icon has an import of its own: the package's main entry loads all of them. */
const icons = {
  album,
  'arrow-left': arrowLeft,
  bell,
  browser,
  camera,
  cart,
  check,
  'chevron-down': chevronDown,
  'chevron-right': chevronRight,
  circle,
  'circle-check': circleCheck,
  close,
  comment,
  download,
  edit,
  empty,
  eye,
  heart,
  info,
  link,
  location,
  minus,
  more,
  pause,
  phone,
  picture,
  play,
  plus,
  scan,
  search,
  settings,
  share,
  star,
  trash,
  user,
  warning,
} satisfies Record<string, LucideIcon>;

/**
 * `satisfies` checks the table without widening its keys to `string`, so this stays a union of the
 * exact names and a misspelt one fails to compile.
 */
export type IconName = keyof typeof icons;

interface Props {
  name: IconName;
  size?: number;
  color?: string;
  /** A liked heart, a given star. */
  filled?: boolean;
}

export function Icon({ name, size = 20, color = theme.colors.text, filled }: Props) {
  // The capital letter matters: JSX would take a lower-case tag for the name of a built-in
  // element, not for this variable.
  const Drawing = icons[name];
  // The outline has the icon's colour in either case, and `filled` puts the same colour inside it.
  // With `none` the inside stays open and shows what lies behind.
  return <Drawing size={size} color={color} fill={filled ? color : 'none'} strokeWidth={1.75} />;
}
