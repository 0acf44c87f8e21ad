import { optional } from '@/core/query';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { type CreditOperation, type CreditOperations, hasEnded, listCreditOperations } from '../../contracts/operations';
import { trackingOf } from '../../shared/events';
import { loadLimit } from '../operations';

export function filtrarEstadosOpValidos({ listaOperacao }: CreditOperations): CreditOperations {
  const kept = listaOperacao?.filter((each) => !hasEnded(each));
  return { listaOperacao: kept, quantidadeOperacao: kept?.length };
}

/** Customers without an account also see loans that have ended. */
export function loansOf(record: CreditOperations, isHolder: boolean): CreditOperation[] {
  const { quantidadeOperacao, listaOperacao = [] } = isHolder ? filtrarEstadosOpValidos(record) : record;
  return quantidadeOperacao === 0 ? [] : listaOperacao;
}

export async function loadData() {
  const [record, loanLimit] = await Promise.all([listCreditOperations(), optional(loadLimit())]);
  return { loans: loansOf(record, !KovUser.isNaoCorrentista()), limit: Money.cents(loanLimit?.valorLimiteDisponivel) };
}

/** The parameters of "LoanDetails". The home screen passes the same ones. */
export const detailsOf = (operation: CreditOperation) => ({
  numberOperation: operation.numeroContratoOperacao,
  creditAmout: operation.valorTotalFinanciadoContrato,
  parcels: operation.quantidadeParcelaContrato,
  creditLine: operation.textoLinhaCredito,
  creditLineCode: operation.codigoLinhaCredito,
  proposedIndicator: operation.indicadorProposta,
  operationDocNumber: operation.numeroDocumentoOperacao,
  ...trackingOf(operation.codigoLinhaCredito),
});
export interface LoanParams extends Omit<ReturnType<typeof detailsOf>, 'codeLine' | 'creditLineCode' | 'trackingOptions'> {
  codeLine?: number | string;
  creditLineCode: number | string;
}
