import type { QuoteDraft } from '../quote/product';
import type { PaymentTerms } from './payment/payment';
import type { People } from './people/people';
import type { DentalClient, DentalPlan, Quotation } from './records';

export interface DentalDraft extends QuoteDraft {
  /** The monthly plan that was chosen, then its yearly variants. */
  plans?: DentalPlan[];
  client?: DentalClient;
  /** The customer pays, and somebody else uses the plan. */
  isGift?: boolean;
  /** What the proposal was opened for the last time. */
  wasGift?: boolean;
  quotation?: Quotation;
  people?: People;
  terms?: PaymentTerms;
}
