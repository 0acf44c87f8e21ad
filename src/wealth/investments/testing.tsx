import { waitFor } from '@testing-library/react';
import { expect } from 'vitest';
import { BUNDLES } from '@/core/bundles';
import { press, routes, type } from '@/journeys/flow/testing';
import { enterBundle } from '@/journeys/flow/testing-bundles';

export { routes };

export const enterInvestments = <C,>(logIn: () => Promise<C>, screen?: string, params = {}) =>
  enterBundle(BUNDLES.INVESTIMENTO, logIn, screen, params);

export const seeStack = (...names: string[]) => waitFor(() => expect(routes().map(({ name }) => name)).toEqual(names));

export async function signFor(action: string | RegExp) {
  await press(action);
  await type(/^Senha de 8 dígitos/, '11223344');
  await press(/^Confirmar$/i);
}
