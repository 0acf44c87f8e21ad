import { gateway } from '@/core/request';
import { isYes } from '@/core/text';
import { record } from '../record';

const imb = gateway('imb');

/** A home loan that the customer is repaying. */
export const FinancingOperation = record({
  operationSystemNumber: ['numeroOperacaoSistemaCondutor', ''],
  lineCreditCode: ['codigoLinhaCredito', 0],
  lineCreditText: ['textoLinhaCredito', ''],
  /** "S" if the instalments are debited automatically, otherwise they are paid by slip. */
  isDebited: ['indicadorDebitoConta', ''],
  nextAmount: ['valorProximaParcela', undefined as number | undefined],
  /** "31/12/2030" */
  nextDay: ['dataProximaParcela', ''],
});
export type FinancingOperation = ReturnType<typeof FinancingOperation>;
type OperationEntry = NonNullable<Parameters<typeof FinancingOperation>[0]>;

export const listFinancings = imb.post<void, FinancingOperation[], { listaOperacao?: OperationEntry[] }>('v1/operacoes/listar', {
  read: ({ listaOperacao = [] }) => listaOperacao.map(FinancingOperation),
});

const OperationState = record({
  accountingStateCode: ['codigoEstadoContabil', 0],
  operationalStateCode: ['codigoEstadoOperacional', 0],
  lossOperationIndicator: ['indicadorOperacaoPerda', ''],
  renegociateOperationIndicator: ['indicadorOperacaoRenegociacao', ''],
});
export type OperationState = ReturnType<typeof OperationState>;
export const consultOperationData = imb.post<{ numeroOperacao: string }, OperationState, Parameters<typeof OperationState>[0]>(
  'v1/operacoes/estado',
  { read: OperationState },
);

/** The fund's money can't be used for written-off or renegotiated loans. */
export const isUsable = ({ lossOperationIndicator, renegociateOperationIndicator }: OperationState) =>
  !isYes(lossOperationIndicator) && !isYes(renegociateOperationIndicator);
