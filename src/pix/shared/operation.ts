import { passesPilot } from './pilots';
import { pixProfile } from './profile';
import { OPERATION_TYPE, type OperationType, TRANSACTION_TYPE, type TransactionType } from './tables';

const transactions: Partial<Record<OperationType, TransactionType>> = {
  REQUEST_WITHDRAWAL_QR_CODE: TRANSACTION_TYPE.WITHDRAWAL,
  REFUND_WITHDRAWAL: TRANSACTION_TYPE.WITHDRAWAL,
  REQUEST_CHANGE_QR_CODE: TRANSACTION_TYPE.CHANGE,
  REFUND_PIX_CHANGE: TRANSACTION_TYPE.CHANGE,
  REFUND_BUY: TRANSACTION_TYPE.CHANGE,
};

/** Whether the payment or refund involves cash. */
export const parseTransactionPaymentType = (operation: OperationType): TransactionType =>
  transactions[operation] ?? TRANSACTION_TYPE.PAYMENT;

/** If the customer can't use change and withdrawals, their codes are treated as normal payments. */
export function offeredOperation(operation: OperationType = OPERATION_TYPE.PAYMENT): OperationType {
  const hasCash = parseTransactionPaymentType(operation) !== TRANSACTION_TYPE.PAYMENT;
  return hasCash && !passesPilot(pixProfile().cashPilot) ? OPERATION_TYPE.PAYMENT : operation;
}

/** Refunds of change and withdrawals have their own maximum amount. */
export const givesCashBack = (operation: OperationType) =>
  operation === OPERATION_TYPE.REFUND_PIX_CHANGE || operation === OPERATION_TYPE.REFUND_WITHDRAWAL;
