import { DateUtil, daysLate, isBankingDay } from '@/core/date';
import { today } from '@/design-system/calendar/months';
import { hasPassed } from '@/journeys/source/bankDay';
import { DdaConstants } from '../shared/constants';
import { DdaTexts } from '../shared/texts';
import type { Bill, BillAnswer, BillQuery } from './operations';

export type PeriodChoice = 'coming' | 'overdue';

/** The earliest due date that isn't late on this day. On a Monday, it's the Saturday before. */
function firstOnTime(day: Date): Date {
  const before = DateUtil.addDays(day, -1);
  return isBankingDay(before) ? day : firstOnTime(before);
}

/** The next sixty days, or the last sixty. What can still be paid on time isn't overdue, although its date has passed. */
export function getSixtyDaysPeriod(day: string, choice: PeriodChoice) {
  const onTime = DateUtil.format(firstOnTime(DateUtil.newDate(day)), 'YYYY-MM-DD');
  const [first, last] =
    choice === 'coming' ? [onTime, DateUtil.add(day, 59, 'd')] : [DateUtil.add(day, -60, 'd'), DateUtil.add(onTime, -1, 'd')];
  return { startOfPeriod: DateUtil.format(first), endOfPeriod: DateUtil.format(last) };
}

export function billsToPay(choice: PeriodChoice): BillQuery {
  const { startOfPeriod, endOfPeriod } = getSixtyDaysPeriod(today(), choice);
  return {
    situacaoObrigacoes: DdaConstants.FILTER_ONLY_BILLS_TO_PAY_CODE,
    dataInicio: startOfPeriod,
    dataFim: endOfPeriod,
    tipoObrigacao: 1,
    indicadorTransacao: DdaConstants.TRANSACTION_INDICATOR_TO_LIST,
  };
}

export interface CheckedList {
  bills: Bill[];
  /** Shown instead of the list. */
  message?: string;
  /** The bank's first warning. If there is no `message`, we don't know this warning. */
  warning?: string;
}

export function checkList(answer?: BillAnswer): CheckedList {
  if (!answer) return { bills: [], message: DdaTexts.CANNOT_LOAD_BILL_LIST_ERROR_MESSAGE };
  const [first] = answer.advertencias ?? [];
  if (!first) return { bills: answer.obrigacoes ?? [] };
  return { bills: [], warning: first.textoMensagem, message: DdaTexts.BILL_SERVICE_WARNING_LIST.get(first.textoMensagem) };
}

export const keyOfBill = ({ chaveOBR }: Bill) => chaveOBR;

export function getOverdueText(dueDate: string, day = today()) {
  const late = daysLate(DateUtil.newDate(dueDate), DateUtil.newDate(day));
  if (late === 0) return 'Vence hoje';
  return late > 0 ? 'Vencido' : 'A vencer';
}

/** The due date has passed, also if the bill can still be paid on time. */
export const isPastDue = (bill: Bill) => hasPassed(bill.dataVencimento);

const dueWithin = (days: number) => (bill: Bill) =>
  DateUtil.format(bill.dataVencimento, 'YYYY-MM-DD') <= DateUtil.add(today(), days, 'd');

/** What the rows on a company's home open, by their `tipo`. */
export const homeRows = new Map<
  string | undefined,
  { choice: PeriodChoice; filter?: { label: string; keeps(bill: Bill): boolean } }
>([
  ['hoje', { choice: 'coming', filter: { label: 'Vencem hoje', keeps: dueWithin(0) } }],
  ['semana', { choice: 'coming', filter: { label: 'Próximos 7 dias', keeps: dueWithin(7) } }],
  ['vencidos', { choice: 'overdue' }],
]);
