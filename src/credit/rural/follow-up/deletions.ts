import { scopedStore } from '@/core/state';
import { isYes } from '@/core/text';
import { run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { requestRemoveProposal } from '../operations';
import type { ListedProposal } from '../records';

/** The proposals being deleted, by their number. They are hidden, and reappear if the bank fails to delete them. */
const pending = scopedStore<Record<number, boolean>>('session', () => ({}));
export const usePendingDeletions = () => pending((all) => all);

export function askToDelete({ numeroProposta, indicadorExclusaoProposta }: ListedProposal, closeRow: () => void) {
  if (!isYes(indicadorExclusaoProposta)) {
    const text = 'Não é possível realizar a exclusão por este canal. Contate sua agência caso deseje prosseguir com a exclusão.';
    return KovAlert.alert(text, 'ERROR', '', closeRow);
  }
  async function remove() {
    closeRow();
    pending.setState({ [numeroProposta]: true });
    if (!(await run(() => requestRemoveProposal({ numeroProposta })))) pending.setState({ [numeroProposta]: false });
  }
  KovAlert.confirmDeletion(
    'Ao excluir a proposta, todos os dados serão perdidos.',
    'Excluir proposta?',
    () => void remove(),
    closeRow,
  );
}
