import { useQuery } from '@tanstack/react-query';
import { KovError } from '@/core/errors';
import { queryClient } from '@/core/query';
import { INVESTED } from '../shared/queries';
import { getCancelTransactions, requestCancelTransactions, requestFundDetails, requestListInvestmentFunds } from './operations';

export const useFunds = () =>
  useQuery({ queryKey: [INVESTED, 'funds'], queryFn: () => requestListInvestmentFunds() }, queryClient);

/** The code may come from a link, so check that it is a number. */
async function findFund(code: unknown) {
  if (!/^\d{1,9}$/.test(String(code))) throw new KovError('Não encontramos este fundo.');
  return requestFundDetails({ codigoFundo: Number(code) });
}

export const useFund = (code: number | string) =>
  useQuery({ queryKey: [INVESTED, 'fund', String(code)], queryFn: () => findFund(code), staleTime: 3000 }, queryClient);

/** For one fund, or for all. */
export const cancellableQuery = (codigoFundo?: number) => ({
  queryKey: [INVESTED, 'cancellable', codigoFundo],
  queryFn: () => (codigoFundo ? getCancelTransactions({ codigoFundo }) : requestCancelTransactions()),
});
