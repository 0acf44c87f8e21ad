import { defineFlow } from '@/journeys/flow/flow';
import type { NoteTerms, OperationalLimit, SimulatedNote } from './operations';

interface PropertyOption {
  value: string;
  label: string;
}

/** What the first step says of the note, and the second adds. */
export interface NoteDraft
  extends Partial<Omit<NoteTerms, 'quantidadeOcorrenciaImovel'>>,
    Partial<Pick<OperationalLimit, 'listaMercadoria'>> {
  /** The option of the chosen property. */
  listProperties?: PropertyOption;
  codigoImovelProducao?: number;
  simulated?: SimulatedNote;
}

export const noteFlow = defineFlow<NoteDraft>({
  steps: [{ name: 'RuralProductNoteFirstStep' }, { name: 'StepTwo' }, { name: 'RuralProductNoteContract' }],
});
