import { defineFlow } from '@/journeys/flow/flow';
import type { PaymentSource } from '@/journeys/source';
import type { OtherCard } from '../../quote/payment/other-card';
import type { Plan } from '../records';
import type { Sale } from '../sale';

export interface BondDraft {
  sale: Sale;
  plan: Plan;
  /** The plan was chosen from the customer's own offer. */
  isOffer?: boolean;
  /** One at a time: a new choice replaces the earlier one. */
  source?: PaymentSource;
  /** What the customer has typed of another bank's card. It goes with the payment screen. */
  otherCard?: OtherCard;
  day?: number;
}

export const CapFlow = defineFlow<BondDraft>({
  steps: [{ name: 'CapPlanScreen' }, { name: 'CapPaymentScreen' }, { name: 'ResumoTotal' }],
});
