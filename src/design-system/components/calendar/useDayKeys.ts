import { useState } from 'react';
import { type Day, type DayLimits, type DayMark, isDayAllowed } from '../../calendar';
import { today } from '../../calendar/months';

const steps: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1, ArrowUp: -7, ArrowDown: 7 };

/**
 * For who has a keyboard in the place of a finger: the tab key stops at one day of a month, the arrows lead to the
 * others. Gives that day, and what hears the keys around the buttons of all days.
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
    event.preventDefault(); // else the calendar scrolls too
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
