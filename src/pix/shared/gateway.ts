import { gateway, type Operation } from '@/core/request';

export const pgr = gateway('pgr');

/** An answer lacks what the next step needs. */
export const SOMETHING_WRONG = 'Algo deu errado, tente novamente mais tarde.';

interface Addresses<Q, A> {
  main: Operation<Q, A>;
  /** For customers in the operation's pilot. */
  pilot?: Operation<Q, A>;
  /** For customers who logged in to the safe mode. It goes before the pilot. */
  safeMode?: Operation<Q, A>;
}

/** One operation that stands at several addresses. */
export const addressFor = <Q, A>({ main, pilot, safeMode }: Addresses<Q, A>, mode: { safeMode?: boolean; pilot?: boolean }) =>
  (mode.safeMode && safeMode) || (mode.pilot && pilot) || main;
