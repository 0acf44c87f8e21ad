import { type Cents, countOf, Money } from '@/core/text';
import { defineFlow } from '@/journeys/flow/flow';
import type { Movement } from '@/journeys/movement/movement';
import type { Goal } from '../goal';
import type { redeemFromGoal } from '../operations';

interface RedemptionDraft {
  goal: Goal;
  /** In cents, by the asset's code. */
  amounts: Record<number, Cents | undefined>;
  redeemed?: Awaited<ReturnType<typeof redeemFromGoal>>['listaAtivoResgate'];
}

export const chosenIn = ({ goal, amounts }: RedemptionDraft) =>
  goal.listaOcorrenciaTabela.flatMap((asset) => {
    const cents = amounts[asset.codigoAtivoFinanceiro];
    return cents && cents > 0 ? [{ asset, cents }] : [];
  });

export const totalRansomAmount = (draft: RedemptionDraft) => Money.sum(chosenIn(draft).map(({ cents }) => cents));

export const movementOf = (draft: RedemptionDraft): Movement => ({
  does: 'redeem',
  amount: totalRansomAmount(draft),
  payee: `“${draft.goal.nomePersonalizadoContrato}”`,
});

export const writeArrival = (days: number) => (days === 0 ? 'na conta hoje' : `na conta em ${countOf(days, 'dia')}`);

export const redemptionFlow = defineFlow<RedemptionDraft>({
  steps: [
    {
      name: 'RedeemInvestmentStepOneScene',
      validate: (draft) =>
        totalRansomAmount(draft) > 0 ? undefined : 'Informe quanto quer resgatar de pelo menos um investimento.',
    },
    { name: 'RedeemInvestmentStepTwoScene' },
  ],
});
