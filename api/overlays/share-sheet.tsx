/*
 * Draws the share sheet while a request is open and sends the member's decision out as a global
 * event. `useDialog` holds the request; the hook here wraps its `answer`, so the sheet is already
 * coming down when the cancel or confirm event goes out. A chosen item also runs its action
 * through `shareBy`, unless it is marked as custom.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { pm } from '@/api/filters';
import type { ShareItem, ShareSheetOptions } from '@/api/overlay-requests';
import { Overlay } from '@/api/overlays/overlay';
import { shareBy } from '@/api/overlays/share-actions';
import { useDialog } from '@/api/overlays/use-dialog';
import { useCtrans } from '@/network/translation';
import { globalEvents } from '@/toolkit/events';
import { Icon, type IconName } from '@/toolkit/views/icon';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

const builtInItems: ShareItem[] = [
  { type: 'wechat', name: '微信' },
  { type: 'moments', name: '朋友圈' },
  { type: 'favorites', name: '微信收藏' },
  { type: 'copylink', name: '复制链接' },
  { type: 'browser', name: '浏览器打开' },
  { type: 'album', name: '保存到相册' },
  { type: 'more', name: '更多' },
];

/**
 * Looked up by item type. A type without an entry still gets its white disc and its name, but no
 * icon. An entry with a disc colour gets a larger, white icon; the others keep the icon's own
 * colour on white.
 */
const marks: Partial<Record<string, { icon: IconName; disc?: string }>> = {
  wechat: { icon: 'comment', disc: '#07c160' },
  moments: { icon: 'aperture', disc: '#67ce25' },
  favorites: { icon: 'star', disc: '#3db2ef' },
  copylink: { icon: 'link' },
  browser: { icon: 'browser' },
  album: { icon: 'album' },
  more: { icon: 'more' },
};

function useSystemShare() {
  const { options, answer } = useDialog<ShareSheetOptions>('useSystemShare.show');
  return {
    options,
    dismiss: () => answer(() => globalEvents.emit('useSystemShare.cancel')),
    choose: (item: ShareItem) =>
      answer(() => {
        globalEvents.emit('useSystemShare.confirm', item);
        // For a 'custom' item the listeners of the confirm event do the work. Nobody waits for
        // `shareBy`, since it shows its outcome itself.
        if (item.handler !== 'custom') void shareBy(item.type, options ?? {});
      }),
  };
}

export function SystemShareSibling() {
  const { options, dismiss, choose } = useSystemShare();
  const { bottom } = useSafeAreaInsets();
  const { t } = useCtrans();
  // Must stay below the hooks: React needs them to run in the same order on each render, with or
  // without a request.
  if (!options) return null;
  // An empty list counts as no list, so `[]` shows the built-in items.
  const items = options.list?.length ? options.list : builtInItems;
  return (
    <Overlay style={styles.mask} onBack={dismiss}>
      <Pressable aria-label="关闭" focusable={false} style={styles.outside} onPress={dismiss} />
      <View style={[styles.panel, { paddingBottom: bottom }]}>
        <View style={styles.header}>
          <Txt style={styles.title}>{t('分享')}</Txt>
          <Press accessibilityLabel="关闭" onClick={dismiss}>
            <Icon name="close" size={pm(14)} />
          </Press>
        </View>
        <View style={styles.items}>
          {items.map((item, index) => (
            <Item key={index} item={item} onClick={() => choose(item)} />
          ))}
        </View>
      </View>
    </Overlay>
  );
}

function Item({ item, onClick }: { item: ShareItem; onClick: () => void }) {
  const { t } = useCtrans();
  const { icon, disc } = marks[item.type] ?? {};
  return (
    <Press style={styles.item} onClick={onClick}>
      <View style={[styles.disc, disc !== undefined && { backgroundColor: disc }]}>
        {icon && <Icon name={icon} size={pm(disc ? 24 : 20)} color={disc && '#fff'} />}
      </View>
      <Txt lines={1} style={styles.name}>
        {t(item.name)}
      </Txt>
    </Press>
  );
}

/**
 * Widths in a row, before any rounding by `pm`: four items take 4 × 64 + 3 × 14 = 298, and the
 * margins bring it to 318. A fifth would need 78 more, so changing a width or gap can change the
 * count per row.
 */
const styles = StyleSheet.create({
  mask: { backgroundColor: 'rgba(0, 0, 0, 0.75)' },
  outside: { flex: 1 },
  panel: {
    borderTopLeftRadius: pm(10),
    borderTopRightRadius: pm(10),
    backgroundColor: '#f2f2f2',
  },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', margin: pm(15) },
  title: { fontSize: pm(12), fontWeight: 'bold' },
  // Four items fill a row.
  items: { flexDirection: 'row', flexWrap: 'wrap', columnGap: pm(14), margin: pm(10) },
  item: { width: pm(64), height: pm(64), alignItems: 'center' },
  disc: {
    width: pm(40),
    height: pm(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: pm(20),
    backgroundColor: '#fff',
  },
  name: { marginTop: pm(4), color: '#666', fontSize: pm(9) },
});
