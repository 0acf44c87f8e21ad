import { afterAll, expect, vi } from 'vitest';

// Tests of screens wait for what appears. On a busy machine that takes longer than the second that is usual.
if (expect.getState().testPath?.endsWith('.tsx')) {
  const { configure, getConfig } = await import('@testing-library/react');
  const { asyncWrapper } = getConfig();
  const { setImmediate } = globalThis; // some tests replace the clocks
  configure({
    asyncUtilTimeout: 10_000,
    // A button hears that it may be pressed a moment after that is drawn. A test could press in between, and nothing would happen.
    async asyncWrapper(wait) {
      const result = await asyncWrapper(wait);
      await new Promise((resolve) => setImmediate(resolve));
      return result;
    },
  });
}

// Text outside of a text component stops the application on a phone. React Native for the browser only complains.
const report = console.error;
console.error = (...words: unknown[]) => {
  if (String(words[0]).startsWith('Unexpected text node')) throw new Error(String(words[0]));
  report(...words);
};

// Files that one process runs after each other have pages of their own, but share its `performance`. A clock that a test
// has replaced would go on in the next file, where React then waits for a time that is long past.
afterAll(() => void vi.restoreAllMocks());

// Tests find a text as it is written: in its own letter case, and in one piece.
vi.mock('@/design-system/writing/sentenceCase', () => ({ sentenceCase: asWritten, inSentenceCase: asWritten }));
vi.mock('@/design-system/writing/keepFiguresWhole', () => ({ keepFiguresWhole: asWritten }));
function asWritten(text: unknown) {
  return text;
}
