import { useState } from 'react';
import { type Day, type DayLimits, type DayMark, isDayAllowed } from '../../calendar';
import { today } from '../../calendar/months';

const steps: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1, ArrowUp: -7, ArrowDown: 7 };

/**
 * Keyboard support: the Tab key reaches only one day of the month, and the arrow keys move on from there. Returns that day, and
 * the key handler for the view around all days.
 */
export function useDayKeys(days: Day[], marks: Record<Day, DayMark>, limits: DayLimits) {
  const [reached, setReached] = useState<Day>();
  const allowed = days.filter((day) => isDayAllowed(day, limits));
  const now = today();
  const stop = [(day: Day) => day === reached, (day: Day) => marks[day], (day: Day) => day === now, () => true]
    .map((isIt) => allowed.find(isIt))
    .find(Boolean);

  function onKeyDown(event: React.KeyboardEvent) {
    const by = steps[event.key];
    if (!by) return;
    event.preventDefault(); // otherwise the arrow keys would also scroll the calendar
    const buttons = [...event.currentTarget.querySelectorAll<HTMLElement>('[role=button]')];
    let next = buttons.indexOf(event.target as HTMLElement);
    do next += by;
    while (days[next] && !allowed.includes(days[next]));
    if (!days[next]) return;
    setReached(days[next]);
    buttons[next].focus();
  }

  return { stop, onKeyDown };
}
