import { defineFlow } from '@/journeys/flow/flow';
import type { Refund, SchedulingData } from './operations';

export interface RefundDraft {
  refund?: Refund;
  data?: SchedulingData;
  /** The name of the bank, if it is a different one. */
  bankName?: string;
}

export const refundFlow = defineFlow<RefundDraft>({
  steps: [{ name: 'IRFRefundSchedule' }, { name: 'IRFRefundConfirmation' }],
});
