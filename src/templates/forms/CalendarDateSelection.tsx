import { useState } from 'react';
import type { CalendarInput } from '@/ui-kit/form/calendar-input';
import { KovCalendarList } from '@/ui-kit/form/KovCalendarList';
import type { TemplateProps } from '../description/configuration';
import { Frame } from '../frame/Frame';

/**
 * A full-screen calendar for a form's date field. It accepts everything that `KovCalendarList` does, except for elements. It
 * reports every day that is pressed.
 */
export function CalendarDateSelection({ params }: TemplateProps) {
  const { inputState, onDateChanged, mode, markingType, minDate, pastScrollRange } = params;
  const [input, setInput] = useState<CalendarInput>(inputState);
  function change(next: CalendarInput) {
    setInput(next);
    if (typeof onDateChanged === 'function') onDateChanged(next);
  }
  return (
    <Frame isList>
      <KovCalendarList
        {...params}
        header={null}
        footer={null}
        style={undefined}
        inputState={input}
        markingType={mode === 'twoDates' ? 'period' : markingType}
        // Without `minDate`, customers can go back as far as they want, whatever the description says.
        pastScrollRange={minDate ? pastScrollRange : undefined}
        futureScrollRange={undefined}
        onDateChanged={change}
      />
    </Frame>
  );
}
