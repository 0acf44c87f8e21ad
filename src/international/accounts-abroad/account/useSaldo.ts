import { useResource } from '../frame/resources';
import { useConta } from '../frame/store';
import { getSaldoDisponivelConta } from './operations';

export function useSaldoQuery() {
  const { siglaAgencia, numeroConta } = useConta();
  return useResource(getSaldoDisponivelConta, { siglaAgencia, numeroConta });
}

/** The available balance: what came with the account, until the bank has told the newest. */
export function useSaldo(): number {
  const { saldoDisponivel } = useConta();
  return useSaldoQuery().data?.saldoDisponivel ?? saldoDisponivel;
}
