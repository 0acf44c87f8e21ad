import { createPast } from './bank/bank';
import { remember } from './bank/undo';

interface Shared {
  past: ReturnType<typeof createPast>;
  /** What it was like when it was new. */
  asNew: ReturnType<typeof remember>;
  test: string;
  /** How many requests the bank hasn't answered yet. */
  unanswered: number;
}

/** The past that the tests of a file share. */
let shared: Shared | undefined;

export function untilAnswered<T>(request: Promise<T>): Promise<T> {
  const asked = shared;
  if (!asked) return request;
  asked.unanswered += 1;
  return request.finally(() => {
    asked.unanswered -= 1;
  });
}

/** Undefined outside of tests, for example while a file is loaded. */
function currentTest(): string | undefined {
  const { expect } = globalThis as { expect?: { getState(): { currentTestName?: string } } };
  return expect?.getState().currentTestName;
}

/**
 * Living through the sample customers' past takes longer than most tests. So the first test of a file does that, and for the next ones
 * whatever has changed since then is undone. A test gets a past of its own if it has another bank already, if the past is too old, or if
 * the last test has left a request that could still change something.
 */
export function pastForTest(): ReturnType<typeof createPast> {
  const test = currentTest();
  if (!test || test === shared?.test) return createPast();
  if (shared?.unanswered === 0) {
    shared.asNew.undo();
    shared.test = test;
    if (shared.past.world.clock.startAgain()) return shared.past;
  }
  const past = createPast();
  const { world, ...contents } = past;
  shared = { past, asNew: remember(world.clock, contents), test, unanswered: 0 };
  return past;
}
