/*
 * Shows the chosen payment day and lets the customer change it. The component keeps no state: each
 * choice goes up through `onChange` as a complete `When`, and the new value comes back as a prop.
 */
import { DateUtil } from '@/core/date';
import { today } from '@/design-system/calendar/months';
import { openCalendar } from '@/design-system/components/calendar/openCalendar';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { choose } from '@/journeys/asking/choose';
import { DdaConstants } from '../shared/constants';
import { DdaTexts } from '../shared/texts';
import type { When } from './data';

const BEST = DdaConstants.BEST_DATE_PAYMENT_CODE;
/**
 * `fetchPaymentData` compares the schedule type only with the best date's code, so this value
 * stands for paying all slips on `selectedDate`.
 */
export const ON_CHOSEN_DAY = 'D';

function wordsOf({ scheduleType, selectedDate }: When) {
  if (scheduleType === BEST) return 'Melhor data';
  // Both sides are day texts in the same form, so a plain comparison is enough.
  return selectedDate === today() ? `Hoje, ${DateUtil.format(selectedDate)}` : DateUtil.format(selectedDate);
}

/** Shows when the slips will be paid: all on the same day, or each on its best date. */
export function WhenLine({ when, onChange }: { when: When; onChange(when: When): void }) {
  const onDay = (selectedDate: string) => onChange({ scheduleType: ON_CHOSEN_DAY, selectedDate });
  const pickDay = () =>
    openCalendar({
      title: DdaTexts.PAYMENT_DATE_TEXT,
      minDate: today(),
      maxDate: DateUtil.add(today(), 365, 'd'),
      initialSelection: when.selectedDate,
      onConfirm: onDay,
    });

  async function chooseWhen() {
    const act = await choose({
      title: 'Quando pagar?',
      options: [
        { label: 'Hoje', description: DateUtil.format(today()), iconName: 'ui-clock', value: () => onDay(today()) },
        {
          label: 'Melhor data',
          description: 'Cada boleto no vencimento, ou no último dia do desconto',
          iconName: 'calendar-dollar',
          // Keeps `selectedDate` although it isn't used for the best date. The calendar then still
          // opens on the day chosen before.
          value: () => onChange({ ...when, scheduleType: BEST }),
        },
        { label: 'Outra data', iconName: 'ui-calendar', value: pickDay },
      ],
    });
    // Each option's value is a function, and it runs only after the choice has been made. Without
    // a choice `act` is undefined and the day stays as it was.
    act?.();
  }

  return (
    <NavigationLine
      label={DdaTexts.SELECT_PAYMENT_DATE_TEXT}
      value={wordsOf(when)}
      prefixIconProps={{ name: 'ui-calendar' }}
      onPress={() => void chooseWhen()}
    />
  );
}
