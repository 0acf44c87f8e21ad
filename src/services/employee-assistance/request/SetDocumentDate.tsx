/*
 * Asks for the date of the document being described and then decides whether an amount is needed
 * too. The date goes into the document at once, in the format the draft uses, while the calendar
 * field reads and gives year-month-day.
 */
import { DateUtil } from '@/core/date';
import { DateField } from '@/design-system/components/calendar/DateField';
import type { FlowProps } from '@/journeys/flow/flow';
import { bankDay } from '@/journeys/source/bankDay';
import { ASEDocumentType } from '../kinds';
import { getMinimumDate } from '../rules';
import { RequestStep } from './RequestStep';
import { useDescribed } from './useDescribed';

export default function SetDocumentDate(props: FlowProps) {
  const { draft, document, change, keep, show } = useDescribed(props);
  const earliest = getMinimumDate();

  function goOn() {
    // A prescription has no amount to ask for, so it is complete here and is kept. Other types go
    // on to the value screen, which keeps them.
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
        value={DateUtil.format(document.date, 'YYYY-MM-DD')}
        minDate={DateUtil.format(earliest, 'YYYY-MM-DD')}
        onChange={(day) => change({ date: DateUtil.format(day) })}
        maxDate={DateUtil.format(bankDay(), 'YYYY-MM-DD')}
      />
    </RequestStep>
  );
}
