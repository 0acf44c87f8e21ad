import { KovRNSecureStorage } from '@/core/shell';
import { sendReport } from '@/core/shell/report';
import { deviceTexts } from './device';
import { oneAtATime, type TextStore } from './text-store';

/** Stores texts on the phone. Use a secure one for tokens, card data and everything that gives access to an account. */
export class KovAsyncStorage {
  private readonly texts: TextStore;

  constructor(
    private readonly mainKey?: string | null,
    options?: { secure?: boolean } | null,
  ) {
    this.texts = options?.secure ? KovRNSecureStorage : deviceTexts;
  }

  private readonly entry = (key: string) => (this.mainKey ? `${this.mainKey}:${key}` : key);

  /** Null also if the phone fails to read. No screen should fail because of a stored choice. */
  readonly get = (key: string): Promise<string | null> => {
    const entry = this.entry(key);
    return oneAtATime(entry, () => this.texts.get(entry)).catch(() => null);
  };

  /** Anything but a text is stored as JSON. */
  readonly put = async (key: string, value: unknown): Promise<true> => {
    const entry = this.entry(key);
    const text = typeof value === 'string' ? value : JSON.stringify(value ?? null);
    await oneAtATime(entry, () => this.texts.put(entry, text));
    return true;
  };

  readonly remove = (key: string): Promise<void> => {
    const entry = this.entry(key);
    return oneAtATime(entry, () => this.texts.remove(entry));
  };

  readonly sendToAnalytics = (event: string, message: string): void =>
    sendReport('sendPiwikEvent', 'KovAsyncStorage', event, message, undefined);
}
