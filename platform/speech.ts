import { EventEmitter } from 'expo';
import { getAvailableVoicesAsync, speak, type SpeechOptions, type Voice } from 'expo-speech';

export { stop as stopSpeaking } from 'expo-speech';

type SpeechEvents = Record<'tts-start' | 'tts-finish' | 'tts-cancel', (speech: { id: number }) => void>;
export const speechEvents = new EventEmitter<SpeechEvents>();

let speeches = 0;

const READY_LIMIT_MS = 5000;

/** The engine lists its voices once it is ready. A phone without one never answers, hence the time limit. */
export function speechVoices(): Promise<Voice[]> {
  return new Promise((resolve, reject) => {
    const noEngine = Object.assign(new Error('没有可用的语音引擎'), { code: 'no_engine' });
    const limit = setTimeout(() => reject(noEngine), READY_LIMIT_MS);
    getAvailableVoicesAsync()
      .finally(() => clearTimeout(limit))
      .then(resolve, reject);
  });
}

/** Waits for the engine, not for the end of the speech. Gives the number that its events bear. */
export async function startSpeaking(text: string, options?: SpeechOptions): Promise<number> {
  await speechVoices();
  const id = ++speeches;
  speak(text, {
    ...options,
    onStart: () => speechEvents.emit('tts-start', { id }),
    onDone: () => speechEvents.emit('tts-finish', { id }),
    onStopped: () => speechEvents.emit('tts-cancel', { id }),
  });
  return id;
}
