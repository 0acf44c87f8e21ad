import { pixProfile } from '../../shared/profile';

const plainer: [RegExp, string][] = [
  [/[‘’]/g, "'"],
  [/[“”]/g, '"'],
  [/[–—]/g, '-'],
  [/\s/g, ' '],
  // Accents, which stand apart from their letters by now, emoji and the like.
  [/[^ -~]/g, ''],
  [/ {2,}/g, ' '],
];

/** In the plain letters that the payment system takes: "Pão de açúcar" is "Pao de acucar". */
export const normalizeCharacters = (text: string) =>
  plainer.reduce((plain, [sign, replacement]) => plain.replace(sign, replacement), text.normalize('NFKD')).trim();

export const COMMENT_LENGTH = 140;

/** What the summary shows and the bank gets. A comment of which nothing would be left stays as it was typed. */
export const commentToSend = (typed: string) =>
  (pixProfile().normalisesComment && normalizeCharacters(typed).slice(0, COMMENT_LENGTH)) || typed.trim();
