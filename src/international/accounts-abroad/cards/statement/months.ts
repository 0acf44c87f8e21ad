import { type Month, shiftMonth } from '@/design-system/calendar/months';
import type { Statement } from '../operations';

/** A tab: its month, with the year where that isn't the current one. */
export interface MonthEntry {
  mesAno: Month;
  anoAtual: boolean;
  rotulo: string;
  rotuloAno: string;
}

export const MONTHS = 12;

/** The last twelve months, the current one at the end. */
export function monthEntries(current: Month, idioma: string): MonthEntry[] {
  return Array.from({ length: MONTHS }, (_, place) => {
    const mesAno = shiftMonth(current, place - MONTHS + 1);
    const [year, month] = mesAno.split('-').map(Number);
    const rotulo = new Intl.DateTimeFormat(idioma, { month: 'short' }).format(new Date(year, month - 1)).replace('.', '');
    return { mesAno, anoAtual: mesAno.slice(0, 4) === current.slice(0, 4), rotulo, rotuloAno: `${rotulo}/${mesAno.slice(2, 4)}` };
  });
}

export const labelOf = ({ anoAtual, rotulo, rotuloAno }: MonthEntry) => (anoAtual ? rotulo : rotuloAno).toUpperCase();

/** A month's statement, and the one before it. */
export function statementsOf(all: Statement[], referenceId: string, month: Month) {
  const of = (wanted: Month) => all.find((each) => each.referenceId === referenceId && each.mesAno === wanted);
  return { statement: of(month), former: of(shiftMonth(month, -1)) };
}
