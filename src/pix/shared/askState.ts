import { pgr } from './gateway';
import { getPaymentStatusByInt } from './states';

interface PaymentStateAnswer {
  codigoTipoEstado: number;
  textoComplementarErro?: string;
}
/** Answers with 404 if the bank doesn't know the payment yet. */
export const consultPaymentState = pgr.post<{ codigoIdentificadorPagamento: string }, PaymentStateAnswer>(
  'v2/bacen/consultaEstadoPagamento',
);

export interface State {
  /** A code in `PIX_ESTADO_PAGAMENTOS`. */
  state: number;
  bankText?: string;
}

/** Asks the bank what has become of a payment. */
export async function askState(endToEndId: string): Promise<State> {
  const answer = await consultPaymentState({ codigoIdentificadorPagamento: endToEndId });
  return { state: getPaymentStatusByInt(answer.codigoTipoEstado).code, bankText: answer.textoComplementarErro };
}
