/**
 * Removes line breaks or points from texts and spaces out punctuation, accepting undefined
 * throughout.
 */
export const Base64Util = {
  stripBase64NewLineCharacter: <T extends string | null | undefined>(text: T) => text?.replaceAll('\n', '') ?? text,
};

export const removePoint = (text = ''): string => text.replaceAll('.', '');

/**
 * The question mark isn't included, so no blank is added after it.
 */
export const PUNCTUATION_PATTERN = /[.,%/#!$^&*;:{}=\-_`~()@'\u02C6"|\\[\]]/g;

/** Inserts a blank after each punctuation mark. */
export const adjustPunctuationOnAndroid = (text = ''): string => text.replace(PUNCTUATION_PATTERN, '$& ');
