import { KovError } from '@/core/errors';
import { useAnswer } from '@/core/query';
import { getCancelTransactions, requestCancelTransactions, requestFundDetails, requestListInvestmentFunds } from './operations';

export const useFunds = () => useAnswer(requestListInvestmentFunds);

/** The code may come from a link, so check that it is a number. */
async function findFund(code: unknown) {
  if (!/^\d{1,9}$/.test(String(code))) throw new KovError('Não encontramos este fundo.');
  return requestFundDetails({ codigoFundo: Number(code) });
}

/** Pass null to wait with the request. */
export const useFund = (code: number | string | null) => useAnswer(findFund, code);

/** For one fund, or for all. */
export const loadCancellable = (codigoFundo = 0) =>
  codigoFundo ? getCancelTransactions({ codigoFundo }) : requestCancelTransactions();
