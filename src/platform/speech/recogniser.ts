import { ExpoSpeechRecognitionModule as recogniser } from 'expo-speech-recognition';
import { useEffect, useEffectEvent, useState } from 'react';
import { log, logError } from '@/core/log';
import { toast } from '@/platform/feedback';
import { requestPermission } from '@/platform/runtimePermission';

/** The user said nothing, or left. */
const silences = ['no-speech', 'speech-timeout', 'aborted'];

/** Speech input. After `listen`, `onResult` gets the likeliest transcript of what the user said. */
export function useSpeechRecogniser(onResult: (transcript: string) => void) {
  const [isListening, setIsListening] = useState(false);
  const report = useEffectEvent(onResult);

  useEffect(() => {
    const subscriptions = [
      recogniser.addListener('start', () => setIsListening(true)),
      recogniser.addListener('end', () => setIsListening(false)),
      recogniser.addListener('error', ({ error }) => {
        log('Speech recognition:', error);
        if (!silences.includes(error)) toast("Speech can't be recognised now");
      }),
      recogniser.addListener('result', ({ isFinal, results: [likeliest] }) => {
        if (isFinal && likeliest?.transcript) report(likeliest.transcript);
      }),
    ];
    return () => {
      recogniser.abort();
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);

  return { isListening, listen };
}

async function listen(locale: string) {
  try {
    if (!recogniser.isRecognitionAvailable()) toast('This phone has no speech service', { long: true });
    else if (await requestPermission('microphone')) recogniser.start({ lang: locale });
    else toast("Allow the microphone in the phone's settings to speak", { long: true });
  } catch (error) {
    logError(error, 'Speech recognition');
  }
}
