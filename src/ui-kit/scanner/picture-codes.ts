import type { CodeRead } from './code-read';

/** Reads the codes of a picture, given as Base64 text. A phone's camera library reads none from pictures. */
export const readPictureCodes: ((base64: string) => Promise<CodeRead[]>) | undefined = undefined;
