/*
 * Shows loading boxes, toasts, modals and a share sheet from any code, without a reference to a
 * component. `ModalManager` builds an element and emits it as a global event; the mounted
 * `ModalSlideHost` keeps the slides in its state, lowest first, and draws them in that order.
 * Hiding is an event too, by id when a timeout ends and by type when it is asked for by name. The
 * events are not stored, so the host must be mounted before the first slide is shown.
 */
import { Fragment, useState, type ReactElement, type ReactNode } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useGlobalEvent } from '@/api/overlays/use-global-event';
import { useTapPause } from '@/platform/tap-pause';
import { globalEvents } from '@/toolkit/events';
import { Icon } from '@/toolkit/views/icon';
import { Picture } from '@/toolkit/views/picture';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

type SlideType = 'loading' | 'toast' | 'modal' | 'share';

interface ModalSlide {
  id: number;
  modal: { el: ReactElement; type: SlideType; timeout: number };
}

/**
 * Names either one slide by its id or a type. For a type only the latest slide is meant, unless
 * `all` is set.
 */
type HideFilter = { id: number } | { type: SlideType; all?: boolean };

/**
 * Merged into the shared event map, so that the compiler checks the payloads wherever these events
 * are emitted or heard.
 */
declare module '@/toolkit/events' {
  interface GlobalEvents {
    /**
     * Both names contain a digit, a zero in this one and a one in the next. Spelt with letters
     * they would be other events.
     */
    EVENT_SH0W_MODAL: [slide: ModalSlide];
    EVENT_H1DE_MODAL: [filter: HideFilter];
  }
}

/**
 * Only counts up, so a timer that ends late cannot hit a newer slide, and the id can serve as a
 * React key.
 */
let lastId = 0;

/** Without a timeout the slide stays until it is hidden. */
function show(type: SlideType, el: ReactElement, timeout = 0) {
  const id = ++lastId;
  globalEvents.emit('EVENT_SH0W_MODAL', { id, modal: { el, type, timeout } });
  // The timer is not cancelled when the slide is hidden earlier: it then looks for an id that is
  // gone and removes nothing. A timeout of 0 sets no timer.
  if (timeout) setTimeout(() => hide({ id }), timeout);
}

const hide = (filter: HideFilter) => void globalEvents.emit('EVENT_H1DE_MODAL', filter);

const isShare = ({ modal }: ModalSlide) => modal.type === 'share';

/** There is one share sheet at most, and it lies over everything else. */
const withSlide = (slides: ModalSlide[], slide: ModalSlide) => [
  ...slides.filter((other) => !isShare(other)),
  slide,
  ...(isShare(slide) ? [] : slides.filter(isShare)),
];

function withoutSlides(slides: ModalSlide[], filter: HideFilter) {
  if ('id' in filter) return slides.filter(({ id }) => id !== filter.id);
  const matches = ({ modal }: ModalSlide) => modal.type === filter.type;
  // The search runs from the top. With toasts A and B and a loading box C, hiding a toast removes
  // B alone. When nothing matches, `latest` is undefined, which equals no slide, and all of them
  // stay.
  const latest = slides.findLast(matches);
  return slides.filter((slide) => (filter.all ? !matches(slide) : slide !== latest));
}

function useModals() {
  const [slides, setSlides] = useState<ModalSlide[]>([]);
  // The updater form is needed because several events may come before the next render: each must
  // build on the list left by the one before.
  useGlobalEvent('EVENT_SH0W_MODAL', (slide) => setSlides((shown) => withSlide(shown, slide)));
  useGlobalEvent('EVENT_H1DE_MODAL', (filter) => setSlides((shown) => withoutSlides(shown, filter)));
  return slides;
}

/** Draws what `ModalManager` shows; it stands once, over all screens. */
export function ModalSlideHost() {
  // Keyed by id, so a slide stays mounted when one beneath it goes or the order changes.
  return useModals().map(({ id, modal }) => <Fragment key={id}>{modal.el}</Fragment>);
}

interface Notice {
  title?: string;
  mask?: boolean;
}

interface Question {
  title?: string;
  content?: string;
  confirmText?: string;
  confirmColor?: string;
  cancelText?: string;
  cancelColor?: string;
  onConfirm?: () => void;
  onCancel?: () => void;
}

interface ShareChoice {
  /** Address of a picture. */
  icon: string;
  name: string;
}

interface ShareChoices {
  items?: ShareChoice[];
  title?: string;
  content?: string;
  onSelect?: (choice: { index: number; item: ShareChoice }) => void;
}

/** The overlays that web pages ask for by their mini-program names. */
export const ModalManager = {
  showLoading: (options: Notice) => show('loading', <Loading {...options} />),
  // Each `showLoading` adds a box of its own, and one call clears them all, however many were
  // opened.
  hideLoading: () => hide({ type: 'loading', all: true }),
  // The duration is taken out here because it belongs to the timer and not to the view. It is in
  // milliseconds; 0 keeps the toast until it is hidden.
  showToast: ({ duration = 1000, ...options }: Notice & { icon?: string; duration?: number }) =>
    show('toast', <Toast {...options} />, duration),
  // Takes the latest toast only; earlier ones wait for their own timers.
  hideToast: () => hide({ type: 'toast' }),
  showModal: (options: Question) => show('modal', <Modal {...options} />),
  hideModal: () => hide({ type: 'modal', all: true }),
  showShare: (options: ShareChoices) => show('share', <Share {...options} />),
  hideShare: () => hide({ type: 'share', all: true }),
};

interface MaskProps {
  /**
   * Only darkens the layer. Whether a tap closes the slide is decided by `onClick`.
   */
  mask?: boolean;
  /** Hears every tap that no button takes. */
  onClick?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * The layer is pressable even without `onClick`, so taps do not fall through to the screen
 * beneath. Buttons among the children take their own taps first. It is not accessible as a whole
 * because it would then be one element to a screen reader and hide the buttons inside.
 */
function Mask({ mask, onClick, style, children }: MaskProps) {
  return (
    <Pressable accessible={false} onPress={onClick} style={[styles.layer, mask && styles.mask, style]}>
      {children}
    </Pressable>
  );
}

/**
 * With a mask the box blocks the screen until code hides it; without one a tap anywhere closes all
 * loading boxes.
 */
function Loading({ title, mask }: Notice) {
  return (
    <Mask mask={mask} onClick={mask ? undefined : ModalManager.hideLoading}>
      <Box mark={<ActivityIndicator color="#fff" />} title={title} />
    </Mask>
  );
}

/**
 * Looked up by the icon name that the caller sends. An unknown name gives no mark, and the toast
 * shows its title alone.
 */
const marks: Partial<Record<string, ReactElement>> = {
  success: <Icon name="check" size={30} color="#fff" />,
  error: <Icon name="close" size={30} color="#fff" />,
  loading: <ActivityIndicator color="#fff" />,
};

function Toast({ title, mask, icon = 'success' }: Notice & { icon?: string }) {
  return (
    <Mask mask={mask} onClick={mask ? undefined : ModalManager.hideToast}>
      <Box mark={marks[icon]} title={title} />
    </Mask>
  );
}

function Box({ mark, title }: { mark?: ReactElement; title?: string }) {
  return (
    <View style={styles.box}>
      {mark}
      <Txt style={styles.boxTitle}>{title}</Txt>
    </View>
  );
}

function Modal({ title, content, ...options }: Question) {
  useTapPause();
  const {
    confirmText = '确定',
    confirmColor = '#576B95',
    cancelText = '取消',
    cancelColor = '#000000',
  } = options;
  // Called while rendering, it returns the handler for the tap. The modal is closed before the
  // callback runs because `hideModal` removes every modal: in the other order, one that the
  // callback opens would vanish at once.
  const answer = (callback?: () => void) => () => {
    ModalManager.hideModal();
    callback?.();
  };
  // No `onClick` is given, so a tap beside the modal does nothing and one of its buttons has to be
  // pressed.
  return (
    <Mask mask>
      <View style={styles.modal}>
        <View style={styles.texts}>
          <Txt style={styles.modalTitle}>{title}</Txt>
          <Txt style={styles.modalContent}>{content}</Txt>
        </View>
        <View style={styles.buttons}>
          <Press style={styles.button} onClick={answer(options.onCancel)}>
            <Txt style={[styles.label, { color: cancelColor }]}>{cancelText}</Txt>
          </Press>
          <Press style={[styles.button, styles.confirm]} onClick={answer(options.onConfirm)}>
            <Txt style={[styles.label, { color: confirmColor }]}>{confirmText}</Txt>
          </Press>
        </View>
      </View>
    </Mask>
  );
}

/**
 * Choosing an item only reports it, with its position in `items`; the sheet stays open until the
 * layer is tapped or `hideShare` is called. The position is also the key, so two items may share a
 * name.
 */
function Share({ items = [], title = '分享到', content, onSelect }: ShareChoices) {
  useTapPause();
  return (
    <Mask mask style={styles.atBottom} onClick={ModalManager.hideShare}>
      <View style={styles.sheet}>
        <Txt style={styles.sheetTitle}>{title}</Txt>
        {content ? <Txt style={styles.sheetContent}>{content}</Txt> : null}
        <View style={styles.choices}>
          {items.map((item, index) => (
            <Press key={index} style={styles.choice} onClick={() => onSelect?.({ index, item })}>
              <Picture source={item.icon} style={styles.choiceIcon} />
              <Txt style={styles.choiceName}>{item.name}</Txt>
            </Press>
          ))}
        </View>
      </View>
    </Mask>
  );
}

const rule = '#ddd';

/**
 * `layer` centres its content. `Mask` puts the style it is given last, which is how `atBottom`
 * overrides the vertical centring for the share sheet.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  mask: { backgroundColor: 'rgba(0,0,0,0.7)' },
  box: {
    width: 150,
    height: 150,
    padding: 10,
    gap: 10,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: 'rgba(0,0,0,0.7)',
  },
  boxTitle: { color: '#fff', textAlign: 'center' },
  // Grows with a long text.
  modal: { width: 280, minHeight: 150, borderRadius: 5, backgroundColor: '#fff' },
  texts: { flexGrow: 1, padding: 10, gap: 5, alignItems: 'center', justifyContent: 'center' },
  modalTitle: { fontSize: 22, fontWeight: 'bold', textAlign: 'center' },
  modalContent: { color: '#aaa', fontSize: 18, textAlign: 'center' },
  buttons: { flexDirection: 'row', borderTopWidth: 1, borderColor: rule },
  button: { flex: 1, padding: 10, alignItems: 'center' },
  confirm: { borderLeftWidth: 1, borderColor: rule },
  label: { fontSize: 18 },
  atBottom: { justifyContent: 'flex-end' },
  sheet: { width: '100%', minHeight: 200, justifyContent: 'space-between', backgroundColor: '#fff' },
  sheetTitle: { padding: 15, borderBottomWidth: 1, borderColor: rule, fontSize: 18, textAlign: 'center' },
  sheetContent: { padding: 10, textAlign: 'center' },
  choices: { height: 120, flexDirection: 'row', paddingHorizontal: 20, paddingBottom: 20 },
  choice: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 5 },
  choiceIcon: { width: 50, height: 50 },
  choiceName: { fontSize: 16, textAlign: 'center' },
});
