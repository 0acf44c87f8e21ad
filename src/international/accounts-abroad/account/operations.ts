import { AaiRestClient } from '../frame/AaiRestClient';
import type { Conta } from '../frame/store';

/** Names an account in the addresses of the service. */
export type ContaKey = Pick<Conta, 'siglaAgencia' | 'numeroConta'>;

export const getDetalheConta = AaiRestClient.get<ContaKey, Conta>('conta/{siglaAgencia}/{numeroConta}');
export const getSaldoDisponivelConta = AaiRestClient.get<ContaKey, { saldoDisponivel: number }>(
  'conta/saldoDisponivel/{siglaAgencia}/{numeroConta}',
);
