import { isYes } from '@/core/text';
import { CreditLineCodes } from '../lines/codes';
import { hasEnded, listCreditOperations } from './operations';

/**
 * Whether the customer has taken the tax refund in advance and hasn't repaid that yet. Until then, the refund goes to the account from
 * which the loan is debited.
 */
export async function owesRefundAdvance(): Promise<boolean> {
  const { listaOperacao = [] } = await listCreditOperations();
  return listaOperacao.some(
    (operation) =>
      operation.codigoLinhaCredito === CreditLineCodes.ANTECIPE_IRPF &&
      !isYes(operation.indicadorProposta) &&
      !hasEnded(operation),
  );
}
