/** Format of dates on the screen and in requests. */
export const DAY = 'DD/MM/YYYY';

export const DAY_CHOICE = { TODAY: 0, DUE_DATE: 1, OTHER: 2 } as const;

/** If the due date is today, it counts as the due date. */
export function choiceOf(day: string, dueDate: string | undefined, currentDay: string): number {
  if (day === dueDate) return DAY_CHOICE.DUE_DATE;
  return day === currentDay ? DAY_CHOICE.TODAY : DAY_CHOICE.OTHER;
}
