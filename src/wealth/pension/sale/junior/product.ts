import { KovBundleNavigation } from '@/core/bundles';
import type { Cents } from '@/core/text';
import { Money } from '@/core/text';
import { defineQuote } from '@/insurance';
import { askToCancel } from '../askToCancel';
import { healthStep } from '../covers/health';
import { clientOf, type SaleDraft } from '../draft';
import { asksAboutDebit, hiring } from '../hiring/hiring';
import { readOffer } from '../operations';
import { postSimulateJunior } from './operations';

export const MONTHLY = 1;
export const SINGLE = 3;

export const PAYMENT_TYPES = [
  { id: String(MONTHLY), label: 'Todo mês' },
  { id: String(SINGLE), label: 'De uma vez só' },
];

/** In cents. A single contribution is an initial one without monthly ones. */
export interface Contributions {
  monthly: Cents;
  initial: Cents;
}

export interface JuniorDraft extends SaleDraft {
  /** The result of a simulated goal, if the customer continues with a plan for it. */
  planMembershipInformation?: Contributions;
}

/** If `reserve` is given, the pension company calculates the monthly contribution needed to reach it. */
export async function simulateJunior(draft: SaleDraft, { monthly, initial }: Contributions, reserve: Cents = 0) {
  const simulated = await postSimulateJunior({
    numeroIdentificarSimulacao: 0,
    textoFuncionario: clientOf(draft).indicadorFuncionarioKovara,
    valorContribuicaoMensal: Money.reais(monthly),
    valorContribuicaoExtraInicio: Money.reais(initial),
    valorReservaProjetado: Money.reais(reserve),
    textoTipoPlano: draft.typePlan,
    dataNascimentoJunior: draft.child?.birthDay,
    dadoProponente: { numeroSexo: draft.personalData.codigoSexoInt, dataNascimento: draft.personalData.dataNascimento },
  });
  return readOffer(simulated);
}

export const juniorSale = defineQuote<JuniorDraft>({
  title: 'Plano Júnior',
  askToLeave: askToCancel,
  leave: KovBundleNavigation.closeBundle,
  steps: [
    { name: 'NewJuniorBirthdayRodudoz', number: 1 },
    // The simulation is made for this child and type of plan.
    { name: 'JuniorContribution', number: 2, dependsOn: ({ child, typePlan }) => [child, typePlan] },
    { name: 'JuniorWalletCustomization', number: 3 },
    { name: 'JuniorRisk', number: 4 },
    healthStep(4),
    { name: 'JuniorDebitDay', number: 5, applies: asksAboutDebit },
    { name: 'NewJuniorResumeRodudoz', number: 6 },
  ],
  hiring,
});
