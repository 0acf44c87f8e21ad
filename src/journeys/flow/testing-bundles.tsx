import { cleanup, render } from '@testing-library/react';
import { BundleManager, KovBundleNavigation } from '@/core/bundles';
import { BundleStage } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { KovUser } from '@/core/user';
import { see } from './testing';

/** For tests: logs in on a fresh phone and opens a screen of a bundle, above a home that says "Início". */
export async function enterBundle<C>(
  bundle: Parameters<typeof BundleManager.openBundle>[0],
  logIn: () => Promise<C>,
  screen?: string,
  params = {},
): Promise<C> {
  KovBundleNavigation.goBackToLoginBundle();
  cleanup();
  KovUser.clear();
  queryClient.clear();
  const customer = await logIn();
  render(<BundleStage />);
  await see('Início');
  await BundleManager.openBundle(bundle, { params }, screen);
  return customer;
}
