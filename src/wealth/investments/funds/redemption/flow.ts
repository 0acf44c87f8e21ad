import { defineFlow } from '@/journeys/flow/flow';
import type { FundDetail, FundRequest } from '../operations';

export interface Redemption {
  fund: FundDetail;
  /** The order as checked by the bank, and at the end as carried out. */
  request?: FundRequest;
}

export const redemptionFlow = defineFlow<Redemption>({ steps: [{ name: 'RedemptionFund' }, { name: 'RedemptionConfirmation' }] });
