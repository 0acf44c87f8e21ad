import { cleanup, render } from '@testing-library/react';
import { BUNDLES, BundleManager, KovBundleNavigation } from '@/core/bundles';
import { BundleStage } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { KovUser } from '@/core/user';
import { see } from '@/journeys/flow/testing';

/** Logs in and opens a screen of the insurance bundle, above a home that says "Início". */
export async function enterInsurance<C>(logIn: () => Promise<C>, screen?: string, params = {}): Promise<C> {
  KovBundleNavigation.goBackToLoginBundle();
  cleanup();
  KovUser.clear();
  queryClient.clear();
  const customer = await logIn();
  render(<BundleStage />);
  await see('Início');
  await BundleManager.openBundle(BUNDLES.SEGUROS, { params }, screen);
  return customer;
}
