/*
 * Checks which permissions `askAndroid` asks for at a given Android level and how it sums up
 * several answers. Fixed answers take the place of the system's dialogs.
 */
import { PermissionsAndroid, type Permission, type PermissionStatus } from 'react-native';
import { askAndroid } from '@/platform/permissions';

let mockLevel = 0;
jest.mock('@/platform/device-info', () => ({
  // A getter, so that each case's level is read at the time of the call.
  get androidApiLevel() {
    return mockLevel;
  },
}));

const read = 'android.permission.READ_EXTERNAL_STORAGE';
const write = 'android.permission.WRITE_EXTERNAL_STORAGE';
const camera = 'android.permission.CAMERA';
const sound = 'android.permission.RECORD_AUDIO';
const notifications = 'android.permission.POST_NOTIFICATIONS';

const systemAnswers: Record<string, PermissionStatus> = { [camera]: 'granted', [sound]: 'never_ask_again' };
/**
 * Storage is denied whenever it is asked for, so "granted" at level 33 shows that it was left out.
 */
const systemAnswer = (name: Permission) => systemAnswers[name] ?? 'denied';

beforeEach(() => {
  jest.spyOn(PermissionsAndroid, 'request').mockImplementation(async (name) => systemAnswer(name));
  jest
    .spyOn(PermissionsAndroid, 'requestMultiple')
    .mockImplementation(
      async (names) =>
        Object.fromEntries(names.map((name) => [name, systemAnswer(name)])) as Record<
          Permission,
          PermissionStatus
        >,
    );
});

// At 33 camera and notifications are both asked for, and one denial decides; at 32 the camera is
// asked for alone.
test.each([
  [32, write, 'denied'],
  [33, write, 'granted'],
  [33, [read, write], 'granted'],
  [33, [camera, read], 'granted'],
  [33, [camera, notifications], 'denied'],
  [32, [camera, notifications], 'granted'],
  [33, [camera, sound], 'never_ask_again'],
])('Android level %i, %s: %s', async (level, permission, answer) => {
  mockLevel = level;
  await expect(askAndroid(permission)).resolves.toBe(answer);
});
