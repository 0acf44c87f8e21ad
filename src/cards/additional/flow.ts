import { type Cents, writeMoney } from '@/core/text';
import type { Delivery } from '@/journeys/address/delivery';
import { defineFlow } from '@/journeys/flow/flow';
import type { CardParams } from '../store';
import type { Bearer } from './operations';

export interface AdditionalRequest extends CardParams {
  user?: Bearer;
  addresses?: Delivery[];
  address?: Delivery;
  limit?: Cents;
}

export const additionalFlow = defineFlow<AdditionalRequest>({
  steps: [
    { name: 'DocumentsRequiredToAddCard' },
    { name: 'AdditionalCardLimit' },
    { name: 'ShippingAddress' },
    { name: 'ConfirmationAdditionalCard' },
  ],
});

/** If the account's limit isn't known, the bank decides. */
export function checkLimit(limit: Cents, ofAccount?: Cents) {
  if (limit <= 0) return 'Digite o limite';
  if (ofAccount !== undefined && limit > ofAccount) return `O limite vai até ${writeMoney(ofAccount)}`;
}

/** Masks every other group of three characters. The first character and the separators stay visible. */
export function formatMaskLgpd(text: string): string {
  let counted = 0;
  return text.replace(/(?!^)[^ /.-]/gu, (character) => (counted++ % 6 < 3 ? '*' : character));
}
