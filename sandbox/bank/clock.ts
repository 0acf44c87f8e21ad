import { shift } from '@/core/date/shift';

/**
 * The bank's time: the real one, plus what tests have skipped. The bank catches up before every
 * request, so whoever asks finds all done that was due, and dated when it was due.
 */
export interface Clock {
  now(): Date;
  /** Does the job once, when its moment has come. Gives the function that calls it off. */
  at(moment: Date, job: () => void): () => void;
  catchUp(): void;
  /** Only the bank's time moves. Where the phone's should too, a test sets the system time. */
  advance(days: number): void;
}

export function createClock(): Clock {
  /** The earliest first. */
  const waiting: { time: number; job(): void }[] = [];
  let skipped = 0;
  /** The latest time that anybody was told: nothing is dated before it, or a ledger would be out of order. */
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
