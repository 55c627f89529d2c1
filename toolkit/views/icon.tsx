/*
 * Draws one icon, asked for by name, in a given size and colour. The imports bind each Lucide
 * drawing to a name that mostly tells its use here and not its shape: `vip` is a crown, `empty` an
 * inbox. A table gathers them under the names that screens pass, the type of those names is
 * derived from the table, and `Icon` looks the drawing up in it. A new icon therefore needs an
 * import from its own path and an entry in the table. In this module `document`, `location` and
 * `alert` are drawings and hide the browser globals of those names.
 */
import type { LucideIcon } from 'lucide-react-native';
import alert from 'lucide-react-native/icons/circle-alert';
import album from 'lucide-react-native/icons/images';
import aperture from 'lucide-react-native/icons/aperture';
import archive from 'lucide-react-native/icons/file-archive';
import arrowLeft from 'lucide-react-native/icons/arrow-left';
import bag from 'lucide-react-native/icons/shopping-bag';
import bell from 'lucide-react-native/icons/bell';
import book from 'lucide-react-native/icons/book-open';
import bookmark from 'lucide-react-native/icons/bookmark';
import browser from 'lucide-react-native/icons/globe';
import building from 'lucide-react-native/icons/building';
import calendar from 'lucide-react-native/icons/calendar';
import camera from 'lucide-react-native/icons/camera';
import car from 'lucide-react-native/icons/car';
import cart from 'lucide-react-native/icons/shopping-cart';
import category from 'lucide-react-native/icons/layout-grid';
import certified from 'lucide-react-native/icons/badge-check';
import check from 'lucide-react-native/icons/check';
import chevronDown from 'lucide-react-native/icons/chevron-down';
import chevronRight from 'lucide-react-native/icons/chevron-right';
import circle from 'lucide-react-native/icons/circle';
import circleCheck from 'lucide-react-native/icons/circle-check';
import clock from 'lucide-react-native/icons/clock';
import close from 'lucide-react-native/icons/x';
import coins from 'lucide-react-native/icons/coins';
import comment from 'lucide-react-native/icons/message-circle';
import coupon from 'lucide-react-native/icons/ticket';
import document from 'lucide-react-native/icons/file-text';
import download from 'lucide-react-native/icons/download';
import edit from 'lucide-react-native/icons/square-pen';
import empty from 'lucide-react-native/icons/inbox';
import eye from 'lucide-react-native/icons/eye';
import folder from 'lucide-react-native/icons/folder-open';
import follow from 'lucide-react-native/icons/user-plus';
import footprints from 'lucide-react-native/icons/footprints';
import gift from 'lucide-react-native/icons/gift';
import headset from 'lucide-react-native/icons/headset';
import heart from 'lucide-react-native/icons/heart';
import home from 'lucide-react-native/icons/house';
import idCard from 'lucide-react-native/icons/id-card';
import info from 'lucide-react-native/icons/info';
import like from 'lucide-react-native/icons/thumbs-up';
import link from 'lucide-react-native/icons/link';
import location from 'lucide-react-native/icons/map-pin';
import lock from 'lucide-react-native/icons/lock';
import man from 'lucide-react-native/icons/mars';
import more from 'lucide-react-native/icons/ellipsis';
import news from 'lucide-react-native/icons/newspaper';
import order from 'lucide-react-native/icons/clipboard-list';
import pause from 'lucide-react-native/icons/pause';
import phone from 'lucide-react-native/icons/phone';
import picture from 'lucide-react-native/icons/image';
import play from 'lucide-react-native/icons/play';
import plus from 'lucide-react-native/icons/plus';
import qrCode from 'lucide-react-native/icons/qr-code';
import receipt from 'lucide-react-native/icons/receipt-text';
import refund from 'lucide-react-native/icons/undo-2';
import scan from 'lucide-react-native/icons/scan-line';
import search from 'lucide-react-native/icons/search';
import send from 'lucide-react-native/icons/send';
import settings from 'lucide-react-native/icons/settings';
import share from 'lucide-react-native/icons/share-2';
import shield from 'lucide-react-native/icons/shield-check';
import signOut from 'lucide-react-native/icons/log-out';
import star from 'lucide-react-native/icons/star';
import store from 'lucide-react-native/icons/store';
import trash from 'lucide-react-native/icons/trash';
import truck from 'lucide-react-native/icons/truck';
import upload from 'lucide-react-native/icons/cloud-upload';
import user from 'lucide-react-native/icons/user';
import users from 'lucide-react-native/icons/users';
import video from 'lucide-react-native/icons/video';
import vip from 'lucide-react-native/icons/crown';
import wallet from 'lucide-react-native/icons/wallet';
import warning from 'lucide-react-native/icons/triangle-alert';
import woman from 'lucide-react-native/icons/venus';

import { theme } from '@/toolkit/theme';

/** The one icon set. Each icon has an import of its own: the package's main entry loads all of them. */
const icons = {
  alert,
  album,
  aperture,
  archive,
  'arrow-left': arrowLeft,
  bag,
  bell,
  book,
  bookmark,
  browser,
  building,
  calendar,
  camera,
  car,
  cart,
  category,
  certified,
  check,
  'chevron-down': chevronDown,
  'chevron-right': chevronRight,
  circle,
  'circle-check': circleCheck,
  clock,
  close,
  coins,
  comment,
  coupon,
  document,
  download,
  edit,
  empty,
  eye,
  folder,
  follow,
  footprints,
  gift,
  headset,
  heart,
  home,
  'id-card': idCard,
  info,
  like,
  link,
  location,
  lock,
  man,
  more,
  news,
  order,
  pause,
  phone,
  picture,
  play,
  plus,
  'qr-code': qrCode,
  receipt,
  refund,
  scan,
  search,
  send,
  settings,
  share,
  shield,
  'sign-out': signOut,
  star,
  store,
  trash,
  truck,
  upload,
  user,
  users,
  video,
  vip,
  wallet,
  warning,
  woman,
} satisfies Record<string, LucideIcon>;

/**
 * Follows the keys of the table, which `satisfies` checks without widening them. Were the table
 * annotated as a `Record<string, LucideIcon>`, this would be any string and a misspelt name would
 * compile. Renaming a key shows up as a compile error wherever the old name is written out.
 */
export type IconName = keyof typeof icons;

interface Props {
  /**
   * Spelt as the key in the table, not as the import: `chevron-down`, not `chevronDown`. The type
   * holds only at compile time, so a name that arrives as plain text has to be matched to a key
   * first.
   */
  name: IconName;
  /**
   * Width and height at once, as the icons are square. With '100%' the icon takes its size from
   * its parent, which then needs one of its own.
   */
  size?: number | '100%';
  /**
   * Colours the lines and, with `filled`, the inside as well.
   */
  color?: string;
  /** A liked heart, a given star. */
  filled?: boolean;
}

/**
 * The defaults step in only for `undefined`: a size of 0 stays 0.
 */
export function Icon({ name, size = 20, color = theme.colors.text, filled }: Props) {
  // The capital letter matters: JSX takes a lower-case tag for the name of a built-in element. A
  // name outside the table would give undefined here, and React throws when it is asked to render
  // that.
  const Drawing = icons[name];
  // With 'none' the background shows through the shape. Filled, lines and inside share one colour,
  // so details within the outline vanish: `circle-check` would become a plain disc without its
  // tick. The stroke is measured on Lucide's grid of 24 units and scales with the icon: at the
  // default size of 20 a line is 1.75 × 20 / 24, about 1.46 wide, at 48 it is 3.5.
  return <Drawing size={size} color={color} fill={filled ? color : 'none'} strokeWidth={1.75} />;
}
