import { DateUtil } from '@/core/date';
import { newestFirst, withMembers } from '@/core/request';
import { type ForeignAmount, Money } from '@/core/text';
import { AaiRestClient } from '../frame/AaiRestClient';
import type { Conta } from '../frame/store';

/** Identifies an account in the paths of requests. */
export type ContaKey = Pick<Conta, 'siglaAgencia' | 'numeroConta'>;

export interface Atividade {
  id: string;
  /** "YYYY-MM-DD", or empty if the bank doesn't tell it. */
  data: string;
  descricao: string;
  nomeContraparte?: string;
  /** Negative for outgoing money. */
  valor: ForeignAmount;
}

export const getDetalheConta = AaiRestClient.get<ContaKey, Conta>('conta/{siglaAgencia}/{numeroConta}');
type Saldo = ForeignAmount | Record<string, ForeignAmount>;
export const getSaldoDisponivelConta = AaiRestClient.get<ContaKey, Saldo>('conta/saldoDisponivel/{siglaAgencia}/{numeroConta}');
const isAmount = (value: unknown) => typeof value === 'number' || /^-?[\d.,]*[.,]\d\d$/.test(String(value));
/** The bank may send only the amount, or call it something else. Undefined if it could be one of several numbers. */
export function balanceIn(saldo?: Saldo): ForeignAmount | undefined {
  if (typeof saldo !== 'object') return saldo;
  const amounts = Object.values(saldo).filter(isAmount);
  return saldo.saldoDisponivel ?? (amounts.length === 1 ? amounts[0] : undefined);
}

/** Our names for what is shown of an entry. The bank may call it something else. */
const named = withMembers({
  data: /^(data|timestamp)/i,
  descricao: /^(descricao|historico|texto)/i,
  nomeContraparte: /^nome/i,
  valor: /^valor(?!.*saldo)/i,
});
/** In requests, the bank writes days without hyphens. */
const dayOf = (date: string | number) =>
  /^\d{8}$/.test(String(date)) ? DateUtil.parseStringDate(String(date), 'YYYYMMDD') : DateUtil.newDate(date);
function entryIn(told: object, place: number): Atividade {
  const { id = place, data = '', valor, ...entry } = named(told);
  const day = dayOf(data);
  // The bank may mark outgoing money with a "D", as in its quotes, instead of a minus.
  const { cents } = Money.of(valor, 'US$');
  const isDebit = cents > 0 && Object.values(told).includes('D');
  return {
    ...entry,
    id: String(id),
    data: Number.isNaN(day.getTime()) ? '' : DateUtil.format(day, 'YYYY-MM-DD'),
    valor: Money.foreign(isDebit ? Money.minus(0, cents) : cents),
  };
}

const entriesIn = (entries: Atividade[]) => newestFirst(entries.map(entryIn), ({ data }) => data);

/** The latest entries, newest first. */
export const getAtividadeConta = AaiRestClient.getWholeList<ContaKey, Atividade>(
  'atividadeConta/{siglaAgencia}/{numeroConta}',
  entriesIn,
);
/** The entries of a period. Both dates are "YYYYMMDD". */
export const getAtividadePeriodo = AaiRestClient.getWholeList<ContaKey & { dataInicio: string; dataFim: string }, Atividade>(
  'atividadeConta/{siglaAgencia}/{numeroConta}/{dataInicio}/{dataFim}',
  entriesIn,
);
