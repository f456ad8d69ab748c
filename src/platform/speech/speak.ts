import * as Speech from 'expo-speech';
import { logError } from '@/core/log';

/** Reads a text aloud in the device's default voice, after whatever is being spoken. */
export function speak(text: string) {
  if (!text) return;
  try {
    // Android rejects a longer text altogether.
    Speech.speak(text.slice(0, Speech.maxSpeechInputLength));
  } catch (error) {
    logError(error, 'speak');
  }
}
