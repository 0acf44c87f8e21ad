/*
 * Lets tests enter the investments bundle after a login, and sign an action by pressing it, typing
 * the password into the field labelled "Senha …" and pressing Enter.
 */
import { BUNDLES } from '@/core/bundles';
import { press, pressEnter, routes, type } from '@/journeys/flow/testing';
import { enterBundle } from '@/journeys/flow/testing-bundles';

export { routes };

export const enterInvestments = <C,>(logIn: () => Promise<C>, screen?: string, params = {}) =>
  enterBundle(BUNDLES.INVESTIMENTO, logIn, screen, params);

/** Companies sign with the password of their account. */
export async function signFor(action: string | RegExp, password = '11223344') {
  await press(action);
  await type(/^Senha /, password);
  await pressEnter();
}
