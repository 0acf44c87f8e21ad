import type { DayLimits } from '@/design-system/calendar';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { chooseDay } from '../day/chooseDay';
import { bankDay, describeDay } from './bankDay';

/** Days are "DD/MM/YYYY". */
interface Props {
  /** Title of the calendar, such as "Quando o Pix deve sair?". */
  title: string;
  day: string;
  /** The last date that can be chosen. Without it the date can't be changed. */
  lastDay?: string;
  /** Set if it can only be paid on a banking day. */
  disableWeekend?: DayLimits['disableWeekend'];
  onChange(day: string): void;
}

/** A row that shows the date of a payment, and opens a calendar. Use it inside `CardRows`. */
export function DayLine({ title, day, lastDay, disableWeekend, onChange }: Props) {
  return (
    <NavigationLine
      label="Quando"
      value={describeDay(day)}
      prefixIconProps={{ name: 'calendar' }}
      onPress={
        lastDay ? () => chooseDay({ title, day, first: bankDay(), last: lastDay, disableWeekend, onChoose: onChange }) : undefined
      }
    />
  );
}
