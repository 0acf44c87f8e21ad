import { DateUtil } from '@/core/date';
import { DateField } from '@/design-system/components/calendar/DateField';
import type { FieldFrameProps } from '@/design-system/components/field/FieldBase';

const [WRITTEN, ISO] = ['DD/MM/YYYY', 'YYYY-MM-DD'];
// The calendar takes an empty text for a day.
const iso = (day?: string) => (day ? DateUtil.formatDate(day, WRITTEN, ISO) : undefined);

/** Days are "DD/MM/YYYY", and none is "". */
interface Props extends FieldFrameProps {
  value: string;
  first?: string;
  last?: string;
  disableWeekend?: boolean;
  onChange(day: string): void;
}

/** A day from the calendar, for drafts that keep days as customers write them. */
export const DayField = ({ value, first, last, onChange, ...props }: Props) => (
  <DateField
    {...props}
    value={iso(value)}
    minDate={iso(first)}
    maxDate={iso(last)}
    onChange={(day: string) => onChange(DateUtil.formatDate(day, ISO, WRITTEN))}
  />
);
