import type { CodeRead } from './code-read';

/** Undefined, because the phone's camera library can't read codes from pictures. */
export const readPictureCodes: ((base64: string) => Promise<CodeRead[]>) | undefined = undefined;
