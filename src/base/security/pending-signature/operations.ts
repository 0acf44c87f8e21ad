import { gateway } from '@/core/request';
import { isYes } from '@/core/text';
import type { Pendency, PendingIssue } from '@/journeys/pendencies/operations';

/** An operation as the customer has seen it in the list. */
export type ListedIssue = PendingIssue & Pick<Pendency, 'nomeFavorecido' | 'valorOperacao' | 'isSigned'>;

const pending = gateway('pnd');

/** The description for the customer. */
export const describePendencie = pending.post<PendingIssue, string, { textoDetalhe: string }>('v1/pendencia/detalhar', {
  read: ({ textoDetalhe }) => textoDetalhe,
});
export const confirmPendencie = pending.post<PendingIssue>('v1/pendencia/confirmar', { signed: true, mayBeEmpty: true });

/** Whether the customer has agreed to sign operations in the application. */
export const requestCheckTerms = pending.post<void, boolean, { indicadorAutorizacaoClienteLocalizado?: string }>(
  'v1/termo/consultar',
  {
    empty: 'Algo deu errado, tente novamente mais tarde.',
    read: ({ indicadorAutorizacaoClienteLocalizado }) => isYes(indicadorAutorizacaoClienteLocalizado),
  },
);
