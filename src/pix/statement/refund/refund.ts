import { type Cents, Money } from '@/core/text';
import { amountProblem, type PixDraft } from '../../payment/draft';
import { givesCashBack, offeredOperation } from '../../shared/operation';
import type { OperationType, PaymentOrigin } from '../../shared/tables';
import type { EntryName } from '../entries';

/** Parameters of the screen "PixRefund". The recipient of a refund is the original payer. Amounts are in reais. */
export interface RefundParams {
  /** The payment to refund. */
  transaction: EntryName;
  nomeRecebedor?: string;
  nomeBancoRecebedor?: string;
  cpfCnpjRecebedor?: string | number;
  pjRecebedor?: boolean;
  valorMaximoDevolucao?: number;
  /** For change or a withdrawal. */
  valorMaximoDevolverRetirada?: number;
  paymentOrigin?: PaymentOrigin;
  /** The part to refund. 0 if the payment has only one. */
  type?: OperationType | 0;
  refundWithdrawalChange?: boolean;
  /** The original amount of that part. */
  originalValue?: number | null;
  /** The payment to refund, for the result. */
  valorPagamentoOriginal?: number;
  timestampPagamentoOriginal?: string;
  textoInformativoPagamentoOriginal?: string;
}

export const operationOf = ({ type }: RefundParams) => offeredOperation(type || undefined);

export const refundedIn = ({
  valorPagamentoOriginal: amount,
  timestampPagamentoOriginal: moment,
  textoInformativoPagamentoOriginal: text,
}: RefundParams): PixDraft['refunded'] => (amount ? { amount: Money.cents(amount), moment, text } : undefined);

/** In cents. 0 if the bank hasn't sent a maximum. */
export const maximumOf = (params: RefundParams) =>
  Money.cents((givesCashBack(operationOf(params)) ? params.valorMaximoDevolverRetirada : params.valorMaximoDevolucao) ?? 0);

/** Error text for the typed amount, or undefined. Both amounts are in cents. */
export function verifyValidRefund(amount: Cents, maximum: Cents): string | undefined {
  return amountProblem(amount) ?? (amount <= maximum ? undefined : 'O valor digitado é maior que o permitido para a transação');
}
