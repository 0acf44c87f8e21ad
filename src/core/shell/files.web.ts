import type { NativeModules } from './port';

/** In browsers, the sandbox's phone does this. */
export const files: Partial<NativeModules['KovRNFiles']> = {};
