import { DateUtil, inBrasilia } from '@/core/date';
import { service, timeoutPromise } from '@/core/request';
import { KovUser } from '@/core/user';
import { inLanguage } from '@/design-system/translations/language';
import type { LostOrder } from './lostOrders';

/** "DD/MM/YYYY" and "1.234,56 D" */
type Entry = { data: string; valor: string; textoHistorico?: string; textoSubHistorico?: string };
interface Statement {
  contas?: { lancamentos?: Entry[] }[];
  /** What is scheduled. */
  lancamentosFuturosV3?: Entry[];
}

export const requestStatement = service('ServicoExtratoCC').post<
  { abrangencia: number },
  Statement,
  { servicoExtratoCC?: Statement }
>('extratoV5', { read: ({ servicoExtratoCC = {} }) => servicoExtratoCC });

const digitsOf = (amount: string) => amount.replace(/\D/g, '');

/**
 * Quotes what has moved the same amount since the order, or else will. Customers have to judge whether that was their order, because the
 * statement only tells the day. Undefined if there's nothing, or if the statement doesn't come soon: customers can also look there themselves.
 */
export async function findInStatement({ label, at }: LostOrder): Promise<string | undefined> {
  const [, amount] = /R\$\s([\d.]+,\d\d)/.exec(label) ?? [];
  if (!amount || !KovUser.isUserLoggedIn()) return undefined;
  const { contas = [], lancamentosFuturosV3 = [] } = await timeoutPromise(requestStatement({ abrangencia: 7 }), 5000).catch(
    (): Statement => ({}),
  );
  const day = DateUtil.format(inBrasilia(at));
  function quote(entries: Entry[]) {
    const alike = entries.filter(
      ({ data, valor }) => digitsOf(valor) === digitsOf(amount) && !DateUtil.isBefore(data, day, 'DD/MM/YYYY'),
    );
    const named = alike.filter(({ textoSubHistorico: payee }) => payee && label.includes(payee));
    return (named.length > 0 ? named : alike)
      .map(({ textoHistorico, textoSubHistorico, data }) => [textoHistorico, textoSubHistorico, data].filter(Boolean).join(', '))
      .join('; ');
  }
  const made = quote(contas.flatMap(({ lancamentos = [] }) => lancamentos));
  if (made) return inLanguage(`No extrato, com este valor: ${made}.`, `With this amount, your statement has: ${made}.`);
  const scheduled = quote(lancamentosFuturosV3);
  return scheduled && inLanguage(`Agendado com este valor: ${scheduled}.`, `Scheduled with this amount: ${scheduled}.`);
}
