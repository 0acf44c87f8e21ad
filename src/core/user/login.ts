import { callEach } from '@/core/events';

/**
 * The time from a customer's login to the logout, or to the change to another customer. Long-running work keeps the `Login` in
 * which it began and stops when `isOver` is true. Work that begins before a login belongs to the customer who logs in next.
 */
export interface Login {
  readonly isOver: boolean;
}

let login = { isOver: false };
const listeners = new Set<() => void>();

export const currentLogin = (): Login => login;

/** For long-lived code that holds data of one login, such as the stack of overlays. */
export function onLoginEnd(listener: () => void): void {
  listeners.add(listener);
}

export function endLogin(): void {
  login.isOver = true;
  login = { isOver: false };
  callEach('End of the login', listeners);
}
