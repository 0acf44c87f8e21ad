import { centsToDecimal, readAmount, writeDecimal } from '@/core/text';
import type { Version } from '../operations';

/** Settings for slips that are paid late, by their names in the proposal. */
const LATE_RULES = {
  quantidadeDiasBoletoVencido: { least: 1, most: 360, error: 'Valor deve ser entre 1 e 360!' },
  percentualJuros: { least: 0.1, most: 1, error: 'Valor deve ser entre 0,1% e 1,0%' },
  percentualMulta: { least: 0.1, most: 2, error: 'Valor deve ser entre 0,1% e 2,0%' },
};
export type LateRule = keyof typeof LATE_RULES;

export function errorOf(rule: LateRule, text = ''): string {
  const { least, most, error } = LATE_RULES[rule];
  const value = readAmount(text);
  return value >= least && value <= most ? '' : error;
}

/** In version 1, digits are added at the right as hundredths. Version 2 accepts the rate as it is typed. */
export const formatRate = (typed: string, version: Version) =>
  version === 'later' ? typed : writeDecimal(centsToDecimal(typed));
