import { pixProfile } from '../../shared/profile';

const plainer: [RegExp, string][] = [
  [/[‘’]/g, "'"],
  [/[“”]/g, '"'],
  [/[–—]/g, '-'],
  [/\s/g, ' '],
  // Accents (which are separate characters after the normalisation), emoji and so on.
  [/[^ -~]/g, ''],
  [/ {2,}/g, ' '],
];

/** The payment system only accepts plain letters: "Pão de açúcar" becomes "Pao de acucar". */
export const normalizeCharacters = (text: string) =>
  plainer.reduce((plain, [sign, replacement]) => plain.replace(sign, replacement), text.normalize('NFKD')).trim();

export const COMMENT_LENGTH = 140;

/** The comment that is shown in the summary and sent to the bank. If nothing would be left of it, it stays unchanged. */
export const commentToSend = (typed: string) =>
  (pixProfile().normalisesComment && normalizeCharacters(typed).slice(0, COMMENT_LENGTH)) || typed.trim();
