import { Money } from '@/core/text';
import type { WireEntry } from './types';

export const PERIOD_BALANCE = 'S A L D O';
export const PREVIOUS_BALANCE = 'Saldo Anterior';
export const DCIndicator = { Credit: 'C', Debit: 'D' };
export const DETAILS_AVAILABLE_INDICATOR = 's';

/** An entry as rows, filters, sums and searches read it, whichever statement it comes from. */
export interface Entry<Wire extends WireEntry = WireEntry> {
  id: string;
  /** "DD/MM/YYYY" */
  day: string;
  title: string;
  note?: string;
  /** Below zero when money leaves. */
  cents: number;
  isFuture: boolean;
  hasDetail: boolean;
  /** As it came: details want all of it back. */
  wire: Wire;
}

export const readEntry = <Wire extends WireEntry>(wire: Wire, id: string, isFuture = false): Entry<Wire> => ({
  id,
  day: wire.data,
  title: wire.textoHistorico,
  note: wire.textoSubHistorico,
  cents: centsOf(wire.valor),
  isFuture,
  hasDetail: wire.indicadorDetalhe === DETAILS_AVAILABLE_INDICATOR,
  wire,
});

export const isMovement = ({ textoHistorico, textoSubHistorico }: WireEntry) =>
  textoHistorico !== PERIOD_BALANCE && textoHistorico !== PREVIOUS_BALANCE && textoSubHistorico !== PERIOD_BALANCE;

/** "1.234,56 D" and "-1.234,56" are -123456. */
export function centsOf(valor: string): number {
  // The usual form is read directly, for a month may have thousands of them.
  const size = /,\d\d(?!\d)/.test(valor) ? Number(valor.replace(/\D/g, '')) : Money.cents(valor.replace(/[^\d.,]/g, ''));
  return size > 0 && /-|D\s*$/.test(valor) ? -size : size;
}

export const dayOfMonth = (day: string) => Number.parseInt(day, 10);
export const totalOf = (entries: Entry[]) => entries.reduce((total, { cents }) => total + cents, 0);
