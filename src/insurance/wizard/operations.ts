/*
 * Defines the three requests of a wizard: fetching its questions, sending the answers of a stage,
 * and sending everything as a policy change. All three identify the wizard by policy and journey,
 * and both reads fill in missing lists so that the screens can loop over them without checks.
 */
import { KovError } from '@/core/errors';
import { changePolicy } from '../endorsements/operations';
import { policySystem } from '../kit/systems';
import {
  type Questionnaire,
  readQuestionnaire,
  type WireQuestionnaire,
  type WizardComponent,
  type WizardUpdate,
} from './description';

/** Identifies a wizard for a policy. */
export interface WizardKey {
  proposalId: number;
  journey: string;
}

interface Description {
  questionnaires: Questionnaire[];
}
/**
 * Keyed by component id, so ids have to differ across the visited screens or one answer would
 * replace another.
 */
type Answers = { respostas: Record<string, WizardComponent['value']> };

export const fetchWizard = policySystem.get<WizardKey, Description, { questionnaires?: WireQuestionnaire[] }>(
  'v1/endossos/{proposalId}/questionario/{journey}',
  {
    read(answer) {
      const questionnaires = (answer.questionnaires ?? []).map(readQuestionnaire);
      // One questionnaire with a screen is enough. An empty list, or questionnaires that all lack
      // screens, becomes an error instead of a wizard with nothing to show.
      if (!questionnaires.some(({ screens }) => screens.length))
        throw new KovError('A seguradora não tem perguntas sobre este seguro agora.', { nothingDone: true });
      return { questionnaires };
    },
  },
);
/** Sends the answers so far. The insurer's answer can change the following screens. */
export const sendStage = policySystem.post<
  WizardKey & Answers & { screenId: string },
  WizardUpdate,
  Omit<WizardUpdate, 'questionnaires'> & { questionnaires?: WireQuestionnaire[] }
>('v1/endossos/{proposalId}/questionario/{journey}/etapa', {
  read: ({ questionnaires, ...update }) => ({ ...update, questionnaires: questionnaires?.map(readQuestionnaire) }),
});
export const sendWizard = changePolicy<WizardKey & Answers>('v1/endossos/{proposalId}/questionario/{journey}');
