import type { ReactNode } from 'react';
import type { Image, StyleProp, Text, TextStyle, TouchableOpacity, View, ViewStyle } from 'react-native';

import type { WxResult } from '@/records/reply';
import { globalEvents } from '@/toolkit/events';

type Boxes = 'root' | 'container' | 'buttonContainer' | 'buttonCancel' | 'buttonConfirm';
type Texts = 'title' | 'content' | 'contentNoTitle' | 'cancelText' | 'confirmText';
export type ModalStyles = Record<Boxes, StyleProp<ViewStyle>> & Record<Texts, StyleProp<TextStyle>>;

/** Draws what stands inside the mask of the app's own dialog. */
type ModalRender = (tools: {
  showModalOption: ShowModalOptions;
  styles: ModalStyles;
  View: typeof View;
  Text: typeof Text;
  Image: typeof Image;
  TouchableOpacity: typeof TouchableOpacity;
  handleConfirm: () => void;
  handleCancel: () => void;
}) => ReactNode;

export interface ShowModalOptions {
  title?: string;
  content?: string;
  showCancel?: boolean;
  cancelText?: string;
  confirmText?: string;
  /** "wechat" is a dialog with looks of its own, anything else an alert. */
  styleType?: string;
  /** These three are for the app's own dialog. */
  styleTheme?: string;
  styleThemeStyles?: Partial<ModalStyles>;
  render?: ModalRender;
}

export interface ShareItem {
  type: string;
  name: string;
  /** "custom" leaves the action to whoever opened the sheet. */
  handler?: string;
}

export interface ShareSheetOptions {
  message?: string;
  url?: string;
  image?: string;
  description?: string;
  list?: ShareItem[];
}

declare module '@/toolkit/events' {
  interface GlobalEvents {
    'useCustomShowModal.show': [visible: boolean, options?: ShowModalOptions];
    'useSystemShare.show': [visible: boolean, options?: ShareSheetOptions];
    'useSystemShare.confirm': [item: ShareItem];
  }
}

/** Both are false when the dialog went away before a button was tapped. */
export interface DialogAnswer extends WxResult {
  confirm: boolean;
  cancel: boolean;
}

/**
 * One request at a time waits for a dialog's answer events. The next request, also one that only hides the dialog,
 * ends the waiting of the one before.
 */
function dialog<Answer extends DialogAnswer>(name: 'useCustomShowModal' | 'useSystemShare', errMsg: string) {
  let leave = () => {};
  return (show: () => boolean) => {
    leave();
    return new Promise<Answer>((resolve) => {
      const settle = (answer: object) => {
        globalEvents.removeListener(`${name}.confirm`, confirm);
        globalEvents.removeListener(`${name}.cancel`, cancel);
        resolve({ errMsg, confirm: false, cancel: false, ...answer } as Answer);
      };
      const confirm = (item?: ShareItem) => settle({ confirm: true, ...(item && { item }) });
      const cancel = () => settle({ cancel: true });
      leave = () => settle({});
      globalEvents.on(`${name}.confirm`, confirm);
      globalEvents.on(`${name}.cancel`, cancel);
      if (!show()) leave();
    });
  };
}

const askModal = dialog('useCustomShowModal', 'showModal:ok');
const askShare = dialog<DialogAnswer & { item?: ShareItem }>('useSystemShare', 'showSystemShare:ok');

// A dialog is on the screen when it was to be shown and a host heard of it.

export const showCustomShowModal = (visible: boolean, options?: ShowModalOptions) =>
  askModal(() => globalEvents.emit('useCustomShowModal.show', visible, options) && visible);

export const openSystemShare = (visible: boolean, options?: ShareSheetOptions) =>
  askShare(() => globalEvents.emit('useSystemShare.show', visible, options) && visible);

export function previewImage({ urls = [], current = '' }: { urls?: string[]; current?: string }) {
  globalEvents.emit('usePreviewImage.show', urls, current);
  return { errMsg: 'previewImage:ok' };
}
