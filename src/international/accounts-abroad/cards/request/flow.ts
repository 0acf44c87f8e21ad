import { defineFlow } from '@/journeys/flow/flow';
import type { Step } from '@/journeys/flow/steps';
import type { ContaKey } from '../../account/operations';
import type { CardRequest } from '../operations';

interface RequestDraft extends Omit<CardRequest, keyof ContaKey> {
  isForDependent: boolean;
  nomeDependente?: string;
  protocolo?: string;
}

const isOwn = ({ isForDependent }: RequestDraft) => !isForDependent;
/** The code for customers who own their home and pay no rent. */
const OWN_HOME = 1;

export const requestSteps: Step<RequestDraft>[] = [
  { name: 'DadosDependente', applies: ({ isForDependent }) => isForDependent },
  { name: 'SituacaoEmprego', applies: isOwn },
  { name: 'SituacaoHabitacional', applies: isOwn },
  {
    name: 'ConfigurarTempoHabitacao',
    applies: (draft) => isOwn(draft) && draft.codigoEstadoHabitacao === OWN_HOME,
  },
  {
    name: 'ConfigurarValorTempoHabitacao',
    applies: (draft) => isOwn(draft) && draft.codigoEstadoHabitacao !== OWN_HOME,
    dependsOn: ({ codigoEstadoHabitacao }) => codigoEstadoHabitacao,
  },
  { name: 'ModalidadeEntrega' },
];

/** New requests never contain data of earlier ones. */
export const requestFlow = defineFlow({ steps: requestSteps });
