/*
 * Supplies the months and the default filter for the list of slips, and loads the slips as flat
 * rows. The bank answers in groups, and each row keeps a reference to its whole group, so headings
 * and search still work after flattening.
 */
import { DateUtil } from '@/core/date';
import { shiftMonth, today } from '@/design-system/calendar/months';
import { currentMonth, periodOf } from '@/journeys/periods/periods';
import { getListPayerObligation, type Obligation, type ObligationFilter, type ObligationGroup } from './operations';

/**
 * Also the index of the current month in `monthsAround`: of the 6 + 1 + 6 = 13 periods, the one at
 * place 6 is shifted by 6 - 6 = 0 months.
 */
export const MONTHS_BACK = 6;
const MONTHS_AHEAD = 6;

/** Oldest first. */
export const monthsAround = () =>
  Array.from({ length: MONTHS_BACK + 1 + MONTHS_AHEAD }, (_, place) => periodOf(shiftMonth(currentMonth(), place - MONTHS_BACK)));

export const monthFilter = (yearHeader: string): ObligationFilter => ({
  situation: '',
  beneficiaryCnpj: '',
  acceptedIndicator: '',
  initialDate: DateUtil.format(today()),
  endDate: DateUtil.format(DateUtil.lastDayOfMonth(today())),
  eletronicAgent: '',
  isPeriodFilter: '',
  yearHeader,
});

export interface Row {
  obligation: Obligation;
  group: ObligationGroup;
}

export async function loadObligations(filter: ObligationFilter): Promise<{ rows: Row[]; count: number }> {
  const { payerObligationList = [], resultLength } = await getListPayerObligation(filter);
  const rows = payerObligationList.flatMap((group) => group.list.map((obligation) => ({ obligation, group })));
  // Without rows the count is 0, whatever `resultLength` says. With 3 rows and no `resultLength`
  // it is 3.
  return { rows, count: rows.length && (resultLength ?? rows.length) };
}

/** All texts in the record, including those in nested lists. Numbers are ignored. */
export const textsIn = (record: object): string[] =>
  Object.values(record).flatMap((value) => {
    if (typeof value === 'string') return value;
    // Array elements are searched recursively, which is how a group yields the texts of its slips
    // as well as its own name.
    return Array.isArray(value) ? value.flatMap(textsIn) : [];
  });
