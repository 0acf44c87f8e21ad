import type { ScreenProps } from '@/core/navigation';
import { fact } from '@/journeys/pages/fact';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { NOTES_TITLE } from '../NotePage';
import type { NoteKey } from '../operations';
import { toNotes } from '../toNotes';

export default function RuralProductNoteIssued({ navigation, route }: ScreenProps<NoteKey>) {
  const leave = () => toNotes(navigation);
  return (
    <ResultScreen
      navigation={navigation}
      heading={NOTES_TITLE}
      title="Cédula emitida"
      text="Assim que o banco registrar a cédula, o dinheiro entra na sua conta."
      details={fact('Contrato', String(route.params.codigoContratoOperacao))}
      next={{ label: 'Ver minhas cédulas', onPress: leave }}
      onClose={leave}
    />
  );
}
