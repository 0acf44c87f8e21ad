import type { Navigation } from '@/core/navigation';
import { PAYMENT_NATURE, SCREEN_NAMES } from '../shared/tables';
import type { EntryName } from './entries';

export interface DetailParams {
  transaction?: EntryName;
  /** Set if the related payment's details are below this screen, so that its link can go back instead. */
  isFromTransactionFather?: boolean;
}

const screenOf = ({ natureza }: EntryName) =>
  natureza === PAYMENT_NATURE.CREDIT
    ? SCREEN_NAMES.PIX_TRANSACTION_RECEIVEMENT_DETAILS
    : SCREEN_NAMES.PIX_TRANSACTION_PAYMENT_DETAILS;

export function openDetail(transaction: EntryName, navigation: Navigation) {
  navigation.navigate(screenOf(transaction), { transaction });
}

/** Opens the original of a refund, or one of a payment's refunds. */
export function openRelated(transaction: EntryName, navigation: Navigation) {
  navigation.push(screenOf(transaction), { transaction, isFromTransactionFather: true });
}
