/*
 * Holds the draft that the redemption steps share and derives the totals from it. The typed
 * amounts are in cents, while the redemptions from the bank are in reais and are converted before
 * adding. Until the bank has answered, redemptions are missing and their sums are zero.
 */
import { type Cents, Money } from '@/core/text';
import { defineFlow } from '@/journeys/flow/flow';
import type { Movement } from '@/journeys/movement/movement';
import { afterTax, taxFacts } from '../../order/tax';
import type { DetailedGoal } from '../goal';
import type { DatedRedemption } from '../operations';

interface RedemptionDraft {
  goal: DetailedGoal;
  /** In cents, by the asset's code. */
  amounts: Record<number, Cents | undefined>;
  /** As checked by the bank, and at the end as carried out. */
  redemptions?: DatedRedemption[];
}

/**
 * Goes through the goal's assets rather than the typed amounts, so an asset without an entry
 * counts as 0.
 */
export const totalRansomAmount = ({ goal, amounts }: RedemptionDraft) =>
  Money.sum(goal.listaOcorrenciaTabela.map(({ codigoAtivoFinanceiro }) => amounts[codigoAtivoFinanceiro] ?? 0));

export const redeemedIn = ({ redemptions = [] }: RedemptionDraft) =>
  Money.sum(redemptions.map(({ valorResgate }) => Money.cents(valorResgate)));

const taxIn = ({ redemptions = [] }: RedemptionDraft) =>
  Money.sum(redemptions.map(({ valorImposto }) => Money.cents(valorImposto)));

/**
 * Gross and net are kept apart: R$ 150,00 with R$ 2,00 of tax gives an amount of 15_000 and 13_000
 * would be wrong for received, which is 14_800.
 */
export const redemptionOf = (draft: RedemptionDraft): Movement => ({
  does: 'redeem',
  amount: redeemedIn(draft),
  received: afterTax(redeemedIn(draft), taxIn(draft)),
  payee: `“${draft.goal.nomePersonalizadoContrato}”`,
});

export const taxFactsOf = (draft: RedemptionDraft) => taxFacts(redeemedIn(draft), taxIn(draft));

export const redemptionFlow = defineFlow<RedemptionDraft>({
  steps: [{ name: 'RedeemInvestmentStepOneScene' }, { name: 'RedeemInvestmentStepTwoScene' }],
});
