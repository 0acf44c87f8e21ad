import type { Navigation } from '@/core/navigation';
import { optional } from '@/core/query';
import { Money } from '@/core/text';
import type { Movement } from '@/journeys/movement/movement';
import type { Pendency, PendingIssue } from '@/journeys/pendencies/operations';
import { findEnded, findPendencies } from '@/journeys/pendencies/pendencies';
import { openReceipt } from '@/journeys/receipt/openReceipt';
import { requestPendencyReceipt } from './operations';

/** Undefined if no money moves, for example for a contract. */
export const movementOf = ({ valorOperacao, nomeFavorecido }: Partial<Pendency>): Movement | undefined =>
  valorOperacao ? { does: 'confirm', amount: Money.cents(valorOperacao), payee: nomeFavorecido } : undefined;

/** For an operation that everybody has signed. */
export const showReceipt = ({ numeroSequencialOperacaoPendente }: PendingIssue, navigation: Navigation) =>
  void openReceipt(() => requestPendencyReceipt({ numeroSequencialOperacaoPendente }), navigation);

/**
 * The operation if the bank has the signature on it: it has then been carried out, or only waits for somebody else. Also returns what else
 * is `waiting`, unless that couldn't be loaded.
 */
export async function findSigned(issue: PendingIssue) {
  const [ended, waiting] = await Promise.all([optional(findEnded(issue)), optional(findPendencies())]);
  const isSigned = (pendency: Pendency) =>
    pendency.isSigned && pendency.numeroSequencialOperacaoPendente === issue.numeroSequencialOperacaoPendente;
  const signed = ended?.indicadorEstado === 'CONFIRMADA' ? ended : waiting?.find(isSigned);
  return { signed, waiting };
}
