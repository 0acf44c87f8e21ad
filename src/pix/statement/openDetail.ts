import type { Navigation } from '@/core/navigation';
import { PAYMENT_NATURE, SCREEN_NAMES } from '../shared/tables';
import type { EntryName } from './entries';

export interface DetailParams {
  transaction?: EntryName;
  /** With any value: the related Pix lies below on the stack, so the way to it is the way back. */
  isFromTransactionFather?: boolean;
}

const screenOf = ({ natureza }: EntryName) =>
  natureza === PAYMENT_NATURE.CREDIT
    ? SCREEN_NAMES.PIX_TRANSACTION_RECEIVEMENT_DETAILS
    : SCREEN_NAMES.PIX_TRANSACTION_PAYMENT_DETAILS;

export function openDetail(transaction: EntryName, navigation: Navigation) {
  const name = screenOf(transaction);
  navigation.navigate({ name, key: name, params: { transaction } satisfies DetailParams });
}

/** From a refund to the Pix that it gives back, or from that to one of its refunds. */
export function openRelated(transaction: EntryName, navigation: Navigation) {
  navigation.push({ name: screenOf(transaction), params: { transaction, isFromTransactionFather: true } satisfies DetailParams });
}
