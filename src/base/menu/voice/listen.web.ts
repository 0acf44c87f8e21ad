/**
 * Turns the browser's speech recognition into one promise for one sentence, which can be stopped
 * through a signal. The types cover only the parts used here.
 */
interface Recognition {
  lang: string;
  onresult(event: { results: { transcript: string }[][] }): void;
  onerror(event: { error: string }): void;
  onend(): void;
  start(): void;
  abort(): void;
}
type Browser = { webkitSpeechRecognition?: new () => Recognition; SpeechRecognition?: new () => Recognition };

/**
 * The prefixed constructor wins if a browser has both; with neither, listen is undefined.
 */
const { SpeechRecognition, webkitSpeechRecognition: Recogniser = SpeechRecognition } = globalThis as Browser;

/** Writes down what the customer says, in browsers that can. Silence gives "". */
export const listen =
  Recogniser &&
  ((signal: AbortSignal) =>
    new Promise<string>((resolve, reject) => {
      const recognition = new Recogniser();
      recognition.lang = 'pt-BR';
      recognition.onresult = ({ results }) => resolve(results[0][0].transcript);
      recognition.onerror = ({ error }) => reject(new Error(error));
      // The end also follows a result or an error, but a promise settles only once, so this counts
      // only if neither came first.
      recognition.onend = () => resolve('');
      signal.addEventListener('abort', () => recognition.abort());
      recognition.start();
    }));
