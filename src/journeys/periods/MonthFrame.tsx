import { type ReactNode, useMemo } from 'react';
import { PeriodCarousel } from './PeriodCarousel';
import { type MonthPeriod, mountPeriodLabel } from './periods';
import { type MonthChoice, mustLoad } from './useMonths';
import { YearGrid, type YearGridLook } from './YearGrid';

interface Props {
  /** What `useMonths` gives. */
  months: MonthChoice;
  /** False leaves out "Outros períodos" and its grid. */
  grid?: YearGridLook | false;
  itemShare?: number;
  /** The month on show could not be loaded. */
  hasFailed?: boolean;
  /** The customer wants this month loaded. A query that is keyed by the month has to act only on `isAgain`. */
  onLoad?(period: MonthPeriod, isAgain: boolean): void;
  /** The month's content. */
  children: ReactNode;
}

/** The carousel of months, the current one at the right, above the chosen month's content or the grid of all months. */
export function MonthFrame({ months, grid = {}, itemShare, hasFailed = false, onLoad, children }: Props) {
  const { periods, period, isInOtherPeriodTab } = months;
  const hasGrid = grid !== false;
  const items = useMemo(() => {
    const cells = periods.map((each) => ({
      label: mountPeriodLabel(each, periods[0].id),
      accessibilityLabel: each.monthComplete,
    }));
    return [...cells.reverse(), ...(hasGrid ? [{ isOtherPeriod: true }] : [])];
  }, [periods, hasGrid]);
  /** A month's place in the carousel from its place among the periods, and the other way round. */
  const turn = (place: number) => periods.length - 1 - place;

  function choose(chosen: MonthPeriod) {
    months.choose(chosen);
    if (mustLoad(months, chosen, hasFailed)) onLoad?.(chosen, chosen === period);
  }
  return (
    <>
      <PeriodCarousel
        items={items}
        itemShare={itemShare}
        selectedItemIndex={isInOtherPeriodTab ? periods.length : turn(periods.indexOf(period))}
        onSelect={(place) => (place < periods.length ? choose(periods[turn(place)]) : months.openGrid())}
      />
      {isInOtherPeriodTab ? <YearGrid {...grid} periods={periods} onChoose={choose} /> : children}
    </>
  );
}
