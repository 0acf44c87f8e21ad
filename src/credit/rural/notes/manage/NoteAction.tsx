/*
 * Offers the one action that a note's state permits, settling or cancelling, as a button. Settling
 * is handed to openSettlement, while cancelling is signed here and ends on its own result screen.
 */
import type { Navigation } from '@/core/navigation';
import { Button } from '@/design-system/components/press/Button';
import { sign } from '@/journeys/order/sign';
import { bankDay } from '@/journeys/source/bankDay';
import { NoteState } from '../codes';
import { tellFailure } from '../failures';
import { findListed, type RuralNote } from '../findNote';
import { cancelarCPR } from '../operations';
import { openSettlement } from './openSettlement';
import { isPossible } from './purposes';

interface Props {
  note: RuralNote;
  navigation: Navigation;
}

/** The possible action for a note, depending on its state. Notes that have ended have none. */
export function NoteAction({ note, navigation }: Props) {
  const { codigoContratoOperacao, dataEmissaoCedula, dataVencimentoCedula, textoEstadoCedula } = note;
  const key = { codigoContratoOperacao };

  async function cancel() {
    const done = await sign({
      title: `Cancelar a cédula ${codigoContratoOperacao}`,
      length: 6,
      tell: tellFailure,
      repeatable: true,
      send: (password) => cancelarCPR(key, password),
      // Reads the note's state from the list and takes CANCELLED as proof that the order was
      // carried out. The list gives no time of cancellation, so the answer has just the bank's
      // current day. A note in another state, or no longer listed, gives undefined.
      async lookUp() {
        const listed = await findListed(note);
        return listed?.textoEstadoCedula === NoteState.CANCELLED ? { dataCancelamento: bankDay() } : undefined;
      },
    });
    if (done) {
      const dates = { dataEmissaoCedula, dataVencimentoCedula };
      // Replaces the note's screen, so that going back doesn't return to a cancel button for a
      // cancelled note.
      navigation.replace('RuralProductNoteCancelled', { ...dates, ...key, ...done.answer });
    }
  }

  // Settling is checked first, so it wins if a state should permit both.
  if (isPossible.settle(textoEstadoCedula)) {
    return <Button label="Liquidar cédula" onPress={() => void openSettlement(note, navigation)} />;
  }
  if (!isPossible.cancel(textoEstadoCedula)) return null;
  return <Button label="Cancelar cédula" kind="critical" onPress={() => void cancel()} />;
}
