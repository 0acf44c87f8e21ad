import type { Navigation } from '@/core/navigation';
import { Money } from '@/core/text';
import type { Movement } from '@/journeys/movement/movement';
import type { Pendency, PendingIssue } from '@/journeys/pendencies/operations';
import { receiptForResult } from '@/journeys/receipt/openReceipt';
import { requestPendencyReceipt } from './operations';

/** Undefined if no money moves, for example for a contract. */
export const signatureOf = ({ valorOperacao, nomeFavorecido }: Partial<Pendency>): Movement | undefined =>
  valorOperacao ? { does: 'confirm', amount: Money.cents(valorOperacao), payee: nomeFavorecido } : undefined;

/** Of an operation that everybody has signed. */
export const receiptOfPendency = ({ numeroSequencialOperacaoPendente }: PendingIssue, navigation: Navigation) =>
  receiptForResult(() => requestPendencyReceipt({ numeroSequencialOperacaoPendente }), navigation);
