import { KovUser } from '@/core/user';

/** The years of a projected balance. The last one is that of the plan's end ("DD/MM/YYYY"), if it's known. */
export function yearsOf(projection: unknown[], exit = ''): string[] {
  const count = projection.length;
  const last = Number(exit.slice(-4)) || KovUser.serverNow().getFullYear() + count - 1;
  return projection.map((_, place) => String(last - count + 1 + place));
}
