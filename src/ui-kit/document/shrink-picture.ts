import type { SelectorOptions } from './KovDocumentSelector';

/** A phone's shell delivers pictures as small as they were asked for. */
export const shrinkPicture = async (base64: string, _options: SelectorOptions): Promise<string> => base64;
