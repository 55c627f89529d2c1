import {
  CommonActions,
  StackActions,
  type NavigationProp,
  type ParamListBase,
} from '@react-navigation/native';

import { getNextScanId } from '@/api/scan-ids';
import { showToast } from '@/api/ui-operations';
import { tabbarPaths } from '@/config/base';
import { buildParamsString, getUrlParams } from '@/network/urls';
import { pauseTaps } from '@/platform/tap-pause';
import { globalEvents } from '@/toolkit/events';
import { showActionSheetWithOptions } from '@/toolkit/views/action-sheet';

export type Navigation = NavigationProp<ParamListBase>;
export interface HrefOptions {
  /** Takes the place of the current page; a tab is opened all the same. */
  redirectTo?: boolean;
}

type Opener = Pick<Navigation, 'dispatch' | 'isFocused' | 'getState'>;

/**
 * A page may lie on the stack twice. But a page that was left already asks only because it was tapped twice: then
 * `navigate` stays on the page that the first tap opened.
 */
const open = (navigation: Opener, name: string, params: object) =>
  navigation.dispatch(
    navigation.isFocused() ? StackActions.push(name, params) : CommonActions.navigate(name, params),
  );

/** Whoever has come from the page that is asked for goes back to it: the way back would lead through it twice. */
function takeOver(navigation: Opener, name: string, params: object) {
  const { routes, index } = navigation.getState();
  const below = routes[index - 1];
  const isBelow = below?.name === name && buildParamsString(below.params) === buildParamsString(params);
  navigation.dispatch(isBelow ? StackActions.pop() : StackActions.replace(name, params));
}

export function goToPage(navigation: Opener, name: string, params: object, options?: HrefOptions | null) {
  if (tabbarPaths.includes(name)) {
    navigation.dispatch(StackActions.popTo('Root', { screen: name, params }));
    // Not where the tab bar opens it: its next tap is meant.
    pauseTaps();
  } else if (options?.redirectTo && navigation.isFocused()) takeOver(navigation, name, params);
  else open(navigation, name, params);
}

/** To be called when a link names a page that the app does not have. */
export const tellNotOpen = () => void showToast({ title: '暂未开放' });

export const goToHrefFactory = (navigation: Opener) => (href: string, options?: HrefOptions) => {
  console.log('跳转到链接', href, options);
  const [name = '', query] = href.split('?');
  if (name) goToPage(navigation, name, query ? getUrlParams(query) : {}, options);
};

/** Goes back from this page only: a second tap would leave the one below as well. */
export const navigateBackFactory = (navigation: Navigation) => () => {
  if (navigation.isFocused() && navigation.canGoBack()) navigation.goBack();
};

/** `tapIndex` is the chosen item; leaving the sheet counts as the item "取消". */
export const showActionSheet = ({ itemList, alertText }: { itemList: string[]; alertText?: string }) =>
  new Promise<{ errMsg: string; tapIndex: number }>((resolve) => {
    const cancel = itemList.indexOf('取消');
    showActionSheetWithOptions(
      {
        options: itemList,
        cancelButtonIndex: cancel < 0 ? undefined : cancel,
        title: alertText || undefined,
      },
      (tapIndex) => resolve({ errMsg: 'showActionSheet:ok', tapIndex }),
    );
  });

interface BarcodeScanRecord {
  type: string;
  data: string;
  scanId: number;
}
export interface ScanResult {
  errMsg: string;
  result?: string;
  scanType?: string;
}

/** Opens the scanner and answers with what it reads, or with a failure when the member comes back without a code. */
export const scanCodeFactory = (navigation: Navigation) => () =>
  new Promise<ScanResult>((resolve) => {
    const scanId = getNextScanId();
    const settle = (result: ScanResult) => {
      globalEvents.removeListener('zovur:plugin-barcode:scanned', onScanned);
      stopFocus();
      resolve(result);
    };
    const onScanned = (scan: BarcodeScanRecord) => {
      if (scan.scanId === scanId) settle({ errMsg: 'scanCode:ok', result: scan.data, scanType: scan.type });
    };
    const stopFocus = navigation.addListener('focus', () => settle({ errMsg: 'scanCode:fail cancel' }));
    globalEvents.on('zovur:plugin-barcode:scanned', onScanned);
    open(navigation, 'plugin-barcode', { scanId });
  });
