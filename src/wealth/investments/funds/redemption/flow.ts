import { defineFlow } from '@/journeys/flow/flow';
import type { FundDetail, FundRequest } from '../operations';

export interface Redemption {
  fund: FundDetail;
  /** As the bank has checked it, and in the end as it has carried it out. */
  request?: FundRequest;
}

export const redemptionFlow = defineFlow<Redemption>({ steps: [{ name: 'RedemptionFund' }, { name: 'RedemptionConfirmation' }] });
