import { DateField } from '@/design-system/components/calendar/DateField';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { type AssistanceDraft, assistanceFlow } from '../flow';
import { getMinimumDate } from '../rules';
import { fromField, toField } from './days';
import { RequestStep } from './RequestStep';

export default function SetRequestDates(props: FlowProps) {
  const { draft, change, next } = useFlow(assistanceFlow, props);
  const { startDate, endDate } = draft.treatment;
  const earliest = toField(getMinimumDate());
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
        value={toField(startDate)}
        minDate={earliest}
        onChange={(day) => keep({ startDate: fromField(day) })}
      />
      <DateField
        name="end"
        label="Termina em"
        required
        value={toField(endDate)}
        minDate={earliest}
        onChange={(day) => keep({ endDate: fromField(day) })}
      />
    </RequestStep>
  );
}
