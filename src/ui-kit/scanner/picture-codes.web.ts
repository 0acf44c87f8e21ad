/*
 * Decodes a base64 picture into a bitmap in the browser and returns the codes found in it.
 */
import type { CodeRead } from './code-read';
import { findCodes } from './find-codes.web';

export async function readPictureCodes(base64: string): Promise<CodeRead[]> {
  const picture = await (await fetch(`data:image/png;base64,${base64}`)).blob();
  return findCodes(await createImageBitmap(picture));
}
