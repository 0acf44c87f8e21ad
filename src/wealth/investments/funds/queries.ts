import { KovError } from '@/core/errors';
import { onlyCurrent, optional, useAnswer } from '@/core/query';
import { type Cents, Money } from '@/core/text';
import { consultComplementaryDataForApplicationInInvestmentFund } from '../order/operations';
import { isFund, useHoldings, worthOf } from '../portfolio/holdings';
import { getBalances, type HeldProduct } from '../portfolio/operations';
import { PRODUCT } from '../shared/products';
import {
  type FundDetail,
  type FundMovement,
  getCancelTransactions,
  requestCancelTransactions,
  requestFundDetails,
  requestListInvestmentFunds,
} from './operations';

export const useFunds = () => useAnswer(requestListInvestmentFunds);

const findHeld = (codigoFundo: number | string, products: HeldProduct[] = []) =>
  products.find((product) => isFund(product) && product.codigoGrupoAtivo === Number(codigoFundo));

/** The code may come from a link, so check that it is a number. */
async function findFund(code: unknown): Promise<FundDetail> {
  if (!/^\d{1,9}$/.test(String(code))) throw new KovError('Não encontramos este fundo.');
  const codigoFundo = Number(code);
  const fund = {
    codigoProdutoInvestimentoFinanceiro: PRODUCT.FUND,
    textoSubModalidadeInvestimento: String(codigoFundo),
    ...(await requestFundDetails({ codigoFundo })),
    codigoFundo,
  };
  const asked = { codigoFundo: fund.textoSubModalidadeInvestimento, dataInicioAplicacao: fund.dataInicioOperacao };
  const redemption = await optional(consultComplementaryDataForApplicationInInvestmentFund(asked));
  return { ...fund, quantidadeDiaPrazoFinanceiroResgate: redemption?.quantidadeDiaPrazoFinanceiroResgate };
}

export async function requestTotal(codigoFundo: number): Promise<Cents> {
  const held = findHeld(codigoFundo, await getBalances());
  return held ? worthOf(held) : 0;
}

export interface HeldInFund {
  total: Cents;
  /** Without what belongs to a goal or secures a loan. */
  available: Cents;
}

/** What the customer has in a fund. */
export function usePosition(codigoFundo: number | string) {
  const { data, ...query } = onlyCurrent(useHoldings());
  const held = findHeld(codigoFundo, data);
  const position: HeldInFund = held
    ? { total: worthOf(held), available: Money.cents(held.valorSaldoDisponivel) }
    : { total: 0, available: 0 };
  return { ...query, data: data && position };
}

/** Pass null to wait with the request. */
export const useFund = (code: number | string | null) => useAnswer(findFund, code);

/** For one fund, or for all. If it's for one, the bank needn't repeat the fund's code. */
export async function loadCancellable(codigoFundo = 0): Promise<FundMovement[]> {
  if (!codigoFundo) return requestCancelTransactions();
  return (await getCancelTransactions({ codigoFundo })).map((movement) => ({ ...movement, codigoFundo }));
}
