/*
 * Loads the customer's card bills as one flat list of records and tells a sectioned list how to
 * group them by billing period.
 */
import { type Bill, type BillPeriod, requestCardsBills, sortedModality } from '@/cards';
import { DateUtil } from '@/core/date';
import { defineRecords } from '@/journeys/lists/records';
import type { Grouping } from '@/journeys/lists/sections';

interface ListedBill {
  id: string;
  /** Position and name of the invoice's period. */
  place: number;
  month: string;
  bill: Bill;
}

/**
 * The period has only year and month, so a first day is added: 202405 is read as 20240501.
 */
const monthName = ({ anoMes }: BillPeriod) => DateUtil.getMonthWithYear(DateUtil.newDate(`${anoMes}01`, 'YYYYMMDD'));

export const cardBills = defineRecords<ListedBill>({
  idOf: ({ id }) => id,
  async loadPage() {
    const periods = (await requestCardsBills()).centralCartoes.periodosFatura ?? [];
    const records = periods.flatMap((period, place) =>
      sortedModality(period).faturas.map((bill, index) => ({
        id: `${place} ${index}`,
        place,
        month: monthName(period),
        bill,
      })),
    );
    return { records };
  },
});

/**
 * Keyed by place and not by month name, so that two periods with equal names stay apart.
 */
export const byPeriod: Grouping<ListedBill> = { keyOf: ({ place }) => String(place), titleOf: ({ month }) => month };
