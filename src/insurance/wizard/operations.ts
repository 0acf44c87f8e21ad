import type { Outcome } from '../endorsements/operations';
import { policySystem } from '../kit/systems';
import type { Questionnaire, WizardComponent, WizardUpdate } from './description';

/** A wizard about one policy. */
export interface WizardKey {
  proposalId: number;
  journey: string;
}

type Answers = { respostas: Record<string, WizardComponent['value']> };

export const fetchWizard = policySystem.get<WizardKey, { questionnaires: Questionnaire[] }>(
  'v1/endossos/{proposalId}/questionario/{journey}',
);
/** What was answered so far. The answer changes what comes. */
export const sendStage = policySystem.post<WizardKey & Answers & { screenId: string }, WizardUpdate>(
  'v1/endossos/{proposalId}/questionario/{journey}/etapa',
);
export const sendWizard = policySystem.put<WizardKey & Answers, Outcome>('v1/endossos/{proposalId}/questionario/{journey}', {
  signed: true,
});
