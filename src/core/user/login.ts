import { callEach } from '@/core/events';

/**
 * One customer's stay, up to the logout or the change to another customer. Work that takes a while notes the login in which it
 * began, and neither sends nor shows anything once that is over. What begins before anybody has logged in belongs to who comes.
 */
export interface Login {
  readonly isOver: boolean;
}

let login = { isOver: false };
const listeners = new Set<() => void>();

export const currentLogin = (): Login => login;

/** For what holds things of a login for as long as the application runs, such as the stack of overlays. */
export function onLoginEnd(listener: () => void): void {
  listeners.add(listener);
}

export function endLogin(): void {
  login.isOver = true;
  login = { isOver: false };
  callEach('End of the login', listeners);
}
