import type { QuoteDraft } from '../quote/quote';
import type { PaymentTerms } from './payment/payment';
import type { People } from './people/people';
import type { DentalClient, DentalPlan, Quotation } from './records';

export interface DentalDraft extends QuoteDraft {
  /** First the chosen monthly plan, later also its yearly variants. */
  plans?: DentalPlan[];
  client?: DentalClient;
  /** The customer pays the plan for someone else. */
  isGift?: boolean;
  /** Whether it was a gift when the proposal was last opened. */
  wasGift?: boolean;
  quotation?: Quotation;
  people?: People;
  terms?: PaymentTerms;
}
