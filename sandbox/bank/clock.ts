import { shift } from '@/core/date/shift';
import { isCreatingSamples } from './records';
import { withState } from './undo';

/**
 * The bank's clock: the real time plus what tests have skipped. Before every request the bank does everything that has become
 * due, and dates it when it was due.
 */
export interface Clock {
  /** When the bank started. */
  readonly startedOn: Date;
  /** The sample history must not call this before it has happened: nothing can be dated earlier than the last answer. */
  now(): Date;
  /** Runs the job once, at the given time. Returns a function that cancels it. */
  at(moment: Date, job: () => void): () => void;
  catchUp(): void;
  /** Only changes the bank's clock. If the phone's clock has to change too, set the system time in the test. */
  advance(days: number): void;
  /** The bank starts once more with the same past. Returns false if too much time has passed for that. */
  startAgain(): boolean;
}

/** Within this time, nothing that somebody could notice has become older. */
const STARTS_AGAIN_MS = 10 * 60_000;

export function createClock(): Clock {
  /** Earliest last, so that the next one is quick to remove: a new bank lives through thousands of jobs. */
  const waiting: { time: number; job?(): void }[] = [];
  let skipped = 0;
  /**
   * The latest time that `now` has returned. Nothing may be dated earlier, or the entries of an account would be out of order.
   */
  let told = 0;
  let isCatchingUp = false;
  const createdOn = new Date();
  let startedOn = createdOn;
  /** Samples that somebody has only now looked at contain something that was due before. */
  let isLate = false;

  function now() {
    if (isCreatingSamples()) return new Date(startedOn);
    if (isLate) catchUp();
    if (!isCatchingUp) told = Date.now() + skipped;
    return new Date(told);
  }

  /** Before the jobs of the same time, which therefore run first. */
  function placeOf(time: number) {
    let [from, to] = [0, waiting.length];
    while (from < to) {
      const middle = (from + to) >> 1;
      if (waiting[middle].time > time) from = middle + 1;
      else to = middle;
    }
    return from;
  }

  function catchUp() {
    if (isCatchingUp) return;
    isCatchingUp = true;
    isLate = false;
    try {
      for (let next = waiting.at(-1); next && next.time <= Date.now() + skipped; next = waiting.at(-1)) {
        waiting.pop();
        told = Math.max(told, next.time);
        next.job?.();
      }
    } finally {
      isCatchingUp = false;
    }
  }

  const clock: Clock = {
    get startedOn() {
      return startedOn;
    },
    now,
    catchUp,
    at(moment, job) {
      const entry: (typeof waiting)[number] = { time: moment.getTime(), job };
      if (Number.isNaN(entry.time)) throw new Error('The clock was given an invalid date');
      waiting.splice(placeOf(entry.time), 0, entry);
      isLate ||= isCreatingSamples() && entry.time <= Date.now() + skipped;
      return () => {
        entry.job = undefined;
      };
    },
    advance(days) {
      const from = new Date(Date.now() + skipped);
      skipped += shift(from, days, 'd').getTime() - from.getTime();
      catchUp();
    },
    startAgain() {
      const today = new Date();
      const isSoon = (time: number) => time >= createdOn.getTime() && time < createdOn.getTime() + STARTS_AGAIN_MS;
      if (!isSoon(today.getTime()) || !isSoon(told) || today.getDate() !== createdOn.getDate()) return false;
      [startedOn, skipped, isLate] = [today, 0, false];
      return true;
    },
  };
  return withState(clock, waiting);
}
