export { onlyDigits as removeLetters } from '@/core/text/characters';

const RESTRICTED_WORDS = ['CU'];

/** Words that must not appear on their own, for example as somebody's initials. */
export const verifyRestrictedWords = (word: string) => RESTRICTED_WORDS.includes(word.toUpperCase());

export const removeLeadingZeros = (text: string) => text.replace(/^0+/, '');
export const removeAllSubstringOccurrences = (part: string, text: string) => text.split(part).join('');
