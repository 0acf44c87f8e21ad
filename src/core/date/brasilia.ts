const MINUTE = 60_000;
const BEHIND_LONDON = 180 * MINUTE;
/** Since then, there is no summer time in Brasília. Before that, phones in Brazil know it themselves. */
const LAST_SUMMER_ENDED = Date.UTC(2019, 1, 17, 2);

/**
 * A date in the phone's time zone. Where summer time begins at midnight, that day has no hour 0: most phones then take the next hour,
 * but some take the evening before.
 */
export function dateOf(year: number, month: number, day: number, hour = 0, minute = 0, second = 0, millisecond = 0): Date {
  const at = (hours: number) => new Date(year, month, day, hours, minute, second, millisecond);
  const date = at(hour);
  return date.getDate() === day ? date : at(hour + 1);
}

/**
 * The day and the time in Brasília at a moment such as `Date.now()`.
 *
 * In this app, moments are numbers, and each `Date` shows the time in Brasília (`getDate()`, `getHours()`), wherever the phone is. So
 * its `getTime()` is only good for comparing it with other dates, and isn't a moment.
 */
export function inBrasilia(moment: number): Date {
  if (!(moment >= LAST_SUMMER_ENDED)) return new Date(moment);
  const there = new Date(moment - BEHIND_LONDON);
  return dateOf(
    there.getUTCFullYear(),
    there.getUTCMonth(),
    there.getUTCDate(),
    there.getUTCHours(),
    there.getUTCMinutes(),
    there.getUTCSeconds(),
    there.getUTCMilliseconds(),
  );
}

/** The reverse of `inBrasilia`: what servers expect as milliseconds, and what can be compared with `Date.now()`. */
export const momentOf = (date: Date): number => date.getTime() - date.getTimezoneOffset() * MINUTE + BEHIND_LONDON;

/** For a time of day that customers choose or have to know. Most of their phones show the same time, so this is usually empty. */
export const inBrasiliaText = () => (new Date().getTimezoneOffset() * MINUTE === BEHIND_LONDON ? '' : ', em Brasília');
