import { focusManager, type QueryClient } from '@tanstack/react-query';
import { createContext } from 'react';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { onBankChange } from '@/core/request';
import { onLoginEnd } from '@/core/user';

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

const covers = new Set<object>();
export const isCovered = () => covers.size > 0;
// Whatever covers the screen when the customer logs out may never end, for example a question that nobody can answer any more.
onLoginEnd(() => covers.clear());
let isDue = false;

/** Reloads everything that the customer can see, unless it has just been loaded. The old data stays until the new data arrives. */
export function renewSoon(): void {
  isDue = true;
  // After a change the app often opens another screen. Then this one needn't reload.
  setTimeout(() => {
    if (!isDue || isCovered()) return;
    isDue = false;
    focusManager.onFocus(); // the library reloads then, as if a window had got the focus
  });
}

/** While a loader or an order covers the screen, a change reloads nothing below it. Returns the function that ends this. */
export function coverScreen(): () => void {
  const cover = {};
  covers.add(cover);
  return () => {
    if (covers.delete(cover) && isDue) renewSoon();
  };
}

/** Unknown until something has been asked: the login starts without it, because it would take longer to load. */
let client: QueryClient | undefined;
export const setClient = (made: QueryClient) => {
  client = made;
};

const WAITS_AT_MOST = 1500;

/** Waits until the visible data includes the latest change, but only for a short time. */
export const untilRenewed = (): Promise<unknown> => Promise.race([pause(0).then(reloads), pause(WAITS_AT_MOST)]);

/** The requests that are under way for what is already on the screen. */
const reloads = () =>
  client?.refetchQueries(
    { type: 'active', fetchStatus: 'fetching', predicate: ({ state }) => state.data !== undefined },
    { cancelRefetch: false },
  );

const pause = (time: number) => new Promise((pass) => setTimeout(pass, time));

onBankChange(bankChanged);
EventBus.subscribe(LIRRA_CONSTANTS.UPDATE_APP_DATA, 'core/query', bankChanged);
