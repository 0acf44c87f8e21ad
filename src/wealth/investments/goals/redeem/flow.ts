import { type Cents, Money } from '@/core/text';
import { defineFlow } from '@/journeys/flow/flow';
import type { Movement } from '@/journeys/movement/movement';
import type { DetailedGoal } from '../goal';
import type { DatedRedemption } from '../operations';

interface RedemptionDraft {
  goal: DetailedGoal;
  /** In cents, by the asset's code. */
  amounts: Record<number, Cents | undefined>;
  /** As checked by the bank, and at the end as carried out. */
  redemptions?: DatedRedemption[];
}

export const totalRansomAmount = ({ goal, amounts }: Pick<RedemptionDraft, 'goal' | 'amounts'>) =>
  Money.sum(goal.listaOcorrenciaTabela.map(({ codigoAtivoFinanceiro }) => amounts[codigoAtivoFinanceiro] ?? 0));

export const movementOf = ({ goal, redemptions = [] }: RedemptionDraft): Movement => ({
  does: 'redeem',
  amount: Money.sum(redemptions.map(({ valorResgate }) => Money.cents(valorResgate))),
  payee: `“${goal.nomePersonalizadoContrato}”`,
});

export const redemptionFlow = defineFlow<RedemptionDraft>({
  steps: [{ name: 'RedeemInvestmentStepOneScene' }, { name: 'RedeemInvestmentStepTwoScene' }],
});
