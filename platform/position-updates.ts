import { requireOptionalNativeModule, type NativeModule } from 'expo';
import {
  Accuracy,
  startLocationUpdatesAsync,
  stopLocationUpdatesAsync,
  watchPositionAsync,
  type LocationObject,
} from 'expo-location';

export type OnPositions = (positions: LocationObject[]) => void;
export type Updates = { remove(): void };

const EVERY_5_SECONDS = { accuracy: Accuracy.High, timeInterval: 5000 };

/** While the app is in front. */
export const watchPosition = (onPosition: (position: LocationObject) => void): Promise<Updates> =>
  watchPositionAsync(EVERY_5_SECONDS, onPosition);

const TASK = 'background-positions';

type TaskRun = {
  data?: { locations?: LocationObject[] };
  executionInfo: { eventId: string; taskName: string };
};
type TaskManager = Pick<
  InstanceType<typeof NativeModule<{ 'TaskManager.executeTask': (run: TaskRun) => void }>>,
  'addListener'
> & {
  notifyTaskFinishedAsync(taskName: string, run: { eventId: string; result: null }): Promise<void>;
};

/** Hands over what the system finds while the app is in the background. */
const taskManager = requireOptionalNativeModule<TaskManager>('ExpoTaskManager');

let onPositions: OnPositions | undefined;

taskManager?.addListener('TaskManager.executeTask', ({ data, executionInfo: { taskName, eventId } }) => {
  // The system keeps the task beyond the run of the app that asked for it.
  if (onPositions) onPositions(data?.locations ?? []);
  else void stopLocationUpdatesAsync(TASK);
  void taskManager.notifyTaskFinishedAsync(taskName, { eventId, result: null });
});

/** Also while the app is in the background, as far as the member allows it. */
export async function watchInBackground(listener: OnPositions): Promise<Updates> {
  if (!taskManager) throw new Error('后台定位不可用');
  await startLocationUpdatesAsync(TASK, EVERY_5_SECONDS);
  onPositions = listener;
  return {
    remove() {
      onPositions = undefined;
      void stopLocationUpdatesAsync(TASK);
    },
  };
}
