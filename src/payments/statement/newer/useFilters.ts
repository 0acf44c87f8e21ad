/*
 * Holds the filters for both tabs and derives from them what the list needs: a predicate, a label,
 * a count and the ways to clear or edit them. The sheet starts from the filters in force, and what
 * it applies flows back through `mountFilterParams`. The sorting comes from a store of its own, so
 * clearing doesn't touch it.
 */
import { useMemo, useState } from 'react';
import type { Filter } from '@/journeys/lists/RecordList';
import type { MonthPeriod } from '@/journeys/periods/periods';
import { sendStatementEvent } from '../events';
import type { AccountEntry } from '../record/entry';
import { keepOrder, ORDER, useOrder } from '../record/order';
import { openFilterSheet, type Selection } from './FilterSheet';
import { type BalanceType, DEFAULT_FILTER_PARAMS, daysUntilToday, keptBy, namesOf } from './filters';

/** The customer's filters and sorting. Only the sorting is kept for the next visit. */
export function useFilters(tab: BalanceType, period: MonthPeriod) {
  const order = useOrder();
  const [chosen, setChosen] = useState(DEFAULT_FILTER_PARAMS);
  const isScheduled = tab === 'Scheduled';
  // Day "1" means no limit to `keptBy` and `namesOf`, so a day chosen for booked entries neither
  // hides scheduled ones nor counts as an active filter.
  const filters = useMemo(() => (isScheduled ? { ...chosen, day: '1' } : chosen), [chosen, isScheduled]);
  const keeps = useMemo(() => keptBy(filters), [filters]);
  const clear = () => setChosen(DEFAULT_FILTER_PARAMS);

  function mountFilterParams({ order, ...applied }: Selection) {
    setChosen(applied);
    // The sheet offers no sorting for scheduled entries, so its order is only the initial value
    // and isn't worth keeping.
    if (!isScheduled) keepOrder(order);
    const { movement, day, category } = applied;
    const told = ['MOVIMENTO: ', movement, 'ORDENAMENTO: ', order, 'DIA: ', day, 'CATEGORIA: ', category];
    sendStatementEvent('STATEMENT_FILTER', 'APPLY_FILTERS', JSON.stringify(told));
  }
  const openSheet = () =>
    openFilterSheet({
      initial: { ...filters, order: order ?? ORDER.MOST_RECENT },
      days: isScheduled ? undefined : daysUntilToday(period),
      onApply: mountFilterParams,
      onClear: clear,
    });

  const names = namesOf(filters);
  const filter: Filter<AccountEntry> | undefined = names.length > 0 ? { label: names.join(', '), keeps, clear } : undefined;
  return { order, filter, count: names.length, clear, openSheet };
}
