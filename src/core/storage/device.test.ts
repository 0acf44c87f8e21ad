/*
 * Writes texts of changing length through `deviceTexts` into a fake storage, and checks both what
 * is read back and which entries remain.
 */
import { expect, test, vi } from 'vitest';
import { deviceTexts } from './device.ts';

/**
 * `vi.mock` is moved above the imports, so the map that its factory uses must be hoisted too.
 */
const { entries } = vi.hoisted(() => ({ entries: new Map<string, string>() }));

/** Like Android's storage, it accepts entries that it can't read again. */
vi.mock('@react-native-async-storage/async-storage', () => {
  const getItem = async (key: string) => {
    const text = entries.get(key) ?? null;
    // The limit is in bytes, not characters: an "é" counts twice.
    if (text && new Blob([text]).size > 2_000_000) throw new Error('Row too big to fit into CursorWindow');
    return text;
  };
  const setMany = async (texts: object) => Object.entries(texts).forEach(([key, text]) => void entries.set(key, text));
  return {
    createAsyncStorage: () => ({
      getItem,
      getMany: async (keys: string[]) =>
        Object.fromEntries(await Promise.all(keys.map(async (key) => [key, await getItem(key)]))),
      setItem: async (key: string, text: string) => setMany({ [key]: text }),
      setMany,
      removeMany: async (keys: string[]) => keys.forEach((key) => void entries.delete(key)),
    }),
  };
});

test('a phone can read long texts again, and keeps nothing of them after the next change', async () => {
  // The emoji lies across the border of two parts.
  const long = `${'é'.repeat(499_999)}🙂${'x'.repeat(2_500_000)}`;
  for (const text of [long, `${long}y`, 'short', long]) {
    await deviceTexts.put('accounts', text);
    expect((await deviceTexts.get('accounts')) === text).toBe(true);
    // The long text has 3,000,001 characters. Its first part ends at 499,999 to spare the emoji,
    // five full parts follow, and the last has 2 characters: seven parts and the entry that names
    // them.
    expect(entries.size).toBe(text === 'short' ? 1 : 8);
    expect([...entries.values()].some((part) => /[\ud800-\udbff]$/.test(part))).toBe(false);
  }
  await deviceTexts.remove('accounts');
  expect([await deviceTexts.get('accounts'), entries.size]).toEqual([null, 0]);
});
