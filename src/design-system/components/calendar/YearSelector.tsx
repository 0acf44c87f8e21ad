/*
 * Shows years in pages of twelve, with arrows between the pages. The first year of the page is its
 * only state, and a tap hands the year to the parent as a number.
 */
import { useState } from 'react';
import type { DayLimits, Period } from '../../calendar';
import { CalendarPager } from './CalendarPager';
import { PeriodGrid } from './PeriodGrid';
import { writeChoice } from './write-choice';

export interface YearSelectorPropsType extends DayLimits {
  /** The first page shows the twelve years around this one. */
  year: number;
  selected?: Partial<Period>;
  onSelect(year: number): void;
}

const PAGE = 12;

export function YearSelector({ year, onSelect, ...grid }: YearSelectorPropsType) {
  // Pages start at multiples of twelve: 2026 % 12 is 10, so the page runs from 2016 to 2027. A
  // later change of `year` doesn't turn the page.
  const [first, setFirst] = useState(year - (year % PAGE));
  const years = Array.from({ length: PAGE }, (_, index) => String(first + index));
  // With a `minDate` in 2016, "2016" isn't less than "2016", so that page has no arrow back.
  const hasEarlier = !grid.minDate || grid.minDate.slice(0, 4) < years[0];
  const hasLater = !grid.maxDate || grid.maxDate.slice(0, 4) > years[PAGE - 1];
  return (
    <>
      <CalendarPager
        title={writeChoice({ initialDate: years[0], finalDate: years[PAGE - 1] }, 'year')}
        onPrevious={hasEarlier ? () => setFirst(first - PAGE) : undefined}
        onNext={hasLater ? () => setFirst(first + PAGE) : undefined}
      />
      <PeriodGrid periods={years.map((id) => ({ id, label: id }))} onSelect={(id) => onSelect(Number(id))} {...grid} />
    </>
  );
}
