import { defineFlow } from '@/journeys/flow/flow';
import type { PaymentSource } from '@/journeys/source';
import type { OtherCard } from '../../quote/payment/OtherCardFields';
import type { Plan } from '../records';
import type { Sale } from '../sale';

export interface BondDraft {
  sale: Sale;
  plan: Plan;
  /** Paid once, not every month. The list in which the customer has found the plan decides that. */
  isSingle?: boolean;
  /** The customer has chosen a personal offer. */
  isOffer?: boolean;
  /** The payment method. A new choice replaces the earlier one. */
  source?: PaymentSource;
  /** The typed data of another bank's card. They are deleted when the payment screen closes. */
  otherCard?: OtherCard;
  day?: number;
}

export const CapFlow = defineFlow<BondDraft>({
  steps: [{ name: 'CapPlanScreen' }, { name: 'CapPaymentScreen' }, { name: 'ResumoTotal' }],
});
