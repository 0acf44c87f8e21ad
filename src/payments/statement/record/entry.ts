import { type Cents, Money } from '@/core/text';
import type { WireEntry } from './types';

export const PERIOD_BALANCE = 'S A L D O';
export const PREVIOUS_BALANCE = 'Saldo Anterior';
export const DCIndicator = { Credit: 'C', Debit: 'D' };

/** An entry in the common format for all statements. Rows, filters, totals and searches use it. */
export interface AccountEntry<Wire extends WireEntry = WireEntry> {
  id: string;
  /** "DD/MM/YYYY" */
  day: string;
  title: string;
  note?: string;
  /** Negative for debits. */
  cents: Cents<string>;
  isFuture: boolean;
  /** The original record, which the details need. */
  wire: Wire;
}

export function readEntry<Wire extends WireEntry>(wire: Wire, id: string, isFuture = false): AccountEntry<Wire> {
  // In the short statement, an entry may only have its day and the second text, whatever the type says.
  const [title = '', note] = [wire.textoHistorico, wire.textoSubHistorico].filter((text) => text !== undefined);
  return { id, day: wire.data, title, note, cents: centsOf(wire.valor), isFuture, wire };
}

export const isMovement = ({ textoHistorico, textoSubHistorico }: WireEntry) =>
  textoHistorico !== PERIOD_BALANCE && textoHistorico !== PREVIOUS_BALANCE && textoSubHistorico !== PERIOD_BALANCE;

/** "1.234,56 D" and "-1.234,56" both become -123456. Without an amount, as in the short statement, customers read “—”. */
export function centsOf(valor: string): Cents<string> {
  const amount = Money.cents(valor?.replace(/ ?[CD]$/, ''));
  return valor?.endsWith('D') ? Money.minus(0, amount) : amount;
}

export const dayOfMonth = (day: string) => Number.parseInt(day, 10);
export const totalOf = (entries: AccountEntry[]) => Money.sum(entries.map(({ cents }) => cents));
