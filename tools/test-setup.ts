import { afterAll, afterEach, expect, vi } from 'vitest';
import { isOutOfReach } from '../src/journeys/flow/testing-reach';

// Tests wait until something has happened, however long that takes: while the walks use most of the processors, it can take twenty
// times as long as usual. This limit only ends tests that would wait forever.
const PATIENCE = 60_000;
const { waitFor } = vi;
vi.waitFor = (check, options) => waitFor(check, { timeout: PATIENCE, ...(typeof options === 'object' && options) });

// Tests of screens are named .test.tsx. All others do without what follows, because it takes time to load.
if (expect.getState().testPath?.endsWith('.tsx')) {
  // An order has to move what the customer has signed.
  await import('../sandbox/signed-money');

  const { configure, fireEvent, getConfig } = await import('@testing-library/react');
  const { asyncWrapper, getElementError } = getConfig();
  const { setImmediate } = globalThis; // some tests replace the timers
  configure({
    asyncUtilTimeout: PATIENCE,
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

  // A test that uses a covered screen would pass even if customers can't do the same. `press` and `type` wait until they can.
  for (const event of ['click', 'change'] as const) {
    const fire = fireEvent[event];
    fireEvent[event] = (element, options) => {
      if (element instanceof Element && isOutOfReach(element))
        throw new Error("Customers can't reach this, because it's covered");
      return fire(element, options);
    };
  }

  // Whoever looks for a text goes through the whole page, and asks each element whether it's a script or a style. The page's
  // general search takes ten times as long for that as it should.
  const { prototype } = Element;
  const { matches, querySelectorAll } = prototype;
  Object.assign(prototype, {
    matches(this: Element, selector: string) {
      return selector === 'script, style' ? /^(script|style)$/i.test(this.tagName) : matches.call(this, selector);
    },
    querySelectorAll(this: Element, selector: string) {
      return selector === '*' ? elementsIn(this) : querySelectorAll.call(this, selector);
    },
  });
  // Other test files run in the same process, and would inherit these changes.
  afterAll(() => void Object.assign(prototype, { matches, querySelectorAll }));

  // For its warnings, React remembers where each element was created, which takes ten times as long as creating it. It stops doing
  // so after ten thousand elements, until the next count. So this pretends that there were always that many.
  const { default: react } = await import('react');
  const { __CLIENT_INTERNALS_DO_NOT_USE_OR_WARN_USERS_THEY_CANNOT_UPGRADE: shared } = react as unknown as Record<string, object>;
  Object.defineProperty(shared, 'recentlyCreatedOwnerStacks', { get: () => 10_000, set() {} });
}

function elementsIn(parent: Element, found: Element[] = []): Element[] {
  for (let child = parent.firstElementChild; child; child = child.nextElementSibling) {
    found.push(child);
    elementsIn(child, found);
  }
  return found;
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

// Most tests create a bank, and more than half of that would be salaries and purchases from years ago. Tests that need them use
// `vi.unmock`.
vi.mock('../sandbox/bank/past/everyday', () => ({ EVERYDAY_MONTHS: 13 }));

// Every test file begins at the same time, so that no test can depend on the day, the weekday or the hour when somebody runs it.
const RealDate = Date;
const AHEAD = +new RealDate(2026, 4, 15, 12) - RealDate.now();
const now = () => RealDate.now() + AHEAD;
const fromNow = (now: () => number) => (_: unknown, parts: [number]) =>
  parts.length > 0 ? new RealDate(...parts) : new RealDate(now());
globalThis.Date = new Proxy<DateConstructor>(RealDate, {
  construct: fromNow(now),
  get: (date, member) => (member === 'now' ? now : Reflect.get(date, member)),
});
const TestDate = Date;

// While time is simulated, creating a date takes thirty times as long as usual, because Vitest gives each date a property of its
// own. The sandbox bank creates thousands of dates, so they are created as usual here.
const { useFakeTimers, useRealTimers } = vi;
vi.useFakeTimers = (options) => {
  useFakeTimers({ now: Date.now(), ...options });
  if (Date !== TestDate) globalThis.Date = new Proxy<DateConstructor>(Date, { construct: fromNow(() => Date.now()) });
  return vi;
};
vi.useRealTimers = () => {
  useRealTimers();
  globalThis.Date = TestDate;
  return vi;
};
