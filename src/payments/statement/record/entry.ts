import { type Cents, Money } from '@/core/text';
import type { WireEntry } from './types';

export const PERIOD_BALANCE = 'S A L D O';
export const PREVIOUS_BALANCE = 'Saldo Anterior';
export const DCIndicator = { Credit: 'C', Debit: 'D' };

/** An entry in the common format for all statements. Rows, filters, totals and searches use it. */
export interface Entry<Wire extends WireEntry = WireEntry> {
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

export function readEntry<Wire extends WireEntry>(wire: Wire, id: string, isFuture = false): Entry<Wire> {
  // In the short statement, an entry may only have the second text.
  const [title = '', note] = [wire.textoHistorico, wire.textoSubHistorico].filter((text) => text !== undefined);
  // The bank may also leave out the day, whatever the type says.
  return { id, day: wire.data ?? '', title, note, cents: centsOf(wire.valor), isFuture, wire };
}

export const isMovement = ({ textoHistorico, textoSubHistorico }: WireEntry) =>
  textoHistorico !== PERIOD_BALANCE && textoHistorico !== PREVIOUS_BALANCE && textoSubHistorico !== PERIOD_BALANCE;

const sortable = ({ data }: WireEntry) => String(data).split('/').reverse().join('');

/** The bank may also begin with the newest entry. */
export function oldestFirst(rows: WireEntry[]): WireEntry[] {
  const movements = rows.filter(isMovement);
  const [first, last] = [movements[0], movements.at(-1)];
  return first && last && sortable(first) > sortable(last) ? [...rows].reverse() : rows;
}

/** "1.234,56 D" and "-1.234,56" both become -123456. */
export function centsOf(valor: string): Cents<string> {
  if (!valor) return Money.cents(valor); // the bank may leave it out, whatever the type says
  // A month may have thousands of entries, so the usual format has a faster way.
  const size = /,\d\d(?!\d)/.test(valor) ? Money.fromCents(valor.replace(/\D/g, '')) : Money.cents(valor.replace(/[^\d.,]/g, ''));
  return size > 0 && /-|D\s*$/.test(valor) ? Money.minus(0, size) : size;
}

export const dayOfMonth = (day: string) => Number.parseInt(day, 10);
export const totalOf = (entries: Entry[]) => Money.sum(entries.map(({ cents }) => cents));
