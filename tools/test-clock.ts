/** Every test begins at noon on Friday, 15 May 2026, so that none can depend on the day, the weekday or the hour when somebody runs it. */
export const AHEAD = +new Date(2026, 4, 15, 12) - Date.now();

/** Moves the clock of this process. Walks also run it in their pages. */
export function moveClock(ahead: number) {
  const { now } = Date;
  Date.now = () => now() + ahead;
  globalThis.Date = new Proxy(Date, {
    construct: (RealDate, parts: [number]) => (parts.length > 0 ? new RealDate(...parts) : new RealDate(RealDate.now())),
  });
}
