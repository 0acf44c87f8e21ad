import { BUNDLES } from '@/core/bundles';
import { press, routes, type } from '@/journeys/flow/testing';
import { enterBundle } from '@/journeys/flow/testing-bundles';

export { routes };

export const enterInvestments = <C,>(logIn: () => Promise<C>, screen?: string, params = {}) =>
  enterBundle(BUNDLES.INVESTIMENTO, logIn, screen, params);

export async function signFor(action: string | RegExp) {
  await press(action);
  await type(/^Senha de 8 dígitos/, '11223344');
  await press(/^Confirmar$/i);
}
