import { useState } from 'react';
import type { CalendarInput } from '@/ui-kit/form/calendar-input';
import { KovCalendarList } from '@/ui-kit/form/KovCalendarList';
import type { TemplateProps } from '../description/configuration';
import { Frame } from '../frame/Frame';

/** A full-screen calendar for a form's date field. It reports every day that is pressed. */
export function CalendarDateSelection({ params: { inputState, onDateChanged, mode, minDate, maxDate } }: TemplateProps) {
  const [input, setInput] = useState<CalendarInput>(inputState);
  function change(next: CalendarInput) {
    setInput(next);
    if (typeof onDateChanged === 'function') onDateChanged(next);
  }
  const markingType = mode === 'twoDates' ? 'period' : undefined;
  return (
    <Frame isList>
      <KovCalendarList inputState={input} markingType={markingType} minDate={minDate} maxDate={maxDate} onDateChanged={change} />
    </Frame>
  );
}
