import { focusManager, onlineManager, type Query, type QueryCache } from '@tanstack/react-query';
import { lacksConnection } from '@/core/errors';
import { isCovered } from './freshness';

/** Phones often believe that they are online when nothing gets through. So the connection also counts as lost when a question finds none. */
export function hearFailure(error: unknown): void {
  if (lacksConnection(error)) onlineManager.setOnline(false);
}

const PAUSE = 5000;
/** How often the connection may be taken for mended without knowing whether what the screen lacks is back. That takes a minute. */
const MOST_GUESSES = 12;

/**
 * While the connection is lost, one question is asked every few seconds. As soon as the bank answers, be it with a refusal, the connection is back, and
 * the library reloads what the customer can see. The tries stay in the background, so that nothing moves and no alert comes twice.
 */
export function seekConnection(cache: QueryCache): void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let guesses = 0;
  onlineManager.subscribe((isOnline) => {
    clearTimeout(timer);
    if (!isOnline) timer = setTimeout(tryConnection, PAUSE);
  });
  focusManager.subscribe(() => {
    guesses = 0;
  });

  async function tryConnection() {
    // A connection that swallows everything may never end a request. So the next try doesn't wait for it.
    timer = setTimeout(tryConnection, PAUSE);
    if (isCovered()) return;
    const missing = cache.findAll({
      type: 'active',
      predicate: ({ state, meta }) => lacksConnection(state.error) && !meta?.mayCreate,
    });
    // There is no such question if only a part of an answer is missing, or what the bank prepares for a single visit (`mayCreate`). Then
    // another one is asked. It may be answered by a system that is back before the one that matters, so that's only a guess.
    const isGuess = missing.length === 0;
    if (isGuess && guesses === MOST_GUESSES) return;
    const questions = isGuess ? cache.findAll({ predicate: isOperation }) : missing;
    const inTurn = questions[Math.floor(Date.now() / PAUSE) % questions.length];
    if (inTurn && lacksConnection(await failureOf(inTurn))) return;
    if (isGuess) guesses += 1;
    onlineManager.setOnline(true);
  }
}

const isOperation = ({ queryKey: [name] }: Query) => String(name).startsWith('/');

const failureOf = ({ options }: Query): Promise<unknown> =>
  (options.queryFn as (page: { pageParam: null }) => Promise<unknown>)({ pageParam: null }).then(
    () => undefined,
    (failure) => failure,
  );
