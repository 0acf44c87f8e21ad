import { afterAll, afterEach, beforeAll, expect, vi } from 'vitest';
import { isOutOfReach } from '../src/journeys/flow/testing-reach';
import { AHEAD, moveClock } from './test-clock';

// While `npm test` also runs the walks, something can take twenty times as long as usual. This limit only ends tests that would wait
// forever.
const PATIENCE = process.env.npm_lifecycle_event === 'test' ? 60_000 : 10_000;
const { waitFor } = vi;
vi.waitFor = (check, options) => waitFor(check, { timeout: PATIENCE, ...(typeof options === 'object' && options) });

// Tests of screens are named .test.tsx. All others do without what follows, because it takes time to load.
if (expect.getState().testPath?.endsWith('.tsx')) {
  // An order has to move what the customer has signed.
  await import('../sandbox/signed-money');

  const { configure, fireEvent, getConfig } = await import('@testing-library/react');
  const { asyncWrapper } = getConfig();
  const ownText = ({ childNodes }: Element) => [...childNodes].flatMap((node) => (node.nodeType === 3 && node.textContent) || []);
  const whatIsSeen = (page: ParentNode) =>
    ['The customer sees:', ...[...page.querySelectorAll('*')].filter((each) => !isOutOfReach(each)).flatMap(ownText)].join('\n');
  const { setImmediate } = globalThis; // some tests replace the timers
  configure({
    asyncUtilTimeout: PATIENCE,
    // While it waits for an element, the library asks for this error again and again. Only the last one says what is on the screen.
    getElementError(message, container) {
      const { _disableExpensiveErrorDiagnostics: isWaiting } = getConfig() as { _disableExpensiveErrorDiagnostics?: boolean };
      const whole = isWaiting ? message : `${message}\n${whatIsSeen(container)}`;
      // With this name, the error is shown at the line of the test that was waiting.
      return Object.assign(new Error(whole ?? ''), { name: 'TestingLibraryElementError' });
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

  // Whoever waits for the app itself, and not for a text, would otherwise only learn that the time is over.
  afterEach(({ task }) => {
    if (task.result?.errors?.some(({ message }) => message.includes('timed out'))) console.error(whatIsSeen(document));
  });

  // Screens have animations and timers of their own, which would cause warnings about `act`.
  beforeAll(() => void Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false }));

  // A test that uses a covered screen would pass even if customers can't do the same. `press` and `type` wait until they can.
  for (const event of ['click', 'change'] as const) {
    const fire = fireEvent[event];
    fireEvent[event] = (element, options) => {
      if (element instanceof Element && isOutOfReach(element))
        throw new Error("Customers can't reach this, because it's covered");
      return fire(element, options);
    };
  }
}

// These faults are only logged, so a test would pass in spite of them. It fails when it has ended.
// - On a phone, text outside a text component crashes the app.
// - The sandbox bank has found a fault in an operation or its answer. Screens often do without an answer that fails.
// If a test causes one on purpose, it replaces `console.error`.
const report = console.error;
const faults: string[] = [];
console.error = (...words: unknown[]) => {
  if (/^(Unexpected text node|Sandbox:)/.test(String(words[0]))) faults.push(words.join(' '));
  report(...words);
};
afterEach(() => expect(faults.splice(0)).toEqual([]));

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

// On a busy machine, answers can take longer than customers should wait for them. Only tests that simulate the time reach its limits.
vi.mock('@/core/request/timeoutPromise', async (original) => {
  const { timeoutPromise } = await original<typeof import('@/core/request/timeoutPromise')>();
  const patient: typeof timeoutPromise = (promise, ms, message) =>
    timeoutPromise(promise, vi.isFakeTimers() ? ms : ms * 20, message);
  return { timeoutPromise: patient };
});

// Most tests create a bank. Without the salaries and purchases from years ago, that saves 6 % of the processor's time. Tests that
// need them use `vi.unmock`.
vi.mock('../sandbox/bank/past/everyday', () => ({ EVERYDAY_MONTHS: 13 }));

moveClock(AHEAD);

// After a test has set another time, Vitest would go back to the machine's.
const TestDate = Date;
const { useRealTimers } = vi;
vi.useRealTimers = () => {
  useRealTimers();
  globalThis.Date = TestDate;
  return vi;
};
