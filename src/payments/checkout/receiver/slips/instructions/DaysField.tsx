/*
 * A required number field for days counted from a due date, at least 1 and at most the distance to
 * the last day of payment.
 */
import { NumberField } from '@/design-system/components/field/NumberField';
import { daysAfter } from '../../shared/days';

/**
 * The upper limit if `daysAfter` gives no distance.
 */
const MOST_DAYS = 90;

interface Props {
  days: number;
  /** "DD.MM.YYYY". The days must end before the last day of payment. */
  due: string;
  lastDay?: string;
  onChange(days: number): void;
}

export const DaysField = ({ days, due, lastDay, onChange }: Props) => (
  <NumberField
    name="days"
    label="Dias após o vencimento"
    required
    minValue={1}
    maxValue={daysAfter(due, lastDay) ?? MOST_DAYS}
    initialValue={days}
    onChange={({ value }) => onChange(value)}
  />
);
