import { StringUtil } from '@/core/text';
import type { BankableItem } from './operations';

/** Each yield once, in the bank's order. */
export function productivityOptions(items: BankableItem[]) {
  const values = [...new Set(items.map((item) => item.quantidadeProdutividadeAgropecuario))];
  const [unit] = items.map((item) => item.nomeUnidadeProdutividade);
  return values.map((realItem, id) => ({ id, realItem, nomeItem: `${StringUtil.formatMoney(realItem)} ${unit}` }));
}

/** A single one needs no choice. */
export const preselected = (options: { realItem: number }[]) => (options.length === 1 ? options[0].realItem : undefined);
