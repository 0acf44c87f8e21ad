import { inReais } from '@/core/text';
import type { Annuity } from './operations';

/** Invoices are never due on the 14th or 15th. */
export const diasVencimentoOptions = () =>
  Array.from({ length: 28 }, (_, place) => place + 1).filter((day) => day !== 14 && day !== 15);

const numberOf = (sent?: number | string) => (String(sent ?? '').trim() === '' ? Number.NaN : Number(sent));

/** Describes the annuity, which counts as free up to `limit`. Returns undefined if the price can't be read. */
export function formatDescription(
  { quantidadeParcelaTitulo: count, valorParcelaTitulo }: Annuity,
  limit = 0,
): string | undefined {
  const each = numberOf(valorParcelaTitulo);
  const total = numberOf(count) === 0 ? 0 : Math.round(numberOf(count) * each * 100) / 100;
  if (!Number.isFinite(total)) return undefined;
  if (total <= limit) return 'Cartão zero anuidade';
  return `Anuidade ${inReais(total)} (${count}x ${inReais(each)}) `;
}
