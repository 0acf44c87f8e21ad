import type { QueryClient, QueryFilters } from '@tanstack/react-query';
import { createContext } from 'react';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { onBankChange } from '@/core/request';
import { onLoginEnd } from '@/core/user';

/** The cache for answers, once something has been asked. The login starts without it, because it would take longer to load. */
let answers: QueryClient | undefined;
export const keepFresh = (cache: QueryClient) => {
  answers = cache;
};

/** Milliseconds for which an answer isn't requested again. Often several components need it at almost the same time. */
export const A_MOMENT = 3000;

interface Answered {
  state: { data?: unknown; dataUpdatedAt: number };
}

/** An outdated answer is reloaded even if the phone's clock has been set back since it arrived. */
export const freshFor = ({ state }: Answered, isOutdated: boolean): number =>
  isOutdated || state.dataUpdatedAt > Date.now() ? Number.NEGATIVE_INFINITY : A_MOMENT;

/** Tells whether the customer can see the screen that a component belongs to. Sheets and alerts are always visible. */
export const SightContext = createContext<() => boolean>(() => true);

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
  clearTimeout(timer);
  // After a change the app often opens another screen. Then this one needn't reload.
  timer = setTimeout(() => {
    if (covers.size > 0) return;
    isDue = false;
    const old = (answers?.getQueryCache().getAll() ?? []).flatMap(({ state, observers }) => {
      // If the first request has just failed, the customer decides whether to try again.
      if (state.error && state.data === undefined && Date.now() - state.errorUpdatedAt < A_MOMENT) return [];
      const observer = observers.find((each) => each.shouldFetchOnWindowFocus());
      return observer ? [{ observer, isShown: state.data !== undefined }] : [];
    });
    const asked = old.map(({ observer, isShown }) => [observer.refetch({ cancelRefetch: false }), isShown] as const);
    renewal = Promise.all(asked.flatMap(([answer, isShown]) => (isShown ? [answer] : [])));
  });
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
