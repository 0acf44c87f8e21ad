const JOINING = /^(a|as|e|em|o|os|da|das|de|do|dos|na|no|para)$/;
const ABBREVIATION = /^(s\.a\.?|s\/a|me|mei|epp)$/;

// An apostrophe starts a new word in "D'Ávila", but not in "Bob's".
const WORD_START = /(^|[\s\-/(]|'(?=\S\S))(\S)/g;

/** "maio" becomes "Maio". The rest stays as it is, with its abbreviations. */
export const upperFirst = (text = ''): string => text.slice(0, 1).toUpperCase() + text.slice(1);

/** "A PAGAR" becomes "A pagar". */
export const capitalizeFirst = (text = ''): string => upperFirst(text.toLowerCase());

/** "ANA DE SÁ" becomes "Ana De Sá". */
export const capitalizeWords = (text?: string | null): string =>
  String(text ?? '')
    .toLowerCase()
    .replace(WORD_START, (_, before: string, letter: string) => before + letter.toUpperCase());

/** Writes all words except for "de", "da" and the like, unless they come first. */
const writeWords = (text: string, write: (word: string) => string): string =>
  text.replace(/\S+/g, (word, at: number) => (at > 0 && JOINING.test(word) ? word : write(word)));

/** "ANA DE SÁ" becomes "Ana de Sá", "PADARIA DA ANA ME" becomes "Padaria da Ana ME". */
export const capitalizeWithExceptions = (text?: string | null): string =>
  writeWords(String(text ?? '').toLowerCase(), (word) => (ABBREVIATION.test(word) ? word.toUpperCase() : capitalizeWords(word)));

/** "rua da mata, bloco B" becomes "Rua da Mata, Bloco B". Capital letters stay. */
export const capitalizeTyped = (text: string): string => writeWords(text, upperFirst);
