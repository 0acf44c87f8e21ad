import type { ForeignAmount } from '@/core/text';
import { AaiRestClient } from '../frame/AaiRestClient';
import type { Conta } from '../frame/store';

/** Identifies an account in the paths of requests. */
export type ContaKey = Pick<Conta, 'siglaAgencia' | 'numeroConta'>;

export interface Atividade {
  id: string;
  /** "YYYY-MM-DD" */
  data: string;
  descricao: string;
  nomeContraparte?: string;
  /** Negative for outgoing money. */
  valor: ForeignAmount;
}

export const getDetalheConta = AaiRestClient.get<ContaKey, Conta>('conta/{siglaAgencia}/{numeroConta}');
export const getSaldoDisponivelConta = AaiRestClient.get<ContaKey, { saldoDisponivel: ForeignAmount }>(
  'conta/saldoDisponivel/{siglaAgencia}/{numeroConta}',
);

/** The latest entries, newest first. */
export const getAtividadeConta = AaiRestClient.getWholeList<ContaKey, Atividade>('atividadeConta/{siglaAgencia}/{numeroConta}');
/** The entries of a period. Both dates are "YYYYMMDD". */
export const getAtividadePeriodo = AaiRestClient.getWholeList<ContaKey & { dataInicio: string; dataFim: string }, Atividade>(
  'atividadeConta/{siglaAgencia}/{numeroConta}/{dataInicio}/{dataFim}',
);
