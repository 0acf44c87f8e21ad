import { gateway } from '@/core/request';
import { isYes } from '@/core/text';
import type { Pendency, PendingIssue } from '@/journeys/pendencies/operations';
import type { Receipt } from '@/journeys/receipt/receipt';

/** An operation as the customer has seen it in the list. */
export type ListedIssue = PendingIssue & Pick<Pendency, 'nomeFavorecido' | 'valorOperacao' | 'isSigned'>;

const pending = gateway('pnd');

/** The description for the customer. */
export const describePendencie = pending.post<PendingIssue, string, { textoDetalhe: string }>('v1/pendencia/detalhar', {
  read: ({ textoDetalhe }) => textoDetalhe,
});
export const confirmPendencie = pending.post<PendingIssue>('v1/pendencia/confirmar', { signed: true, mayBeEmpty: true });

/** Whether the customer has agreed to sign operations in the application. */
export const requestCheckTerms = pending.post<void, boolean, { indicadorAutorizacaoClienteLocalizado: string }>(
  'v1/termo/consultar',
  {
    empty: 'Algo deu errado, tente novamente mais tarde.',
    read: ({ indicadorAutorizacaoClienteLocalizado }) => isYes(indicadorAutorizacaoClienteLocalizado),
  },
);

/** For an operation that everybody has signed. */
export const requestPendencyReceipt = pending.post<PendingIssue, Receipt, { comprovante: string; tokenPgr: string }>(
  'v1/pendencia/comprovante',
  { read: ({ comprovante, tokenPgr }) => ({ text: comprovante, token: tokenPgr }) },
);
