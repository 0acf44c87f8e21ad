import { createContext } from 'react';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { onBankChange } from '@/core/request';
import { queryClient } from './client';

/**
 * Milliseconds for which an answer is taken as it is. Several ask for it in a row, such as a screen before it is drawn and then
 * the screen itself.
 */
export const A_MOMENT = 3000;

/** Whether the customer sees the screen that a component belongs to. What stands above all screens is always in sight. */
export const SightContext = createContext<() => boolean>(() => true);

let changes = 0;
/** How often something may have changed at the bank. Each answer carries the count of its time, and is old once that has grown. */
export const changesSoFar = () => changes;

/**
 * Something has changed at the bank, or may have: every answer is old, save the lasting ones. The request layer tells of all
 * that this phone does. Call it for what the customer learns otherwise, such as from a message about money.
 */
export function bankChanged(): void {
  changes += 1;
  renewSoon();
}

let timer: ReturnType<typeof setTimeout> | undefined;
let covers = 0;
let isDue = false;

/** Asks again for what is in sight and older than a moment. What is shown stays until the answer is there. */
export function renewSoon(): void {
  isDue = true;
  clearTimeout(timer);
  // Whoever has changed something often leaves the screen next, which then needn't ask.
  timer = setTimeout(() => {
    if (covers > 0) return;
    isDue = false;
    queryClient.getQueryCache().onFocus();
  });
}

/** While a loader or an order covers the screen, what lies under it isn't asked again. Gives the function that ends this. */
export function coverScreen(): () => void {
  covers += 1;
  let isThere = true;
  return () => {
    if (!isThere) return;
    isThere = false;
    covers -= 1;
    if (isDue) renewSoon();
  };
}

onBankChange(bankChanged);
EventBus.subscribe(LIRRA_CONSTANTS.UPDATE_APP_DATA, 'core/query', bankChanged);
