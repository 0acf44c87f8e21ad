import { showToast } from '@/design-system/components/overlay/showToast';
import { askInSheet } from '@/journeys/asking/askInSheet';
import { type FinanceEntry, inRequest } from '../entries/entry';
import { askName } from '../shared/askName';
import { change } from '../shared/change';
import { yesNo } from '../shared/gateway';
import { fetchChangeNameEvent, fetchHideEvent, MAX_NAME_LENGTH, onDeleteEvent } from './operations';

export const hide = (entry: FinanceEntry, isHidden: boolean) =>
  change(() => fetchHideEvent({ ...inRequest(entry), indicadorOcultarTransacao: yesNo(isHidden) }));

export async function rename(entry: FinanceEntry) {
  const initial = entry.textoDescricaoTransacao.slice(0, MAX_NAME_LENGTH);
  const name = await askName(
    { bottomSheetId: 'BOTTOM_SHEET_CHANGE_NAME_EVENT_ID', title: 'Qual o novo nome para este lançamento?' },
    { initial, maxLength: MAX_NAME_LENGTH, yes: 'Confirmar' },
  );
  if (name && name !== initial) await change(() => fetchChangeNameEvent({ ...inRequest(entry), textoDescricao: name }));
}

export async function remove({ numeroTransacaoInstituicaoParticipante }: FinanceEntry, onGone: () => void) {
  const agrees = await askInSheet({
    id: 'BOTTOM_SHEET_DELETE_CONFIRM_ID',
    title: 'Deseja excluir o lançamento?',
    text: 'Ele deixa de aparecer no extrato e nos gráficos.',
    yes: 'EXCLUIR',
    no: 'CANCELAR',
    critical: true,
  });
  if (!agrees || !(await change(() => onDeleteEvent({ numeroTransacaoInstituicaoParticipante })))) return;
  onGone();
  showToast({ message: 'Lançamento excluído.' });
}
