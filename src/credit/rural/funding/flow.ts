import type { Navigation } from '@/core/navigation';
import { defineFlow } from '@/journeys/flow/flow';
import type { BankableItem } from './operations';

/** What the customer wants to grow or raise. The proposal begins once the bank has saved it. */
export interface FundingDraft {
  isPecuario: boolean;
  /** All ways to grow or raise the chosen item. */
  options: BankableItem[];
  /** In hectares or heads. */
  size: number;
  productivity?: number;
  /** What the bank has saved under which number: a second try after a failure saves nothing twice. */
  saved?: { numeroProposta: number; of: string };
}

export const fundingFlow = defineFlow<FundingDraft>({ steps: [{ name: 'FundingScene' }, { name: 'ProductivityScene' }] });

export const beginFunding = (navigation: Navigation) =>
  fundingFlow.begin({ isPecuario: false, options: [], size: 0 }, navigation);
