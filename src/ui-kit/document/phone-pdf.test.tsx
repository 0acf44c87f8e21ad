/*
 * Checks what PdfView does with its file on a phone, with the native modules replaced by fakes.
 * The fake PDF component puts an entry into `files` once it is mounted and the fake `unlink` takes
 * it out, so the map stands for the cache folder and both tests read it.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { useEffect } from 'react';
import { Platform } from 'react-native';
import { expect, test, vi } from 'vitest';
import { AccessibilityUtil } from '@/core/device';
import { PdfView } from './PdfView.tsx';

/**
 * Vitest moves the `vi.mock` calls above the imports, so whatever their factories use has to be
 * hoisted too.
 */
const files = vi.hoisted(() => new Map<string, string>());
const view = vi.hoisted(() => vi.fn(async (_path: string, _mimetype: string) => true));

vi.mock('react-native-blob-util', () => ({
  default: {
    android: { actionViewIntent: view },
    fs: { dirs: { CacheDir: '/cache' }, unlink: async (path: string) => files.delete(path) },
  },
}));
vi.mock('react-native-pdf', () => ({
  default({ source }: { source: { uri: string; cacheFileName: string } }) {
    // The content is kept as the value, so a test can tell which of two files is left.
    useEffect(() => void files.set(`/cache/${source.cacheFileName}`, source.uri), [source]);
    return null;
  },
}));

test('a phone deletes the file of a closed PDF, but not that of another one on a screen below', () => {
  const below = render(<PdfView base64="AAEC" onError={() => {}} />);
  const above = render(<PdfView base64="AwQF" onError={() => {}} />);
  above.unmount();
  expect([...files.values()]).toEqual(['data:application/pdf;base64,AAEC']);
  below.unmount();
  expect(files.size).toBe(0);
});

test('with a screen reader, Android opens the file in an application that can read it', () => {
  vi.spyOn(AccessibilityUtil, 'isScreenReaderEnabled').mockReturnValue(true);
  Platform.OS = 'android';
  render(<PdfView base64="AAEC" onError={() => {}} />);
  fireEvent.click(screen.getByText('Ler em outro aplicativo'));
  // Put back before the assertions, so that a failing one can't leave the platform changed.
  Platform.OS = 'web';
  const [[path, mimetype]] = view.mock.calls;
  expect([files.has(path), mimetype]).toEqual([true, 'application/pdf']);
});
