import { DateUtil } from '@/core/date';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { chooseDay } from '@/journeys/day/chooseDay';
import { bankDay, describeDay, hasPassed, useDayInTime } from '@/journeys/source';
import { choiceOf, DAY, DAY_CHOICE } from './days';

interface Props {
  day: string;
  dueDate?: string;
  /** The first possible date: today or the date that the bank suggests. */
  currentDay: string;
  /** Only needed if the selection can't be derived from `day`. */
  indexButton?: number;
  onChange(day: string): unknown;
}

/** Lets the customer choose the date: today, the due date, or any other. */
export function PaymentDay({ day, dueDate, currentDay: suggested, onChange, indexButton }: Props) {
  useDayInTime(day, onChange);
  const currentDay = hasPassed(suggested) ? bankDay() : suggested;
  const isDueAhead = dueDate && !DateUtil.isBefore(dueDate, currentDay, DAY);

  async function press(choice: number) {
    if (choice !== DAY_CHOICE.OTHER) return onChange(choice === DAY_CHOICE.DUE_DATE && dueDate ? dueDate : currentDay);
    if (day !== currentDay) await onChange(currentDay);
    chooseDay({
      title: 'Quando você quer pagar?',
      day,
      first: currentDay,
      last: DateUtil.add(currentDay, 1, 'y', DAY),
      onChoose: onChange,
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
        checkedIds={new Set([String(indexButton ?? choiceOf(day, dueDate, currentDay))])}
        onPress={(id) => void press(Number(id))}
      />
    </>
  );
}
