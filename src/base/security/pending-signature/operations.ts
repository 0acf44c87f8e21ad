import { gateway } from '@/core/request';

/** An operation that the bank carries out once the customer has signed it. */
export interface PendingIssue {
  numeroSequencialOperacaoPendente: number;
}

const pending = gateway('pnd');

/** What would happen, as the customer reads it. */
export const describePendencie = pending.post<PendingIssue, string, { textoDetalhe: string }>('v1/pendencia/detalhar', {
  read: ({ textoDetalhe }) => textoDetalhe,
});
export const confirmPendencie = pending.post<PendingIssue, PendingIssue>('v1/pendencia/confirmar', { signed: true });
export const requestCancelPendencie = pending.post<PendingIssue>('v1/pendencia/cancelar', { mayBeEmpty: true });

/** Begins the key of every query about them. */
export const PENDENCIES = ['pendencies'];
