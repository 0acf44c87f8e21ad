import type { ComponentProps } from 'react';
import { DateUtil } from '@/core/date';
import type { Navigation } from '@/core/navigation';
import type { RecordList } from '@/journeys/lists/RecordList';
import { byMonth } from '@/journeys/lists/sections';
import { DATES } from '@/pix/shared/tables';
import { idOfEntry } from '@/pix/statement/entries';
import { statementSearch } from '@/pix/statement/filters';
import type { PixStatementEntry } from '@/pix/statement/operations';
import { PixStatementRow } from '@/pix/statement/PixStatementRow';

/** A statement with its own rows, sections and search. */
export interface Statement<T> extends Pick<ComponentProps<typeof RecordList<T, never>>, 'renderRow' | 'grouping' | 'search'> {
  /** Counted from one. Its row must show "Lançamento" and the number. There are ten a day: `dayOf` tells which. */
  entryOf(number: number): T;
  idOf(entry: T): string;
}

const days: string[] = [];
/** "YYYY-MM-DD". Each is written once, so that making the entries up costs no more than reading an answer would. */
function dayOf(number: number) {
  const ago = Math.floor(number / 10);
  days[ago] ??= DateUtil.format(new Date(2026, 11, 25 - ago), DATES.BASE_DATE);
  return days[ago];
}

const pix: Statement<PixStatementEntry> = {
  entryOf: (number) => ({
    codigo: `E${number}`,
    natureza: number % 3 ? 'D' : 'C',
    codigoEstadoPagamento: 0,
    descricao: `Lançamento ${number}`,
    complemento: 'MERCADO DA PRAÇA LTDA',
    timestamp: `${dayOf(number)}-10.30.00.000`,
    valor: 87.32,
  }),
  idOf: idOfEntry,
  grouping: byMonth(({ timestamp }) => timestamp),
  search: statementSearch,
  renderRow: (entry) => <PixStatementRow transaction={entry} navigation={{} as Navigation} />,
};

/** A further statement joins with a line here and its name in `records.bench.ts`. */
export const statements: Record<string, Statement<any>> = { pix };
