import { LoginEnded } from '@/core/errors';

/**
 * For what a screen can do without, so that customers don't lose the rest if it can't be loaded: `const limit = await
 * optional(loadLimit())`. Undefined never means that there is none. If it would look like that, show `NotLoaded` instead.
 *
 * Never use it for what customers must know before they sign, such as a price or a condition.
 */
export const optional = <A>(answer: Promise<A>): Promise<A | undefined> =>
  answer.catch((failure) => {
    if (failure instanceof LoginEnded) throw failure;
    return undefined;
  });
