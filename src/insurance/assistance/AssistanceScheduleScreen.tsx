/*
 * Lets the customer choose between help now and an appointment, and keeps the choice in the
 * quote's draft. The fields for the day and time appear only for an appointment, and are given the
 * service's code as a text. Submitting takes the quote to its next step.
 */
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import type { FlowProps } from '@/journeys/flow/flow';
import { QuoteScreen } from '../quote/QuoteScreen';
import { useQuote } from '../quote/quote';
import { AttendanceFields } from '../requests/AttendanceFields';
import type { AssistanceDraft } from './product';
import { ASSISTANCE_PRIORITY_TYPE, ASSISTANCE_SCHEDULING_TYPE, type AttendanceType } from './records';

/**
 * The ids are stored in the draft as `attendanceType`, and the screen compares them to decide
 * whether to show the fields.
 */
const CHOICES: { id: AttendanceType; label: string; description: string }[] = [
  { id: ASSISTANCE_PRIORITY_TYPE, label: 'Agora', description: 'Para quem precisa de ajuda já.' },
  { id: ASSISTANCE_SCHEDULING_TYPE, label: 'Agendar', description: 'Você escolhe o dia e o horário.' },
];

/** The customer requests the service for now or for a chosen day. */
export default function AssistanceScheduleScreen(props: FlowProps) {
  const quote = useQuote<AssistanceDraft>(props);
  // The empty object lets the fields appear before anything was chosen. Selecting a type changes
  // nothing else, so a chosen day isn't cleared here when the customer switches to `Agora`.
  const { serviceId, attendance = {}, attendanceType } = quote.draft;
  return (
    <QuoteScreen quote={quote} title="Quando você precisa?" next={{}} onSubmit={() => void quote.next()}>
      <RadioButtonGroup
        name="type"
        accessibilityLabel="Quando você precisa?"
        required
        options={CHOICES}
        selectedId={attendanceType}
        onSelect={(id) => quote.change({ attendanceType: id as AttendanceType })}
      />
      {attendanceType === ASSISTANCE_SCHEDULING_TYPE && (
        <AttendanceFields
          serviceCode={String(serviceId)}
          value={attendance}
          onChange={(value) => quote.change({ attendance: value })}
        />
      )}
    </QuoteScreen>
  );
}
