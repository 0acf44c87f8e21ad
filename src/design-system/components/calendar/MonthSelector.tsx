/*
 * Shows the twelve months of one year as a grid, below a pager that goes from year to year. It
 * keeps no state: the arrows ask the parent for another year, and a tap on a month hands over its
 * id.
 */
import { calendarNames, type DayLimits, type Period } from '../../calendar';
import type { Month } from '../../calendar/months';
import { CalendarPager } from './CalendarPager';
import { PeriodGrid, touches } from './PeriodGrid';

export interface MonthSelectorPropsType extends DayLimits {
  /** The visible year. */
  year: number;
  onChangeYear(year: number): void;
  /** Opens the list of years. */
  onPressYear?(): void;
  selected?: Partial<Period>;
  onSelect(month: Month): void;
}

export function MonthSelector({ year, onChangeYear, onPressYear, ...grid }: MonthSelectorPropsType) {
  // The year is compared as text with the first four characters of the limits. With `maxDate`
  // "2026-12-31" there is no step from 2026 to "2027".
  const step = (by: number) =>
    touches(String(year + by), grid.minDate, grid.maxDate) ? () => onChangeYear(year + by) : undefined;
  // March becomes "2026-03". The zero is needed because the grid compares ids as text.
  const months = calendarNames().monthNames.map((label, index) => ({
    id: `${year}-${String(index + 1).padStart(2, '0')}`,
    label,
  }));
  return (
    <>
      <CalendarPager title={String(year)} onPressTitle={onPressYear} onPrevious={step(-1)} onNext={step(1)} />
      <PeriodGrid periods={months} {...grid} />
    </>
  );
}
