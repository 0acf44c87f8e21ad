import { KovBundleNavigation } from '@/core/bundles';
import { optional, orFailure } from '@/core/query';
import type { Cents } from '@/core/text';
import { defineQuote } from '@/insurance';
import { askToCancel } from '../askToCancel';
import { healthStep } from '../covers/health';
import { prevJrJourneyId, type SaleDraft } from '../draft';
import { sendAdjustJuniorEvent } from '../events';
import { contactSources } from '../hiring/contacts';
import { hiring } from '../hiring/hiring';
import { consultFundYields, type Framing, postFrameProductJuniorEducation, postValidateJuniorData } from './operations';

export interface EducationDraft extends SaleDraft {
  /** The monthly cost of the course in cents, and its duration in years. */
  studies?: { fee: Cents; years: number };
}

/** The funds and covers on offer. If the company tells none, the screen has to say why, and the customer goes on without them. */
export async function offeredFor(numeroSimulacao: number): Promise<Framing & { failure?: Error }> {
  const { data, failure } = await orFailure(postFrameProductJuniorEducation({ numeroSimulacao }));
  return { ...data, failure };
}

/** The funds with their yields, which need a separate request. */
export async function educationFunds(numeroSimulacao: number) {
  const { listaInvestimento = [], failure } = await offeredFor(numeroSimulacao);
  const { listaRentabilidade = [] } = (await optional(consultFundYields({ numeroSimulacao }))) ?? {};
  const list = listaInvestimento.map((fund) => ({ ...fund, ...listaRentabilidade.find(({ id }) => id === fund.id) }));
  return { list, failure };
}

async function validateChild({ child }: SaleDraft) {
  if (child) await postValidateJuniorData({ nome: child.name, cpf: child.cpf, dataNascimento: child.birthDay });
  return undefined;
}

export const educationSale = defineQuote<EducationDraft>({
  title: 'Plano de estudos',
  askToLeave() {
    sendAdjustJuniorEvent({ journeyId: prevJrJourneyId.EDUCATION }, 'KovSegPrevJrEduBTMFechar');
    return askToCancel();
  },
  leave: KovBundleNavigation.closeBundle,
  steps: [
    { name: 'NewJuniorBirthdayRodudoz', number: 1, save: validateChild },
    { name: 'JuniorEducationProducts', number: 1 },
    { name: 'JuniorEducationSimulation', number: 2 },
    { name: 'JuniorWalletCustomization', number: 2 },
    { name: 'JuniorEducationRisk', number: 3 },
    healthStep(3),
    { name: 'JuniorDebitDay', number: 3 },
    { name: 'WelcomeContact', number: 4 },
    { name: 'SaleSummary', number: 5 },
  ],
  contacts: contactSources,
  hiring,
});
