/*
 * Writes amounts with their currency sign, starting from the Portuguese format and adapting it to
 * other languages.
 */
import { type ForeignAmount, Money, writeMoney } from '@/core/text';
import { languageOf } from '../labels/own';
import { abroad } from './store';

const SIGNS: Record<string, string> = { USD: 'US$', BRL: 'R$', EUR: '€', GBP: '£' };

export const signOf = (moeda: string) => SIGNS[moeda] ?? moeda;

/** "US$ 1.234,56", or "US$ 1,234.56" in English. */
export function formatAmount(
  amount: ForeignAmount | undefined,
  moeda: string,
  idioma = abroad.getState().idiomaSelecionado,
): string {
  const written = writeMoney(Money.of(amount, signOf(moeda)));
  // Swaps both separators in one pass: 1.234,56 becomes 1,234.56. Two replacements in a row would
  // make them the same.
  return languageOf(idioma) === 'pt' ? written : written.replace(/[.,]/g, (sign) => (sign === '.' ? ',' : '.'));
}
