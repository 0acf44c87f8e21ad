import type { CodeRead } from './code-read';

/** A code that was handled counts again only after this time. */
const PAUSE = 2500;

/**
 * Hands codes over one by one, while a camera sees the same one many times a second. The next one is taken when the
 * one before has been handled, also when that failed.
 */
export function createCodeGate(handle: (code: CodeRead) => void | Promise<void>) {
  let isBusy = false;
  let last = { data: '', at: Number.NEGATIVE_INFINITY };

  async function take(code: CodeRead) {
    if (isBusy) return;
    isBusy = true;
    try {
      await handle(code);
    } finally {
      isBusy = false;
      last = { data: code.data, at: performance.now() };
    }
  }

  return {
    take,
    /** A camera sees a code. What it sees while something lies over it isn't meant. */
    async see(code: CodeRead, isCovered: boolean) {
      const isSame = code.data === last.data && performance.now() - last.at < PAUSE;
      if (isSame && isCovered) last.at = performance.now();
      if (!isSame && !isCovered) await take(code);
    },
  };
}
