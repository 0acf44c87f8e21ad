import { createAsyncStorage } from '@react-native-async-storage/async-storage';
import type { TextStore } from './text-store';

const storage = createAsyncStorage('kov');

/**
 * Android can store an entry of more than 2 MB, but never read it again. The accounts with their pictures may become longer than
 * that, so long texts are stored in several entries.
 */
const LONGEST = 500_000;

/** What the entry of a long text contains: how many parts there are, and under which name this write has stored them. */
const SPLIT = /^@parts (\d+) (\w+)$/;

function partKeys(key: string, stored: string | null): string[] {
  const [, count = 0, write] = SPLIT.exec(stored ?? '') ?? [];
  return Array.from({ length: Number(count) }, (_, index) => `${key}:${write}:${index}`);
}

function split(text: string): string[] {
  const parts: string[] = [];
  for (let start = 0, end = 0; start < text.length; start = end) {
    end = start + LONGEST;
    if (/[\ud800-\udbff]/.test(text.charAt(end - 1))) end -= 1; // an emoji has two characters, which must stay together
    parts.push(text.slice(start, end));
  }
  return parts;
}

export const deviceTexts: TextStore & { keys(): Promise<string[]> } = {
  keys: () => storage.getAllKeys(),

  async get(key) {
    const stored = await storage.getItem(key);
    const keys = partKeys(key, stored);
    if (keys.length === 0) return stored;
    const parts = await storage.getMany(keys);
    return keys.map((part) => parts[part]).join('');
  },

  async put(key, text) {
    const before = partKeys(key, await storage.getItem(key));
    if (text.length <= LONGEST) await storage.setItem(key, text);
    else {
      const parts = split(text);
      const entry = `@parts ${parts.length} ${Math.random().toString(36).slice(2)}`;
      await storage.setMany(Object.fromEntries(partKeys(key, entry).map((part, index) => [part, parts[index]])));
      // Last, so that the former text remains if the phone is switched off before.
      await storage.setItem(key, entry);
    }
    if (before.length > 0) await storage.removeMany(before);
  },

  async remove(key) {
    await storage.removeMany([key, ...partKeys(key, await storage.getItem(key))]);
  },
};
