import type { SelectorOptions } from './KovDocumentSelector';

/** The phone's shell already returns pictures in the requested size. */
export const shrinkPicture = async (base64: string, _options: SelectorOptions): Promise<string> => base64;
