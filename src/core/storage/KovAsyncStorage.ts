import { KovRNSecureStorage } from '@/core/shell';
import { send } from '@/core/shell/report';
import { deviceTexts } from './device';
import { inOrder, type TextStore } from './text-store';

/** Texts on the phone. Tokens, card data and whatever opens an account go into a secure one. */
export class KovAsyncStorage {
  private readonly texts: TextStore;

  constructor(
    private readonly mainKey?: string | null,
    options?: { secure?: boolean } | null,
  ) {
    this.texts = options?.secure ? KovRNSecureStorage : deviceTexts;
  }

  private readonly entry = (key: string) => (this.mainKey ? `${this.mainKey}:${key}` : key);

  readonly get = (key: string): Promise<string | null> => {
    const entry = this.entry(key);
    return inOrder(entry, () => this.texts.get(entry));
  };

  /** A value that is no text is stored as its JSON text. */
  readonly put = async (key: string, value: unknown): Promise<true> => {
    const entry = this.entry(key);
    const text = typeof value === 'string' ? value : JSON.stringify(value ?? null);
    await inOrder(entry, () => this.texts.put(entry, text));
    return true;
  };

  readonly remove = (key: string): Promise<void> => {
    const entry = this.entry(key);
    return inOrder(entry, () => this.texts.remove(entry));
  };

  /** Reports a storage failure. */
  readonly sendToAnalytics = (event: string, message: string): void =>
    send('sendPiwikEvent', 'KovAsyncStorage', event, message, undefined);
}
