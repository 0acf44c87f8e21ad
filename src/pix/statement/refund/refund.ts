import { type Cents, Money } from '@/core/text';
import { amountProblem } from '../../payment/draft';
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
}

export const operationOf = ({ type }: RefundParams) => offeredOperation(type || undefined);

/** In cents. 0 if the bank hasn't sent a maximum. */
export const maximumOf = (params: RefundParams) =>
  Money.cents((givesCashBack(operationOf(params)) ? params.valorMaximoDevolverRetirada : params.valorMaximoDevolucao) ?? 0);

/** Error text for the typed amount, or undefined. Both amounts are in cents. */
export function verifyValidRefund(amount: Cents, maximum: Cents): string | undefined {
  return amountProblem(amount) ?? (amount <= maximum ? undefined : 'O valor digitado é maior que o permitido para a transação');
}
