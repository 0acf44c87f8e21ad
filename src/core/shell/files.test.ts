/*
 * Runs saving and sharing against a map that replaces the phone's storage, then compares the files
 * left with the address given to the share sheet.
 */
import { expect, test, vi } from 'vitest';
import { files } from './files.ts';

/**
 * Vitest moves the mocks above the imports, so what their factories use must be hoisted too.
 */
const { written, open } = vi.hoisted(() => ({ written: new Map<string, string>(), open: vi.fn() }));

vi.mock('react-native-blob-util', () => ({
  default: {
    fs: {
      dirs: { CacheDir: '/cache', DocumentDir: '/documents' },
      mkdir: async () => {},
      unlink: async (folder: string) => {
        for (const path of written.keys()) if (path.startsWith(folder)) written.delete(path);
      },
      writeFile: async (path: string, content: string, encoding: string) => written.set(path, `${encoding}: ${content}`),
    },
  },
}));
vi.mock('react-native-share', () => ({ default: { open } }));

test('a phone shares and saves files even if its shell has no module for them', async () => {
  const receipt = { base64Content: 'AAEC', fileName: 'Pix 50% #1.png', mimetype: 'image/png' };
  await files.save?.(receipt);
  await files.shareFile?.({ ...receipt, fileName: 'before.png' });
  await files.shareFile?.(receipt);
  const [{ url, type }] = open.mock.lastCall ?? [];
  // Unencoded, "#1.png" would become the URL's fragment and be missing from the path.
  const shared = decodeURIComponent(new URL(url).pathname);
  expect(type).toBe('image/png');
  // "before.png" is gone because the second share empties the folder first.
  expect([...written]).toEqual([
    ['/documents/Pix 50% #1.png', 'base64: AAEC'],
    [shared, 'base64: AAEC'],
  ]);
});
