import { cleanup, render, waitFor } from '@testing-library/react';
import { expect } from 'vitest';
import { BUNDLES, BundleManager, KovBundleNavigation } from '@/core/bundles';
import { BundleStage, KovNavigation } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { KovUser } from '@/core/user';
import { press, see, type } from '@/journeys/flow/testing';

/** Logs in and opens a screen of the investments bundle, above a home that says "Início". */
export async function enterInvestments<C>(logIn: () => Promise<C>, screen?: string, params = {}): Promise<C> {
  KovBundleNavigation.goBackToLoginBundle();
  cleanup();
  KovUser.clear();
  queryClient.clear();
  const customer = await logIn();
  render(<BundleStage />);
  await see('Início');
  await BundleManager.openBundle(BUNDLES.INVESTIMENTO, { params }, screen);
  return customer;
}

export const routes = () => KovNavigation.navigation?.getState().routes ?? [];

export const seeStack = (...names: string[]) => waitFor(() => expect(routes().map(({ name }) => name)).toEqual(names));

export async function signFor(action: string | RegExp) {
  await press(action);
  await type(/^Senha de 8 dígitos/, '11223344');
  await press(/^Confirmar$/i);
}
