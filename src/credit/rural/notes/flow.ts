import { defineFlow } from '@/journeys/flow/flow';
import type { NoteTerms, OperationalLimit, SimulatedNote } from './operations';

interface PropertyOption {
  value: string;
  label: string;
}

/** The data from the first step, which the second one completes. */
export interface NoteDraft
  extends Partial<Omit<NoteTerms, 'quantidadeOcorrenciaImovel'>>,
    Partial<Pick<OperationalLimit, 'listaMercadoria'>> {
  /** The selected option of the property field. */
  listProperties?: PropertyOption;
  codigoImovelProducao?: number;
  simulated?: SimulatedNote;
}

export const noteFlow = defineFlow<NoteDraft>({
  steps: [{ name: 'RuralProductNoteFirstStep' }, { name: 'StepTwo' }, { name: 'RuralProductNoteContract' }],
});
