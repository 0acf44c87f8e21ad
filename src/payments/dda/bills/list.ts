import { DateUtil } from '@/core/date';
import { isoDay } from '../../bills/shared/days';
import { DdaConstants } from '../shared/constants';
import { today, writeDay } from '../shared/days';
import { DdaTexts } from '../shared/texts';
import type { Bill, BillAnswer, BillQuery } from './operations';

export type PeriodChoice = 'coming' | 'overdue';

/** Sixty days from today on, or the sixty days before. */
export function getSixtyDaysPeriod(day: string, choice: PeriodChoice) {
  const [first, last] = choice === 'coming' ? [0, 59] : [-60, -1];
  return { startOfPeriod: writeDay(DateUtil.add(day, first, 'd')), endOfPeriod: writeDay(DateUtil.add(day, last, 'd')) };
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
  if (!answer?.obrigacoes && !answer?.advertencias) return { bills: [], message: DdaTexts.CANNOT_LOAD_BILL_LIST_ERROR_MESSAGE };
  const [first] = answer.advertencias ?? [];
  if (!first) return { bills: answer.obrigacoes ?? [] };
  return { bills: [], warning: first.textoMensagem, message: DdaTexts.BILL_SERVICE_WARNING_LIST.get(first.textoMensagem) };
}

export const keyOfBill = ({ chaveOBR }: Bill) => chaveOBR;

export function getOverdueText(dueDate: string, day = today()) {
  const due = isoDay(dueDate);
  if (due === day) return 'Vence hoje';
  return due < day ? 'Vencido' : 'A vencer';
}

const dueWithin = (days: number) => (bill: Bill) => isoDay(bill.dataVencimento) <= DateUtil.add(today(), days, 'd');

/** What the rows on a company's home open, by their `tipo`. */
export const homeRows = new Map<
  string | undefined,
  { choice: PeriodChoice; filter?: { label: string; keeps(bill: Bill): boolean } }
>([
  ['hoje', { choice: 'coming', filter: { label: 'Vencem hoje', keeps: dueWithin(0) } }],
  ['semana', { choice: 'coming', filter: { label: 'Próximos 7 dias', keeps: dueWithin(7) } }],
  ['vencidos', { choice: 'overdue' }],
]);
