import { useAnswer } from '@/core/query';
import type { ForeignAmount } from '@/core/text';
import { useConta } from '../frame/store';
import { getSaldoDisponivelConta } from './operations';

export function useSaldoQuery() {
  const { siglaAgencia, numeroConta } = useConta();
  return useAnswer(getSaldoDisponivelConta, { siglaAgencia, numeroConta });
}

/** The available balance. The one that came with the account is used until the current one has loaded. */
export function useSaldo(): ForeignAmount {
  const { saldoDisponivel } = useConta();
  return useSaldoQuery().data?.saldoDisponivel ?? saldoDisponivel;
}
