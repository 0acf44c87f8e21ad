import type { Shell } from './port';

/** In browsers, the sandbox's phone does everything else. */
export const phoneShell = (): Shell => ({ fetch: (...request) => globalThis.fetch(...request) });
