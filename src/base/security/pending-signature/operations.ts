import { gateway } from '@/core/request';

/** An operation that the bank carries out after the customer's signature. */
export interface PendingIssue {
  numeroSequencialOperacaoPendente: number;
}

/** An operation as the customer has seen it in the list. */
export interface ListedIssue extends PendingIssue {
  nomeFavorecido?: string;
  /** "1.234,50", or absent if no money moves. */
  valorOperacao?: string;
  /** The customer has signed it, and somebody else still has to. */
  isSigned?: boolean;
}

const pending = gateway('pnd');

/** The description for the customer. */
export const describePendencie = pending.post<PendingIssue, string, { textoDetalhe: string }>('v1/pendencia/detalhar', {
  read: ({ textoDetalhe }) => textoDetalhe,
});
export const confirmPendencie = pending.post<PendingIssue, PendingIssue>('v1/pendencia/confirmar', { signed: true });
export const requestCancelPendencie = pending.post<PendingIssue>('v1/pendencia/cancelar', { mayBeEmpty: true });
