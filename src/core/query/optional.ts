import { LoginEnded } from '@/core/errors';
import { hearFailure } from './connection';

/**
 * For what a screen can do without, so that customers don't lose the rest if it can't be loaded: `const limit = await
 * optional(loadLimit())`. Undefined never means that there is none. If it would look like that, show `NotLoaded` instead.
 *
 * Never use it for what customers must know before they sign, such as a price or a condition.
 */
export const optional = <A extends {}>(answer: Promise<A>): Promise<A | undefined> =>
  answer.catch((failure) => {
    if (failure instanceof LoginEnded) throw failure;
    hearFailure(failure);
    return undefined;
  });

/**
 * To tell customers why something optional is missing: `const { data: known, failure } = await orFailure(loadKnown())`. Return the failure
 * with the rest of the answer, and let the screen show it with `useErrorAlert`. An alert from here would also reach customers who have
 * already left the screen.
 */
export const orFailure = <A>(answer: Promise<A>): Promise<{ data?: A; failure?: Error }> =>
  answer.then(
    (data) => ({ data }),
    (failure) => {
      if (failure instanceof LoginEnded) throw failure;
      hearFailure(failure);
      return { failure };
    },
  );
