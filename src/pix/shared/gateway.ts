import { gateway, type Operation } from '@/core/request';

export const pgr = gateway('pgr');

/** Shown if an answer lacks necessary data. */
export const SOMETHING_WRONG = 'Algo deu errado, tente novamente mais tarde.';

interface Addresses<Q, A> {
  main: Operation<Q, A>;
  /** Used for customers in the pilot. */
  pilot?: Operation<Q, A>;
  /** Used in safe mode, where it has priority over the pilot. */
  safeMode?: Operation<Q, A>;
}

/** Chooses one of several addresses of the same operation. */
export const addressFor = <Q, A>({ main, pilot, safeMode }: Addresses<Q, A>, mode: { safeMode?: boolean; pilot?: boolean }) =>
  (mode.safeMode && safeMode) || (mode.pilot && pilot) || main;
