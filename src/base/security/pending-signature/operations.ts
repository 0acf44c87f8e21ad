import { gateway } from '@/core/request';
import type { Pendency, PendingIssue } from '@/journeys/pendencies/operations';

/** An operation as the customer has seen it in the list. */
export type ListedIssue = PendingIssue & Pick<Pendency, 'nomeFavorecido' | 'valorOperacao' | 'isSigned'>;

const pending = gateway('pnd');

/** The description for the customer. */
export const describePendencie = pending.post<PendingIssue, string, { textoDetalhe: string }>('v1/pendencia/detalhar', {
  read: ({ textoDetalhe }) => textoDetalhe,
});
export const confirmPendencie = pending.post<PendingIssue>('v1/pendencia/confirmar', { signed: true, mayBeEmpty: true });
