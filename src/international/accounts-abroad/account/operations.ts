import { AaiRestClient } from '../frame/AaiRestClient';
import type { Conta } from '../frame/store';

/** Names an account in the addresses of the service. */
export type ContaKey = Pick<Conta, 'siglaAgencia' | 'numeroConta'>;

export interface Atividade {
  id: string;
  /** "YYYY-MM-DD" */
  data: string;
  descricao: string;
  nomeContraparte?: string;
  /** Below zero when money left the account. */
  valor: number;
}

export const getDetalheConta = AaiRestClient.get<ContaKey, Conta>('conta/{siglaAgencia}/{numeroConta}');
export const getSaldoDisponivelConta = AaiRestClient.get<ContaKey, { saldoDisponivel: number }>(
  'conta/saldoDisponivel/{siglaAgencia}/{numeroConta}',
);

/** The newest entries, the newest first. */
export const getAtividadeConta = AaiRestClient.getWhole<ContaKey, Atividade[]>('atividadeConta/{siglaAgencia}/{numeroConta}');
/** The entries of some days, both "YYYYMMDD". */
export const getAtividadePeriodo = AaiRestClient.getWhole<ContaKey & { dataInicio: string; dataFim: string }, Atividade[]>(
  'atividadeConta/{siglaAgencia}/{numeroConta}/{dataInicio}/{dataFim}',
);
