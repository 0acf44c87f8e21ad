interface Patience {
  /** How often it is asked at most. */
  count: number;
  /** Milliseconds between two questions. */
  interval: number;
}

const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/**
 * Asks the bank again and again until an answer will do, one question at a time. Gives the last answer, or fails as the
 * last question did.
 */
export async function poll<A>(ask: () => Promise<A>, isEnough: (answer: A) => boolean, patience: Patience): Promise<A> {
  const { count, interval } = patience;
  const asked = await ask().then(
    (answer) => ({ answer, ends: isEnough(answer) }),
    (failure) => ({ failure }),
  );
  if (count > 1 && !('ends' in asked && asked.ends)) {
    await wait(interval);
    return poll(ask, isEnough, { count: count - 1, interval });
  }
  if ('failure' in asked) throw asked.failure;
  return asked.answer;
}
