/*
 * Looks for the native module `AppWeChat` once, on first import, and falls back to an object of
 * the same shape where there is none. Callers therefore need no null check: without the module,
 * the question whether WeChat is installed gets false, and the other calls reject.
 */
import { requireOptionalNativeModule } from 'expo';

export type WeChatAnswer = { errCode: number; errStr?: string };
export type WebpageShare = {
  title: string;
  description: string;
  thumbImageUrl: string;
  webpageUrl: string;
  /** 0 a chat, 1 the moments, 2 the favourites */
  scene: number;
};
export type MiniProgramShare = WebpageShare & { userName: string; path: string; hdImageUrl: string };
type WeChatPayment = {
  partnerId: string;
  prepayId: string;
  nonceStr: string;
  timeStamp: string;
  package: string;
  sign: string;
};

export type WeChatSdk = {
  registerApp(appId: string, universalLink: string): Promise<void>;
  isWXAppInstalled(): Promise<boolean>;
  sendAuthRequest(scope: string): Promise<WeChatAnswer & { code?: string }>;
  shareWebpage(request: WebpageShare): Promise<WeChatAnswer>;
  shareMiniProgram(request: MiniProgramShare): Promise<WeChatAnswer>;
  openCustomerServiceChat(corpId: string, url: string): Promise<WeChatAnswer>;
  pay(payment: WeChatPayment): Promise<WeChatAnswer & { type?: string }>;
};

/**
 * A function, so that the rejected promise is made per call; one made on load would count as an
 * unhandled rejection.
 */
const unavailable = () => Promise.reject(new Error('微信不可用'));

export const WeChat: WeChatSdk = requireOptionalNativeModule<WeChatSdk>('AppWeChat') ?? {
  registerApp: unavailable,
  // Resolves instead of rejecting, so callers can ask this first without catching anything.
  isWXAppInstalled: () => Promise.resolve(false),
  sendAuthRequest: unavailable,
  shareWebpage: unavailable,
  shareMiniProgram: unavailable,
  openCustomerServiceChat: unavailable,
  pay: unavailable,
};
