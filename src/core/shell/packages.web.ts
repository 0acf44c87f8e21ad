import type { Shell } from './port';

/** In browsers, the sandbox's phone does all of this. */
export const packages: Omit<Shell, 'fetch'> = {};
