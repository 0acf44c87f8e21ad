import type { Query, QueryClient, QueryFilters } from '@tanstack/react-query';
import { createContext } from 'react';
import { KovError } from '@/core/errors';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { onBankChange } from '@/core/request';
import { onLoginEnd } from '@/core/user';

/** The cache for answers, once something has been asked. The login starts without it, because it would take longer to load. */
let answers: QueryClient | undefined;
export const keepFresh = (cache: QueryClient) => {
  answers = cache;
  cache.getQueryCache().subscribe((event) => {
    if (event.type === 'updated' && event.action.type === 'error') awaitLine();
  });
};

/** Milliseconds for which an answer isn't requested again. Often several components need it at almost the same time. */
const A_MOMENT = 3000;

interface Answered {
  state: { data?: unknown; dataUpdatedAt: number };
}

/** An outdated answer is reloaded even if the phone's clock has been set back since it arrived. */
export const freshFor = ({ state }: Answered, isOutdated: boolean): number =>
  isOutdated || state.dataUpdatedAt > Date.now() ? Number.NEGATIVE_INFINITY : A_MOMENT;

/** Tells whether the customer can see the screen that a component belongs to. Sheets and alerts are always visible. */
export const SightContext = createContext<() => boolean>(() => true);

/** The first part of the key of what is loaded for a single visit. */
export const VISIT = 'visit';

let changes = 0;
/** Counts the changes at the bank. Each answer is stored with the count from when it was requested, which shows if it is outdated. */
export const changesSoFar = () => changes;

/**
 * Marks all answers as outdated, except lasting ones, and reloads those that the customer can see. This happens automatically
 * after every operation that changes something. Call it only when the customer learns of a change in another way, for example
 * from a message about money.
 */
export function bankChanged(): void {
  changes += 1;
  renewSoon();
}

let timer: ReturnType<typeof setTimeout> | undefined;
let nextTry: ReturnType<typeof setTimeout> | undefined;
let covers = new Set<object>();
// Whatever covers the screen when the customer logs out may never end, for example a question that nobody can answer any more.
onLoginEnd(() => {
  covers = new Set();
});
let isDue = false;
let renewal: Promise<unknown> = Promise.resolve();

/** Reloads everything that the customer can see, unless it has just been loaded. The old data stays until the new data arrives. */
export function renewSoon(): void {
  isDue = true;
  partTries = 0;
  clearTimeout(timer);
  // After a change the app often opens another screen. Then this one needn't reload.
  timer = setTimeout(() => {
    if (covers.size > 0) return;
    isDue = false;
    // If the first request has just failed, the customer decides whether to try again.
    const hasJustFailed = ({ error, data, errorUpdatedAt }: State) =>
      error !== null && data === undefined && Date.now() - errorUpdatedAt < A_MOMENT;
    const asked = reload((state) => !hasJustFailed(state));
    renewal = Promise.all(asked.flatMap(({ answer, isShown }) => (isShown ? [answer] : [])));
    void Promise.all(asked.map(({ answer }) => answer)).then(() => insist());
  });
}

type State = Query['state'];

const shown = () => answers?.getQueryCache().findAll({ type: 'active' }) ?? [];

/** Requests again what is visible and old. */
const reload = (isWanted: (state: State) => boolean) =>
  shown().flatMap(({ state, observers }) => {
    const observer = isWanted(state) && observers.find((each) => each.shouldFetchOnWindowFocus());
    return observer ? [{ answer: observer.refetch({ cancelRefetch: false }), isShown: state.data !== undefined }] : [];
  });

/** The bank's refusals are final. */
const mayHaveChanged = (error: unknown) =>
  error instanceof KovError && !error.nothingDone && error.code !== KovError.ERROR_CODES.UNAUTHORIZED;

const NO_LINE: string[] = [KovError.ERROR_CODES.NETWORK_ERROR, KovError.ERROR_CODES.TIMEOUT];
export const lacksLine = ({ error }: Pick<State, 'error'>) => error instanceof KovError && NO_LINE.includes(error.code);

/** Old data stays on the screen if the bank couldn't reload it. */
const isLeftOld = ({ error, data }: State) => data !== undefined && mayHaveChanged(error) && !lacksLine({ error });

/**
 * Requests again whatever is missing on the screen because it has failed. After a lost connection this is often everything, and nobody
 * should have to press a button for each part. What is only old, or lacks a list's next page, is reloaded by other means.
 */
export const retryAll = () => void reload(({ error, data }) => data === undefined && mayHaveChanged(error));

const FIRST_PAUSE = 5000;
const LONGEST_PAUSE = 80_000;

/**
 * Customers can't tell that a reload has failed, so they would go on reading the balance from before a payment. While they look at
 * it, it's requested again. A bank in trouble gets more and more time for that.
 */
function insist(pause = FIRST_PAUSE): void {
  clearTimeout(nextTry);
  if (pause > LONGEST_PAUSE || !shown().some(({ state }) => isLeftOld(state))) return;
  nextTry = setTimeout(() => {
    if (covers.size > 0) return renewSoon();
    void Promise.all(reload(isLeftOld).map(({ answer }) => answer)).then(() => insist(pause * 2));
  }, pause);
}

let nextQuestion: ReturnType<typeof setTimeout> | undefined;
let questions = 0;
let lacksPart = false;
let partTries = 0;
/** They take a minute. If a part is still missing then, one of the bank's systems is away for longer. */
const MOST_PART_TRIES = 12;

/** A screen lacks a small part, although the rest could be loaded. If that's for lack of a line, the screen is reloaded once it's back. */
export function awaitPart(error: Error): void {
  if (!lacksLine({ error }) || partTries >= MOST_PART_TRIES) return;
  lacksPart = true;
  awaitLine();
}

/**
 * Whatever couldn't be loaded for lack of a line comes by itself as soon as the line is back. Until then, one question after the other is
 * tried in the background, so that the screen stays as it is, and no alert comes twice.
 */
function awaitLine(): void {
  clearTimeout(nextQuestion);
  nextQuestion = setTimeout(() => {
    const missing = shown().filter(
      ({ state, observers }) => lacksLine(state) && observers.some((each) => each.shouldFetchOnWindowFocus()),
    );
    if (missing.length === 0 && !lacksPart) return;
    // A line that swallows everything may never end a request. So the next one doesn't wait for it.
    if (covers.size === 0) void tryLine(missing);
    awaitLine();
  }, FIRST_PAUSE);
}

/** Asks one question. If the bank answers, be it with a refusal, the line is back. */
async function tryLine(missing: Query[]) {
  questions += 1;
  const harmless = missing.filter(({ queryKey: [name] }) => name !== VISIT);
  const question = harmless[questions % harmless.length];
  // What the bank prepares for a single visit mustn't be prepared twice. If only that is missing, any other operation has to do.
  const isOperation = ({ queryKey: [name] }: Query) => String(name).startsWith('/');
  const { options } = question ?? answers?.getQueryCache().getAll().find(isOperation) ?? {};
  const ask = options?.queryFn as ((page: { pageParam: null }) => Promise<unknown>) | undefined;
  const failure = await ask?.({ pageParam: null }).then(
    () => null,
    (error) => error,
  );
  if (lacksLine({ error: failure })) return;
  // Other answers may lack a part. If nothing else is missing, what the bank has refused isn't asked for again.
  if (question) renewSoon();
  else reload((state) => lacksLine(state) || (lacksPart && state.data !== undefined));
  if (lacksPart) partTries += 1;
  lacksPart = false;
}

const WAITS_AT_MOST = 1500;

/** Waits until the visible data includes the latest change, but only for a short time. */
export const untilRenewed = (): Promise<unknown> => Promise.race([pause(0).then(() => renewal), pause(WAITS_AT_MOST)]);

/** Reloads everything that the customer can see. Use it for pull to refresh. */
export const renewAnswers = async (): Promise<void> => answers?.refetchQueries(VISIBLE);

/** Like `renewAnswers`, but fails if something couldn't be reloaded. Use it if the customer asks for the current state. */
export const renewOrFail = async (): Promise<void> => answers?.refetchQueries(VISIBLE, { throwOnError: true });

const VISIBLE: QueryFilters = { type: 'active', predicate: ({ meta }) => meta?.isLasting !== true };

const pause = (time: number) => new Promise((pass) => setTimeout(pass, time));

/** While a loader or an order covers the screen, nothing below it is reloaded. Returns the function that ends this. */
export function coverScreen(): () => void {
  const cover = {};
  covers.add(cover);
  return () => {
    if (covers.delete(cover) && isDue) renewSoon();
  };
}

onBankChange(bankChanged);
EventBus.subscribe(LIRRA_CONSTANTS.UPDATE_APP_DATA, 'core/query', bankChanged);
