/*
 * Asks before deleting a proposal, hides it while the bank works, and shares the hidden numbers
 * with the list through a store for the session.
 */
import { scopedStore } from '@/core/state';
import { isYes } from '@/core/text';
import { ask } from '@/journeys/asking/ask';
import { run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { requestRemoveProposal } from '../operations';
import type { ListedProposal } from '../records';

/** The proposals being deleted, by their number. They are hidden, and reappear if the bank fails to delete them. */
const pending = scopedStore<Record<number, boolean>>('session', () => ({}));
export const usePendingDeletions = () => pending((all) => all);

/**
 * Proposals that the bank doesn't allow to be deleted end in an alert, which closes the row when
 * dismissed.
 */
export async function askToDelete({ numeroProposta, indicadorExclusaoProposta }: ListedProposal, closeRow: () => void) {
  if (!isYes(indicadorExclusaoProposta)) {
    const text = 'Não é possível realizar a exclusão por este canal. Contate sua agência caso deseje prosseguir com a exclusão.';
    return KovAlert.alert(text, 'ERROR', '', closeRow);
  }
  const isSure = await ask({
    icon: 'bin',
    title: 'Excluir proposta?',
    text: 'Ao excluir a proposta, todos os dados serão perdidos.',
    yes: 'EXCLUIR',
    no: 'CANCELAR',
    critical: true,
  });
  // Closes the row whatever the answer, so cancelling doesn't leave the button uncovered.
  closeRow();
  if (!isSure) return;
  // Hidden before the request, so the customer needn't wait to see it go.
  pending.setState({ [numeroProposta]: true });
  if (!(await run(() => requestRemoveProposal({ numeroProposta })))) pending.setState({ [numeroProposta]: false });
}
