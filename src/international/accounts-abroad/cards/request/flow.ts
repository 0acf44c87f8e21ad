import { defineFlow } from '@/journeys/flow/flow';
import type { Step } from '@/journeys/flow/steps';
import type { CardRequest } from '../operations';

interface RequestDraft extends CardRequest {
  isForDependent: boolean;
  nomeDependente?: string;
  protocolo?: string;
}

const isOwn = ({ isForDependent }: RequestDraft) => !isForDependent;
/** Who lives in a home of their own pays no rent for it. */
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
  },
  { name: 'ModalidadeEntrega' },
];

/** Every request begins with nothing of the last one. */
export const requestFlow = defineFlow({ steps: requestSteps });
