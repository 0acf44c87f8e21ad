import { DateUtil } from '@/core/date';
import { openCalendar } from '@/design-system/components/calendar/openCalendar';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { describeDay } from '@/journeys/source';
import { choiceOf, DAY, DAY_CHOICE, isoDay } from './days';

interface Props {
  day: string;
  dueDate?: string;
  /** The first day on which it can be paid: today, or the one that the bank suggests. */
  currentDay: string;
  /** Where it doesn't follow from the day. */
  indexButton?: number;
  onChange(day: string): unknown;
}

/** When a bill is paid: today, on its due date, or on a day of the calendar. */
export function PaymentDay({ day, dueDate, currentDay, onChange, indexButton = choiceOf(day, dueDate, currentDay) }: Props) {
  const isDueAhead = dueDate && !DateUtil.isBefore(dueDate, currentDay, DAY);

  async function press(choice: number) {
    if (choice !== DAY_CHOICE.OTHER) return onChange(choice === DAY_CHOICE.DUE_DATE && dueDate ? dueDate : currentDay);
    if (day !== currentDay) await onChange(currentDay);
    openCalendar({
      title: 'Quando você quer pagar?',
      minDate: isoDay(currentDay),
      maxDate: isoDay(DateUtil.add(currentDay, 1, 'y', DAY)),
      initialSelection: isoDay(day),
      onConfirm: (chosen: string) => void onChange(DateUtil.formatDate(chosen, 'YYYY-MM-DD', DAY)),
    });
  }

  const choices = [
    { id: DAY_CHOICE.TODAY, label: describeDay(currentDay) },
    ...(isDueAhead ? [{ id: DAY_CHOICE.DUE_DATE, label: 'Vencimento' }] : []),
    { id: DAY_CHOICE.OTHER, label: 'Outra data' },
  ];
  return (
    <>
      <SectionHeading>{`Pagar em ${day}`}</SectionHeading>
      <SelectButtons
        stacked
        accessibilityLabel="Data do pagamento"
        options={choices.map(({ id, label }) => ({ id: String(id), label }))}
        checkedIds={new Set([String(indexButton)])}
        onSelect={([id = indexButton]) => void press(Number(id))}
      />
    </>
  );
}
