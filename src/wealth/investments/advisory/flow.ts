import { type Cents, Money } from '@/core/text';
import { defineFlow } from '@/journeys/flow/flow';
import type { Movement } from '@/journeys/movement/movement';
import { CURRENT_ACCOUNT } from '@/journeys/source/source';
import type { Application } from '../plan/contracts/operations';
import type { Simulation } from '../plan/simulation';
import type { InvestorProfile } from '../profile/operations';
import type { SimulatedProduct, Suggestions } from './operations';

export interface SimulatorDraft {
  /** The requested amount in cents and the period in months, with the bank's suggestions for it. */
  asked?: { amount: Cents; months: number; profile: InvestorProfile; suggestions: Suggestions };
  /** Set if the customer has chosen a single product. */
  product?: SimulatedProduct;
  /** When the money is paid out after redeeming, for example "D+1". */
  accountCredit?: string;
  /** Set if the customer has chosen the whole suggested portfolio. */
  simulation?: Simulation;
  investments?: Application[];
}

export const investmentOf = ({ valorAplicacaoInicio, nomeAtivoFinanceiro }: SimulatedProduct): Movement => ({
  does: 'invest',
  amount: Money.cents(valorAplicacaoInicio),
  payee: nomeAtivoFinanceiro,
  source: CURRENT_ACCOUNT,
});

export const simulatorFlow = defineFlow<SimulatorDraft>({
  steps: [
    { name: 'AmountPeriodEntryScreen' },
    { name: 'ProductSuggestionTabs' },
    { name: 'ContractingApplicationSimulatorFunc' },
    { name: 'SuggestedPortfolioScene' },
    { name: 'SuggestedPortfolioConfirmation' },
  ],
});
