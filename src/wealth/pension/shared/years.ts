import { KovUser } from '@/core/user';

/** The year of a date, wherever it stands in it. */
export const yearIn = (date = ''): number | undefined => Number(date.match(/\d{4}/)?.[0]) || undefined;

/** The years of a projected balance. The last one is that of the plan's end ("DD/MM/YYYY"), if it's known. */
export function yearsOf(projection: unknown[], exit = ''): string[] {
  const count = projection.length;
  const last = yearIn(exit) ?? KovUser.serverNow().getFullYear() + count - 1;
  return projection.map((_, place) => String(last - count + 1 + place));
}
