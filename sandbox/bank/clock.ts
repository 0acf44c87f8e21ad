import { shift } from '@/core/date/shift';
import { isCreatingSamples } from './records';
import { refuse } from './requests/refuse';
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
  /** Runs the job at the given time, and again at the time that it returns, if any. Returns a function that cancels it. */
  at(moment: Date, job: () => unknown): () => void;
  catchUp(): void;
  /** Reads something as if it were already then. Nothing that happens until then has happened, and nothing may be changed. */
  foresee<T>(moment: Date, read: () => T): T;
  /** Only changes the bank's clock. If the phone's clock has to change too, set the system time in the test. */
  advance(days: number): void;
  /** The bank starts once more, now. Returns false if its past has become too old for that. */
  startAgain(): boolean;
}

/** Within this time, nothing that somebody could notice has become older. */
const STARTS_AGAIN_MS = 10 * 60_000;

export function createClock(): Clock {
  const createdOn = new Date();
  const state = {
    startedOn: createdOn,
    /** Earliest last, so that the next one is quick to remove: a new bank lives through thousands of jobs. */
    waiting: [] as { time: number; job?(): unknown }[],
    skipped: 0,
    /** The latest time that `now` has returned. Nothing may be dated earlier, or the entries of an account would be out of order. */
    told: 0,
    isCatchingUp: false,
    /** Samples that somebody has only now looked at contain something that was due before. */
    isLate: false,
  };

  function now() {
    if (isCreatingSamples()) return new Date(state.startedOn);
    if (state.isLate) catchUp();
    if (!state.isCatchingUp) state.told = Date.now() + state.skipped;
    return new Date(state.told);
  }

  /** Before the jobs of the same time, which therefore run first. */
  function placeOf(time: number) {
    const { waiting } = state;
    let [from, to] = [0, waiting.length];
    while (from < to) {
      const middle = (from + to) >> 1;
      if (waiting[middle].time > time) from = middle + 1;
      else to = middle;
    }
    return from;
  }

  function wait(entry: (typeof state.waiting)[number], moment: Date) {
    entry.time = moment.getTime();
    if (Number.isNaN(entry.time)) throw refuse(422, 'Data inválida');
    state.waiting.splice(placeOf(entry.time), 0, entry);
  }

  function catchUp() {
    if (state.isCatchingUp) return;
    const { waiting } = state;
    Object.assign(state, { isCatchingUp: true, isLate: false });
    try {
      for (let next = waiting.at(-1); next && next.time <= Date.now() + state.skipped; next = waiting.at(-1)) {
        waiting.pop();
        state.told = Math.max(state.told, next.time);
        const again = next.job?.();
        if (again instanceof Date) wait(next, again);
      }
    } finally {
      state.isCatchingUp = false;
    }
  }

  const clock: Clock = {
    get startedOn() {
      return state.startedOn;
    },
    now,
    catchUp,
    foresee(moment, read) {
      const before = { ...state };
      Object.assign(state, { told: moment.getTime(), isCatchingUp: true, isLate: false });
      try {
        return read();
      } finally {
        Object.assign(state, before);
      }
    },
    at(moment, job) {
      const entry = { time: 0, job };
      wait(entry, moment);
      state.isLate ||= isCreatingSamples() && entry.time <= Date.now() + state.skipped;
      return () => {
        entry.job = () => {};
      };
    },
    advance(days) {
      const from = new Date(Date.now() + state.skipped);
      state.skipped += shift(from, days, 'd').getTime() - from.getTime();
      catchUp();
    },
    startAgain() {
      const today = new Date();
      const isSoon = today >= createdOn && today.getTime() < createdOn.getTime() + STARTS_AGAIN_MS;
      if (!isSoon || today.getDate() !== createdOn.getDate()) return false;
      state.startedOn = today;
      return true;
    },
  };
  return withState(clock, state);
}
