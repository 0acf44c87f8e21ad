/*
 * Defines the contribution flow: the draft its screens share, the order of its steps, and how a
 * draft is described as a movement of money.
 */
import type { Cents } from '@/core/text';
import { defineFlow } from '@/journeys/flow/flow';
import type { Movement } from '@/journeys/movement/movement';
import { CURRENT_ACCOUNT } from '@/journeys/source/source';
import type { Distribution } from '../distribution/distribution';
import type { Registration } from '../shared/plan';
import type { Contributed } from './operations';

/**
 * Filled in along the way: the plan and amount come first, then the distribution, and the last two
 * fields once the contribution is confirmed.
 */
export interface Contribution {
  registration: Registration;
  /** In cents. */
  amount: Cents;
  /** Missing if the pension company decides. */
  distribution?: Distribution;
  dataSuccess?: Contributed;
  /** Only for contributions by Pix. */
  qrCodeString?: string;
}

/**
 * Describes a debit from the current account; the confirmation step removes the source for a Pix.
 */
export const contributionOf = ({ registration, amount }: Contribution): Movement => ({
  does: 'contribute',
  amount,
  payee: registration.textoNomePlano,
  source: CURRENT_ACCOUNT,
});

/**
 * The success screen isn't a step: the confirmation reaches it through `finish`.
 */
export const contributionFlow = defineFlow<Contribution>({
  steps: [
    { name: 'ExtraContributionSimulation' },
    { name: 'ExtraContributionDistribution' },
    { name: 'ExtraContributionConfirmation' },
  ],
});
