import { DateUtil } from '@/core/date';
import type { DayLimits } from '@/design-system/calendar';
import { DateField } from '@/design-system/components/calendar/DateField';
import type { FieldFrameProps } from '@/design-system/components/field/FieldBase';

const [WRITTEN, ISO] = ['DD/MM/YYYY', 'YYYY-MM-DD'];
// The calendar doesn't accept "" for no date.
const iso = (day?: string) => (day ? DateUtil.format(day, ISO) : undefined);

/** Dates are "DD/MM/YYYY", or "" for none. */
interface Props extends FieldFrameProps {
  value: string;
  first?: string;
  last?: string;
  disableWeekend?: DayLimits['disableWeekend'];
  onChange(day: string): void;
}

/** A date field for drafts that store dates as "DD/MM/YYYY". */
export const DayField = ({ value, first, last, onChange, ...props }: Props) => (
  <DateField
    {...props}
    value={iso(value)}
    minDate={iso(first)}
    maxDate={iso(last)}
    onChange={(day: string) => onChange(DateUtil.format(day, WRITTEN))}
  />
);
