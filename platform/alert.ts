import { sharedValue } from '@/platform/shared-value';

export type AlertButton = { text: string; style?: 'default' | 'cancel'; onPress?: () => void };
export type AlertOptions = { cancelable?: boolean; onDismiss?: () => void };
export type OpenAlert = AlertOptions & {
  id: number;
  title: string;
  message?: string;
  buttons: AlertButton[];
};

/** Alerts of the launch come before their host is mounted. */
export const alerts = sharedValue<OpenAlert[]>([]);
let lastId = 0;

/** Phones have alerts of their own, but those take the second tap of whoever taps twice. */
export function showAlert(
  title: string,
  message?: string,
  buttons: AlertButton[] = [{ text: '确定' }],
  options?: AlertOptions,
): void {
  lastId += 1;
  alerts.set([...alerts.get(), { ...options, id: lastId, title, message, buttons }]);
}

/** For tests: the next one begins without those of the last. */
export const closeAlerts = () => alerts.set([]);

/** An alert takes the focus from the page, which gets it back. */
export const isAlertOpen = () => alerts.get().length > 0;
