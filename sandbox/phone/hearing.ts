/*
 * Wraps the browser's event-based speech recognition so that each `listen` gives one promise: the
 * first transcript, an empty string if it ends without one, or a rejection.
 */
import type { NativeModules } from '@/core/shell';

interface Recognition {
  lang: string;
  onresult(event: { results: { transcript: string }[][] }): void;
  onerror(event: { error: string }): void;
  onend(): void;
  start(): void;
  abort(): void;
}
type Browser = { webkitSpeechRecognition?: new () => Recognition; SpeechRecognition?: new () => Recognition };

type Hearing = Pick<NativeModules['KovRNVoiceAssistant'], 'listen' | 'stopListening'>;

/** Uses the browser's speech recognition. Without it, these functions are missing, as in an older native app. */
export function createHearing(): Hearing {
  // A default only fills in for undefined, so the prefixed constructor wins where both exist.
  const { SpeechRecognition, webkitSpeechRecognition: Recogniser = SpeechRecognition } = globalThis as Browser;
  if (!Recogniser) return {} as Hearing;
  let recognition: Recognition | undefined;
  return {
    listen: () =>
      new Promise((resolve, reject) => {
        recognition = new Recogniser();
        recognition.lang = 'pt-BR';
        recognition.onresult = ({ results }) => resolve(results[0][0].transcript);
        recognition.onerror = ({ error }) => reject(new Error(error));
        // The end also follows a result or an error. The promise is settled by then, so this
        // changes nothing.
        recognition.onend = () => resolve('');
        recognition.start();
      }),
    stopListening: () => recognition?.abort(),
  };
}
