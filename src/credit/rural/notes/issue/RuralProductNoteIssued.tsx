/*
 * Confirms that a note was issued and shows its amount, the money to be received and the contract
 * number. All values come from the route parameters that the contract screen passes when it
 * finishes the flow, so nothing is loaded here. Closing the screen leads to the notes through
 * toNotes.
 */
import type { ScreenProps } from '@/core/navigation';
import { inReais } from '@/core/text';
import { fact } from '@/journeys/pages/fact';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import type { NoteKey, NoteTerms, SimulatedNote } from '../operations';
import { toNotes } from '../toNotes';

type Props = ScreenProps<NoteKey & Pick<NoteTerms, 'valorContratoOperacao'> & Pick<SimulatedNote, 'valorLiberado'>>;

export default function RuralProductNoteIssued({ navigation, route }: Props) {
  const { codigoContratoOperacao, valorContratoOperacao, valorLiberado } = route.params;
  return (
    <ResultScreen
      title="Cédula emitida"
      amount={inReais(valorContratoOperacao)}
      text="Assim que o banco registrar a cédula, o dinheiro entra na sua conta."
      details={[...fact('Você recebe', inReais(valorLiberado)), ...fact('Contrato', String(codigoContratoOperacao))]}
      next={{ label: 'Ver minhas cédulas' }}
      onClose={() => toNotes(navigation)}
    />
  );
}
