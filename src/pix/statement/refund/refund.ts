import { Money } from '@/core/text';
import { givesCashBack, offeredOperation } from '../../shared/operation';
import type { OperationType, PaymentOrigin } from '../../shared/tables';
import type { EntryName } from '../entries';

/** What "PixRefund" is opened with. The receiver of a refund is who has paid the Pix. Amounts are reais. */
export interface RefundParams {
  /** The Pix to give back. */
  transaction: EntryName;
  nomeRecebedor?: string;
  nomeBancoRecebedor?: string;
  cpfCnpjRecebedor?: string | number;
  pjRecebedor?: boolean;
  valorMaximoDevolucao?: number;
  /** Of the change or the withdrawal. */
  valorMaximoDevolverRetirada?: number;
  paymentOrigin?: PaymentOrigin;
  /** The part to give back. 0: the Pix has only one. */
  type?: OperationType | 0;
  refundWithdrawalChange?: boolean;
  /** What that part had been. */
  originalValue?: number | null;
}

export const operationOf = ({ type }: RefundParams) => offeredOperation(type || undefined);

/** In cents. Where the bank has told none, nothing can be given back. */
export const maximumOf = (params: RefundParams) =>
  Money.cents((givesCashBack(operationOf(params)) ? params.valorMaximoDevolverRetirada : params.valorMaximoDevolucao) ?? 0);

/** What is wrong with the typed amount, in the customer's words. Both in cents. */
export function verifyValidRefund(amount: number, maximum: number): string | undefined {
  if (!(amount > 0)) return 'O valor do pagamento deve ser maior que R$ 0,00';
  return amount <= maximum ? undefined : 'O valor digitado é maior que o permitido para a transação';
}
