import { CreditLineCodes } from '../lines/codes';
import { listCreditOperations } from './operations';

const RUNNING = 2;

/**
 * Whether the customer has taken the tax refund in advance and hasn't repaid that yet. Until then, the refund goes to the account from
 * which the loan is debited.
 */
export async function owesRefundAdvance(): Promise<boolean> {
  const { listaOperacao = [] } = await listCreditOperations();
  return listaOperacao.some(
    ({ codigoLinhaCredito, codigoEstadoAtualContrato }) =>
      codigoLinhaCredito === CreditLineCodes.ANTECIPE_IRPF && codigoEstadoAtualContrato === RUNNING,
  );
}
