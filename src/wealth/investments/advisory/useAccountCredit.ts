/*
 * Asks the bank for a fund's redemption period and writes it as text, alerting the customer if the
 * request fails.
 */
import { useAnswer } from '@/core/query';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { consultComplementaryDataForApplicationInInvestmentFund } from '../order/operations';
import { PRODUCT, writeSettlement } from '../shared/products';
import type { SimulatedProduct } from './operations';

/** How many days it takes until redeemed money is in the account. Only exists for funds. */
export function useAccountCredit(product?: SimulatedProduct): string | undefined {
  // Hooks must run on each render, so the body is built even without a product. The enabled
  // condition then keeps it from being sent.
  const body = { codigoFundo: product?.codigoResgateLegado ?? 0, dataInicioAplicacao: product?.dataInicioAplicacao ?? '' };
  const { data, error } = useAnswer(consultComplementaryDataForApplicationInInvestmentFund, body, {
    enabled: product?.codigoProdutoInvestimentoFinanceiro === PRODUCT.FUND,
  });
  useErrorAlert(error);
  return data && writeSettlement(data.quantidadeDiaPrazoFinanceiroResgate);
}
