import { DateField } from '@/design-system/components/calendar/DateField';
import type { FlowProps } from '@/journeys/flow/flow';
import { ASEDocumentType } from '../kinds';
import { getMinimumDate, getToday } from '../rules';
import { fromField, toField } from './days';
import { RequestStep } from './RequestStep';
import { useDescribed } from './useDescribed';

export default function SetDocumentDate(props: FlowProps) {
  const { draft, document, change, keep, show } = useDescribed(props);
  const earliest = getMinimumDate();

  function goOn() {
    if (document.object.type === ASEDocumentType.Prescription) return keep();
    show('SetDocumentValue');
  }
  return (
    <RequestStep
      navigation={props.navigation}
      draft={draft}
      title="Qual é a data do documento?"
      text={`São aceitos documentos a partir de ${earliest}.`}
      onNext={goOn}
    >
      <DateField
        name="day"
        label="Data do documento"
        required
        value={toField(document.date)}
        minDate={toField(earliest)}
        onChange={(day) => change({ date: fromField(day) })}
        maxDate={toField(getToday())}
      />
    </RequestStep>
  );
}
