import { Emitter } from '@/toolkit/emitter';

export const EVENT_TO_WEBVIEW = 'EVENT_TO_WEBVIEW';
export const EVENT_PUSH_MESSAGE = 'EVENT_PUSH_MESSAGE';

export interface PushMessage {
  extras: { type: string; vuq_href?: string };
}

/**
 * What each notice carries. Notices with records of their own are declared where those records are:
 *
 *     declare module '@/toolkit/events' {
 *       interface GlobalEvents {
 *         'useSystemShare.confirm': [item: ShareItem];
 *       }
 *     }
 */
export interface GlobalEvents {
  [EVENT_TO_WEBVIEW]: [message: { type: string; data?: unknown }];
  [EVENT_PUSH_MESSAGE]: [message: PushMessage];
  'useTabbar.enable': [visible: boolean];
  'useBrisco.enable': [visible: boolean];
  'useCustomShowModal.confirm': [];
  'useCustomShowModal.cancel': [];
  'usePreviewImage.show': [urls: string[], current: string];
  'useSystemShare.cancel': [];
  EVENT_SET_TABBAR_BADGE: [badge: { index: number; text: string }];
}

/** The one channel between parts of the app that hold no reference to each other. */
export const globalEvents = new Emitter<GlobalEvents>();
