import type { Navigation } from '@/core/navigation';
import { Money } from '@/core/text';
import type { Movement } from '@/journeys/movement/movement';
import type { Pendency, PendingIssue } from '@/journeys/pendencies/operations';
import { openReceipt } from '@/journeys/receipt/openReceipt';
import { requestPendencyReceipt } from './operations';

/** Undefined if no money moves, for example for a contract. */
export const movementOf = ({ valorOperacao, nomeFavorecido }: Partial<Pendency>): Movement | undefined =>
  valorOperacao ? { does: 'confirm', amount: Money.cents(valorOperacao), payee: nomeFavorecido } : undefined;

/** For an operation that everybody has signed. */
export const showReceipt = ({ numeroSequencialOperacaoPendente }: PendingIssue, navigation: Navigation) =>
  void openReceipt(() => requestPendencyReceipt({ numeroSequencialOperacaoPendente }), navigation);
