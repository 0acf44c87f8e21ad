import { shift } from '@/core/date/shift';

/**
 * The bank's clock: the real time plus what tests have skipped. Before every request the bank does everything that has become
 * due, and dates it when it was due.
 */
export interface Clock {
  now(): Date;
  /** Runs the job once, at the given time. Returns a function that cancels it. */
  at(moment: Date, job: () => void): () => void;
  catchUp(): void;
  /** Only changes the bank's clock. If the phone's clock has to change too, set the system time in the test. */
  advance(days: number): void;
}

export function createClock(): Clock {
  /** Earliest first. */
  const waiting: { time: number; job(): void }[] = [];
  let skipped = 0;
  /**
   * The latest time that `now` has returned. Nothing may be dated earlier, or the entries of an account would be out of order.
   */
  let told = 0;
  let isCatchingUp = false;

  function now() {
    if (!isCatchingUp) told = Date.now() + skipped;
    return new Date(told);
  }

  function catchUp() {
    if (isCatchingUp) return;
    isCatchingUp = true;
    try {
      while (waiting[0]?.time <= Date.now() + skipped) {
        const [{ time, job }] = waiting.splice(0, 1);
        told = Math.max(told, time);
        job();
      }
    } finally {
      isCatchingUp = false;
    }
  }

  return {
    now,
    catchUp,
    at(moment, job) {
      const entry = { time: moment.getTime(), job };
      if (Number.isNaN(entry.time)) throw new Error('The clock was given an invalid date');
      waiting.splice(waiting.findLastIndex(({ time }) => time <= entry.time) + 1, 0, entry);
      return () => void (waiting.includes(entry) && waiting.splice(waiting.indexOf(entry), 1));
    },
    advance(days) {
      const from = new Date(Date.now() + skipped);
      skipped += shift(from, days, 'd').getTime() - from.getTime();
      catchUp();
    },
  };
}
