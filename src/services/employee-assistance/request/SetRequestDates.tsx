/*
 * Asks when the treatment starts and ends, and writes both dates to the draft as they are picked.
 * The fields work with year-month-day text, while the draft keeps the default format of the date
 * helper, so each date is converted on the way in and on the way out.
 */
import { DateUtil } from '@/core/date';
import { DateField } from '@/design-system/components/calendar/DateField';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { type AssistanceDraft, assistanceFlow } from '../flow';
import { getMinimumDate } from '../rules';
import { RequestStep } from './RequestStep';

export default function SetRequestDates(props: FlowProps) {
  const { draft, change, next } = useFlow(assistanceFlow, props);
  const { startDate, endDate } = draft.treatment;
  // The earliest day for both fields, in the format they expect. The text on the screen shows the
  // same day in its original format.
  const earliest = DateUtil.format(getMinimumDate(), 'YYYY-MM-DD');
  // Both dates live in one treatment object. The current one is copied first, since passing only
  // the changed date would leave out the other.
  const keep = (changes: Partial<AssistanceDraft['treatment']>) => change({ treatment: { ...draft.treatment, ...changes } });
  return (
    <RequestStep
      navigation={props.navigation}
      draft={draft}
      title="Quando é o tratamento?"
      text={`Ele pode ter começado a partir de ${getMinimumDate()} e durar até 180 dias.`}
      onNext={() => void next()}
    >
      <DateField
        name="start"
        label="Começa em"
        required
        value={DateUtil.format(startDate, 'YYYY-MM-DD')}
        minDate={earliest}
        onChange={(day) => keep({ startDate: DateUtil.format(day) })}
      />
      <DateField
        name="end"
        label="Termina em"
        required
        value={DateUtil.format(endDate, 'YYYY-MM-DD')}
        minDate={earliest}
        onChange={(day) => keep({ endDate: DateUtil.format(day) })}
      />
    </RequestStep>
  );
}
