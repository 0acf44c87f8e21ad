const RESTRICTED_WORDS = ['CU'];

/** Whether a word must not stand alone on a screen, for example as somebody's initials. */
export const verifyRestrictedWords = (word: string) => RESTRICTED_WORDS.includes(word.toUpperCase());

export const removeLetters = (text: string) => text.replace(/\D/g, '');
export const removeLeadingZeros = (text: string) => text.replace(/^0+/, '');
export const removeAllSubstringOccurrences = (part: string, text: string) => text.split(part).join('');
