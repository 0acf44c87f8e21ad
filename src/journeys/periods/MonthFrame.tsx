import { type ReactNode, useMemo } from 'react';
import { PeriodCarousel } from './PeriodCarousel';
import { type MonthPeriod, mountPeriodLabel } from './periods';
import { type MonthChoice, mustLoad } from './useMonths';
import { YearGrid, type YearGridLook } from './YearGrid';

interface Props {
  /** The result of `useMonths`. */
  months: MonthChoice;
  /** False removes "Outros períodos" with its grid. */
  grid?: YearGridLook | false;
  itemShare?: number;
  /** The query for the content. If it has failed, returning from the grid loads the current month again. */
  query?: { error: Error | null; reloadError?: Error | null };
  /** Called when a month has to be loaded. If the month is part of the query's key, only react if `isAgain` is true. */
  onLoad?(period: MonthPeriod, isAgain: boolean): void;
  /** Content for the selected month. */
  children: ReactNode;
}

/** A carousel of months with the current one at the right. Below it is the selected month's content, or a grid of all months. */
export function MonthFrame({ months, grid = {}, itemShare, query, onLoad, children }: Props) {
  const { periods, period, isInOtherPeriodTab } = months;
  const items = useMemo(
    () => periods.map((each) => ({ label: mountPeriodLabel(each), accessibilityLabel: each.monthComplete })).reverse(),
    [periods],
  );
  /** The carousel shows the periods in reverse order. This converts an index in either direction. */
  const turn = (place: number) => periods.length - 1 - place;

  function choose(chosen: MonthPeriod) {
    months.choose(chosen);
    if (mustLoad(months, chosen, Boolean(query?.error ?? query?.reloadError))) onLoad?.(chosen, chosen === period);
  }
  return (
    <>
      <PeriodCarousel
        items={items}
        itemShare={itemShare}
        selectedItemIndex={isInOtherPeriodTab ? periods.length : turn(periods.indexOf(period))}
        onSelect={(place) => choose(periods[turn(place)])}
        onOthers={grid === false ? undefined : months.openGrid}
      />
      {isInOtherPeriodTab ? <YearGrid {...grid} periods={periods} onChoose={choose} /> : children}
    </>
  );
}
