import { useResource } from '../frame/resources';
import { useConta } from '../frame/store';
import { getSaldoDisponivelConta } from './operations';

/** The available balance: what came with the account, until the bank has told the newest. */
export function useSaldo(): number {
  const { siglaAgencia, numeroConta, saldoDisponivel } = useConta();
  const { data } = useResource(getSaldoDisponivelConta, { siglaAgencia, numeroConta });
  return data?.saldoDisponivel ?? saldoDisponivel;
}
