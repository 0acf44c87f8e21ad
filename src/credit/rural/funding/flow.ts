import type { Navigation } from '@/core/navigation';
import { defineFlow } from '@/journeys/flow/flow';
import type { BankableItem } from './operations';

/** What the customer wants to grow or raise. The bank creates the proposal when this is saved. */
export interface FundingDraft {
  isPecuario: boolean;
  /** The possible ways to grow or raise the chosen item. */
  options: BankableItem[];
  /** In hectares or animals. */
  size: number;
  productivity?: number;
  /** The proposal number and the data that it was saved with, so that another try doesn't create a second proposal. */
  saved?: { numeroProposta: number; of: string };
}

export const fundingFlow = defineFlow<FundingDraft>({ steps: [{ name: 'FundingScene' }, { name: 'ProductivityScene' }] });

export const beginFunding = (navigation: Navigation) =>
  fundingFlow.begin({ isPecuario: false, options: [], size: 0 }, navigation);
