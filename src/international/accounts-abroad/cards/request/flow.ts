/*
 * Defines the steps of a card request and the draft they share. A dependent's request only asks
 * for the person and the delivery, while the customer's own asks for employment, housing and one
 * of two housing forms before the delivery.
 */
import { defineFlow } from '@/journeys/flow/flow';
import type { Step } from '@/journeys/flow/steps';
import type { ContaKey } from '../../account/operations';
import type { CardRequest } from '../operations';

/**
 * The account's keys are left out because the last step adds them when it sends.
 */
interface RequestDraft extends Omit<CardRequest, keyof ContaKey> {
  isForDependent: boolean;
  nomeDependente?: string;
  protocolo?: string;
}

/** Whether the customer owns the home, and pays no rent. */
export const ownsHome = ({ codigoEstadoHabitacao }: RequestDraft) => codigoEstadoHabitacao === 1;
const isOwn = ({ isForDependent }: RequestDraft) => !isForDependent;

export const requestSteps: Step<RequestDraft>[] = [
  { name: 'DadosDependente', applies: ({ isForDependent }) => isForDependent },
  { name: 'SituacaoEmprego', applies: isOwn },
  { name: 'SituacaoHabitacional', applies: isOwn },
  { name: 'ConfigurarTempoHabitacao', applies: (draft) => isOwn(draft) && ownsHome(draft) },
  {
    name: 'ConfigurarValorTempoHabitacao',
    // As long as the housing code is unknown, `ownsHome` is false and this step applies.
    applies: (draft) => isOwn(draft) && !ownsHome(draft),
    // Codes 2 and 3 both lead to this step, so `applies` can't tell when one replaces the other.
    // The code itself can.
    dependsOn: ({ codigoEstadoHabitacao }) => codigoEstadoHabitacao,
  },
  { name: 'ModalidadeEntrega' },
];

/** New requests never contain data of earlier ones. */
export const requestFlow = defineFlow({ steps: requestSteps });
