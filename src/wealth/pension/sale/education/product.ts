import { optional } from '@/core/query';
import type { Cents } from '@/core/text';
import { defineQuote } from '@/insurance';
import { fundIn } from '../../shared/operations';
import { closeBundle, PensionExceptions } from '../../shared/PensionExceptions';
import { askToCancel } from '../askToCancel';
import { healthStep } from '../covers/health';
import { prevJrJourneyId, type SaleDraft } from '../draft';
import { sendAdjustJuniorEvent } from '../events';
import { contactSources } from '../hiring/contacts';
import { hiring } from '../hiring/hiring';
import { consultFundYields, postFrameProductJuniorEducation, postValidateJuniorData } from './operations';

export interface EducationDraft extends SaleDraft {
  /** The monthly cost of the course in cents, and its duration in years. */
  studies?: { fee: Cents; years: number };
}

/** Here the funds' yields need a separate request. */
export async function educationFunds(numeroSimulacao: number) {
  const { listaInvestimento = [] } = await postFrameProductJuniorEducation({ numeroSimulacao });
  const { listaRentabilidade = [] } = (await optional(consultFundYields({ numeroSimulacao }))) ?? {};
  const yields = listaRentabilidade.map(fundIn);
  return listaInvestimento.map(fundIn).map((fund) => ({ ...fund, ...yields.find(({ id }) => id === fund.id) }));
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
  leave: closeBundle,
  tellFailure: (error) => PensionExceptions.stay(error),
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
