import { afterAll, expect, vi } from 'vitest';

// Tests of screens wait for elements to appear. On a busy machine this can take longer than the default limit of one second.
if (expect.getState().testPath?.endsWith('.tsx')) {
  const { configure, getConfig } = await import('@testing-library/react');
  const { asyncWrapper, getElementError } = getConfig();
  const { setImmediate } = globalThis; // some tests replace the timers
  configure({
    asyncUtilTimeout: 10_000,
    // While waiting for an element, the library searches for it again and again, and each time spends a quarter of the time on
    // describing the page. Only the last error needs that description.
    getElementError(message, container) {
      const { _disableExpensiveErrorDiagnostics: goesOn } = getConfig() as { _disableExpensiveErrorDiagnostics?: boolean };
      if (!goesOn) return getElementError(message, container);
      // With this name, the error is shown at the line of the test that was waiting.
      return Object.assign(new Error(message ?? ''), { name: 'TestingLibraryElementError' });
    },
    // Screens and the sandbox's answers are loaded when they are first needed, which takes longer on a busy machine. What a test
    // sees after waiting shouldn't depend on that. And after a button has been drawn, it takes a moment until it can be pressed.
    // Without this pause a test could press too early, and nothing would happen.
    async asyncWrapper(wait) {
      const result = await asyncWrapper(wait);
      await vi.dynamicImportSettled();
      await new Promise((resolve) => setImmediate(resolve));
      return result;
    },
  });
}

// On a phone, text outside a text component crashes the app. React Native for the browser only logs an error.
const report = console.error;
console.error = (...words: unknown[]) => {
  if (String(words[0]).startsWith('Unexpected text node')) throw new Error(String(words[0]));
  report(...words);
};

// Test files that run in the same process have separate pages but share `performance`. If a test replaced its clock, the next
// file would still use it, and React would wait for a time that has already passed.
afterAll(() => void vi.restoreAllMocks());

// So that tests can find texts exactly as they are written in the source.
vi.mock('@/design-system/writing/sentenceCase', () => ({ sentenceCase: asWritten, inSentenceCase: asWritten }));
vi.mock('@/design-system/writing/keepFiguresWhole', () => ({ keepFiguresWhole: asWritten }));
function asWritten(text: unknown) {
  return text;
}

// While the application waits on purpose, there is nothing to test.
vi.mock('@/core/date/pause', () => ({
  pause: (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds / 20)),
}));
