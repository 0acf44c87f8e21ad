import { writeDecimal } from '@/core/text';
import type { BankableItem } from './operations';

/** Each yield appears only once, in the bank's order. */
export function productivityOptions(items: BankableItem[]) {
  const values = [...new Set(items.map((item) => item.quantidadeProdutividadeAgropecuario))];
  const [unit] = items.map((item) => item.nomeUnidadeProdutividade);
  return values.map((realItem, id) => ({ id, realItem, nomeItem: `${writeDecimal(realItem)} ${unit}` }));
}

/** If there is only one option, it is selected. */
export const preselected = (options: { realItem: number }[]) => (options.length === 1 ? options[0].realItem : undefined);
