import { DateUtil, withSlashes } from '@/core/date';
import { shift } from '@/core/date/shift';
import { KovUser } from '@/core/user';
import { GracePeriodType } from '../../lines/codes';
import type { CreditLine } from '../../lines/line';
import { traitsOf } from '../../lines/registry';
import { monthName } from '../../shared/format';

export const choosesDayOnly = (line: CreditLine) => line.codigoTipoCarencia === GracePeriodType.DD;
const hasFixedDay = (line: CreditLine) => choosesDayOnly(line) && Boolean(line.diaVencimento);

/** True if the customer can't choose a date for this line. */
export const isFixedDate = (line: CreditLine) => hasFixedDay(line) || traitsOf(line).isPaidAtOnce === true;

/** The given day in the month that is thirty days ahead. Days that this month doesn't have fall into the next one. */
export function fixedDue(day: number, today = KovUser.serverNow()): Date {
  const ahead = shift(today, 30, 'd');
  return new Date(ahead.getFullYear(), ahead.getMonth(), day);
}

/** Converts a full date to the fields of the draft. */
export const dueOn = (firstDue: string) => ({
  firstDue: firstDue || undefined,
  dueDay: Number(firstDue.slice(0, 2)) || undefined,
});

export function initialDue(line: CreditLine, today = KovUser.serverNow()): { firstDue?: string; dueDay?: number } {
  const { diaVencimento: dueDay = 0 } = line;
  if (hasFixedDay(line)) return { firstDue: DateUtil.format(fixedDue(dueDay, today)), dueDay };
  const earliest = dueOn(withSlashes(line.dataMinimoPrimeiroParcela));
  // Some months don't have days 29 to 31.
  return choosesDayOnly(line) ? { firstDue: undefined, dueDay: earliest.dueDay && Math.min(earliest.dueDay, 28) } : earliest;
}

/** One due date for each month that the line allows. */
export function getDuePeriod({
  dataMinimoPrimeiroParcela: first,
  dataMaximoPrimeiroParcela: last = first,
  diaVencimento,
}: CreditLine): Date[] {
  if (!first || !last) return [];
  const [earliest, latest] = [DateUtil.newDate(first), DateUtil.newDate(last)];
  const count = (latest.getFullYear() - earliest.getFullYear()) * 12 + latest.getMonth() - earliest.getMonth() + 1;
  return Array.from({ length: count }, (_, passed) => {
    const due = shift(earliest, passed, 'M');
    if (diaVencimento) due.setDate(Math.min(diaVencimento, 28));
    return new Date(Math.min(Math.max(due.getTime(), earliest.getTime()), latest.getTime()));
  });
}

export const skippableMonths = Array.from({ length: 12 }, (_, passed) => ({
  id: String(passed + 1),
  label: monthName(passed + 1),
}));

export function checkSkipped({ skipped = [], firstDue }: { skipped?: number[]; firstDue?: string }): string | undefined {
  if (skipped.length > 2) return 'Escolha no máximo dois meses sem parcela.';
  return skipped.includes(Number(firstDue?.slice(3, 5))) ? 'O mês da primeira parcela não pode ficar sem parcela.' : undefined;
}
