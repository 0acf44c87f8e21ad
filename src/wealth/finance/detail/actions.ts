/*
 * Lets a customer hide, rename or delete one entry. The first two go through `changeEntry`, whose
 * callback sends the request and then returns the changed fields under the names that an entry
 * has. Deleting asks for consent first and reports through `onGone`, since no entry is left to
 * update.
 */
import { showToast } from '@/design-system/components/overlay/showToast';
import { ask } from '@/journeys/asking/ask';
import { askName } from '@/journeys/asking/askName';
import { alertError, run } from '@/journeys/task/run';
import { Unconfirmed } from '@/journeys/task/uncertain';
import { type FinanceEntry, inRequest } from '../entries/entry';
import { changeEntry } from '../entries/lists';
import { yesNo } from '../shared/gateway';
import { fetchChangeNameEvent, fetchHideEvent, MAX_NAME_LENGTH, onDeleteEvent } from './operations';

export const hide = (entry: FinanceEntry, isHidden: boolean) =>
  changeEntry(entry, async () => {
    const said = { indicadorOcultarTransacao: yesNo(isHidden) };
    await fetchHideEvent({ ...inRequest(entry), ...said });
    return said;
  });

export async function rename(entry: FinanceEntry) {
  const initial = entry.textoDescricaoTransacao.slice(0, MAX_NAME_LENGTH);
  const name = await askName(
    { title: 'Qual o novo nome para este lançamento?' },
    { initial, maxLength: MAX_NAME_LENGTH, yes: 'Confirmar', missing: 'Dê um nome ao lançamento.' },
  );
  // The comparison is with the shortened name. If a description has 60 characters, its first 50
  // are offered, and confirming them untouched sends nothing.
  if (!name || name === initial) return;
  await changeEntry(entry, async () => {
    // The request and the entry name this text differently, so the returned object can't simply
    // repeat what was sent.
    await fetchChangeNameEvent({ ...inRequest(entry), textoDescricao: name });
    return { textoDescricaoTransacao: name };
  });
}

export async function remove({ numeroTransacaoInstituicaoParticipante }: FinanceEntry, onGone: () => void) {
  const agrees = await ask({
    title: 'Deseja excluir o lançamento?',
    text: 'Ele deixa de aparecer no extrato e nos gráficos.',
    yes: 'EXCLUIR',
    no: 'CANCELAR',
    critical: true,
  });
  if (!agrees) return;
  const isDeleted = await run(
    () => onDeleteEvent({ numeroTransacaoInstituicaoParticipante }),
    (failure) => {
      if (failure instanceof Unconfirmed) onGone(); // the entry may no longer exist
      alertError(failure);
    },
  );
  // The failure handler has already called `onGone` where that was needed, so returning here
  // avoids a second call and the message of success.
  if (!isDeleted) return;
  onGone();
  showToast({ message: 'Lançamento excluído.' });
}
