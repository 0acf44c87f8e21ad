import type { CodeRead } from './code-read';

/** A code that has been handled is ignored for this time. */
const PAUSE = 2500;

/**
 * The camera sees the same code many times per second. This reports codes one at a time, and waits until each has been handled,
 * successfully or not.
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
    /** Called for every code in the picture. Codes are ignored while something covers the camera. */
    async see(code: CodeRead, isCovered: boolean) {
      const isSame = code.data === last.data && performance.now() - last.at < PAUSE;
      if (isSame && isCovered) last.at = performance.now();
      if (!isSame && !isCovered) await take(code);
    },
  };
}
