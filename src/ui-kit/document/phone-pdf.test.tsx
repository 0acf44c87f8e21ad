import { render } from '@testing-library/react';
import { useEffect } from 'react';
import { expect, test, vi } from 'vitest';
import { PdfView } from './PdfView.tsx';

const files = vi.hoisted(() => new Map<string, string>());

vi.mock('react-native-blob-util', () => ({
  default: { fs: { dirs: { CacheDir: '/cache' }, unlink: async (path: string) => files.delete(path) } },
}));
vi.mock('react-native-pdf', () => ({
  default({ source }: { source: { uri: string; cacheFileName: string } }) {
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
