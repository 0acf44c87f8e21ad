import { defineFlow } from '@/journeys/flow/flow';
import type { Application } from '../plan/contracts/operations';
import type { Simulation } from '../plan/simulation';
import type { InvestorProfile } from '../profile/operations';
import type { SimulatedProduct, Suggestions } from './operations';

export interface SimulatorDraft {
  /** What was asked, in cents and months, and what the bank suggests for it. */
  asked?: { amount: number; months: number; profile: InvestorProfile; suggestions: Suggestions };
  /** One product is chosen … */
  product?: SimulatedProduct;
  /** When its redemption reaches the account: "D+1". */
  accountCredit?: string;
  /** … or the whole suggested portfolio. */
  simulation?: Simulation;
  /** Of the contract that was made for it and still lacks its investment. */
  contractCode?: number;
  investments?: Application[];
}

export const simulatorFlow = defineFlow<SimulatorDraft>({
  steps: [
    { name: 'AmountPeriodEntryScreen' },
    { name: 'ProductSuggestionTabs' },
    { name: 'ContractingApplicationSimulatorFunc' },
    { name: 'SuggestedPortfolioScene' },
    { name: 'SuggestedPortfolioConfirmation' },
  ],
});
