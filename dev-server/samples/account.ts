/*
 * Builds the sample rows for a member's signed-in devices, the feedback topics and the requests to
 * close an account. Three helpers shape a device by platform, and their results are numbered and
 * dated once, when the module loads. accountTables then puts them into new tables at each call, so
 * the launch times do not move on between calls.
 */
import { createTable, timeText } from '@/dev-server/record-store';
import { siteuserId } from '@/dev-server/samples/people';
import type { ClosingRequest, FeedbackTopic, LoginDevice } from '@/records/account';

export interface StoredDevice extends Omit<LoginDevice, 'id' | 'uuid'> {
  siteuser_id: number | null;
  /** Empty for a sample, which nobody holds. */
  installation_id: string;
}

type Model = Omit<LoginDevice, 'id' | 'uuid' | 'last_launch'>;

/**
 * Without a device name system_info is null, not an object with an empty name, so a reader must
 * allow for both.
 */
const phone = (mobile_model: string, deviceName?: string): Model => ({
  mobile_platform: 'zovur',
  mobile_model,
  system_info: deviceName ? { deviceName } : null,
});
const miniProgram = (model: string, brand?: string): Model => ({
  mobile_platform: 'vuqapp',
  system_info: { model, brand },
});
const browser = (user_agent?: string): Model => ({
  mobile_platform: 'web',
  system_info: user_agent ? { user_agent } : null,
});

/** Where 林晓 is signed in besides the device that asks, the last used first. */
const models: Model[] = [
  miniProgram('iPhone 15 Pro<iPhone16,1>', 'iPhone'),
  browser(
    'Mozilla/5.0 (Windows NT 10.0; Win64; x64) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/126.0.0.0 Safari/537.36',
  ),
  browser(),
  phone('Mate 60', '林晓的手机'),
  phone('Xiaomi 14'),
  miniProgram('<unknown>'),
  ...Array.from({ length: 14 }, (_, index) => phone('MatePad 11', `展厅平板 ${index + 1}`)),
];

const DAY = 24 * 3_600_000;

/**
 * Position sets the age: index 0 was last used 0.3 days ago, about seven hours, and index 1 was
 * 1.3 days ago. A model put in at the front makes all later ones a day older.
 */
const devices = models.map((model, index): [string, StoredDevice] => [
  String(index),
  {
    ...model,
    siteuser_id: siteuserId('林晓'),
    installation_id: '',
    // The last has not been used since it was signed in.
    last_launch: index < models.length - 1 ? timeText(Date.now() - (index + 0.3) * DAY) : null,
  },
]);

const topics = ['功能建议', '作品审核', '订单与支付', '其他问题'];

export const accountTables = () => ({
  devices: createTable('installation', Object.fromEntries(devices)),
  feedbackTopics: createTable<FeedbackTopic>(
    'feedback_item',
    topics.map((name, index) => ({ name, order: index + 1 })),
  ),
  closingRequests: createTable<ClosingRequest>('logout', []),
});
