/**
 * Holds the fixed texts of the statement search and turns what the customer types into the terms
 * for the bank. A text must pass isSearchable before a search starts, and termsOf then sorts its
 * words into four word slots and one amount. The numbers in COVERAGE also serve as keys for the
 * messages about the period.
 */
export const COVERAGE = { THREE_MONTHS: 1, SIX_MONTHS: 2, TWELVE_MONTHS: 3, TWENTY_FOUR_MONTHS: 4 };
export const RESPONSE_MESSAGE_PERIOD = {
  [COVERAGE.THREE_MONTHS]: ' resultado(s) em 3 meses',
  [COVERAGE.SIX_MONTHS]: ' resultado(s) em 6 meses',
  [COVERAGE.TWELVE_MONTHS]: ' resultados em 12 meses',
  [COVERAGE.TWENTY_FOUR_MONTHS]: ' resultados em 24 meses',
};
export const MAXIMUM_NUMBER_CHARACTERES = 40;
const NUMBER_OF_CHARACTERES_TO_SEARCH = 3;

/** Missing terms are "". */
export type Terms = Record<'termo1' | 'termo2' | 'termo3' | 'termo4' | 'termoValor', string>;

const PREPOSITIONS = new Set('ante após até com das desde dos entre nas nos para pela pelo por pra sem sob sobre'.split(' '));

const removeQuotes = (word: string) => word.replace(/["'“”‘’]/g, '');
/** Only with decimals, because "2024" could also be a year. */
const isValidNumber = (word: string) => /^(\d+|\d{1,3}(\.\d{3})+),\d{1,2}$/.test(word);
/** "1/05," becomes "01/05". */
const formatDate = (text: string) => (text[1] === '/' ? `0${text}` : text).replace(/[ ,.]/g, '');

/** Converts the text for the bank's search: the first four useful words, and the last amount. */
export function termsOf(text: string): Terms {
  // Quotes go before the length check, so a quoted "de" counts as two characters and is dropped,
  // while the date "1/5" has three and stays.
  const all = text
    .replace(/R\$/gi, ' ')
    .split(/\s+/)
    .map(removeQuotes)
    .filter((word) => word.length >= NUMBER_OF_CHARACTERES_TO_SEARCH && !PREPOSITIONS.has(word.toLowerCase()));
  // "32,00 farmácia 4/08" gives termo1 "farmácia", termo2 "04/08" and termoValor "32,00". Words
  // after the fourth and amounts before the last are dropped.
  const words = all.filter((word) => !isValidNumber(word)).map((word) => (/^\d\d?\/\d/.test(word) ? formatDate(word) : word));
  const [termo1 = '', termo2 = '', termo3 = '', termo4 = ''] = words;
  return { termo1, termo2, termo3, termo4, termoValor: all.filter(isValidNumber).at(-1) ?? '' };
}

export const isSearchable = (text: string) => text.trim().length >= NUMBER_OF_CHARACTERES_TO_SEARCH;

const EXAMPLES = [
  'IPVA 2024',
  'IPTU 2023',
  'compra 12,40 ontem',
  'mercado 23,40 hoje',
  'mercado 11/05',
  'escola 15/12',
  '32,00 farmácia 04/08',
  'pix hoje',
  'pix Joana 50,00',
];
export const exampleHint = () => `Ex: ${EXAMPLES[Math.floor(Math.random() * EXAMPLES.length)]}`;
