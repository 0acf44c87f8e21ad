import { cleanup, render } from '@testing-library/react';
import { BASE_BUNDLE, BundleManager, KovBundleNavigation, type Scenes } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { BundleStage } from '@/core/navigation';
import { dropAnswers } from '@/core/query/testing';
import { KovUser } from '@/core/user';
import '@/ui-kit/register';
import { journeyScreens } from '../screens';
import { prepareBank } from '../testing';
import { prepareStage, pushScreen, see } from './testing';

/**
 * Call this at the top of a test file that logs in and opens screens. Each test gets a new bank, and a home with the text
 * "Início". `today` sets the time at which each test begins. `scenes` are additional screens of the base bundle.
 */
export function prepareHome(today?: Date, scenes: Scenes = {}) {
  const HomeTabContainer = { screen: () => <p>Início</p> };
  defineBundle({ name: BASE_BUNDLE, shared: journeyScreens, scenes: { HomeTabContainer, ...scenes } });
  prepareStage(today);
  prepareBank();
}

/** Logs in on a new phone. */
export async function enterHome<C>(logIn: () => Promise<C>): Promise<C> {
  KovBundleNavigation.goBackToLoginBundle();
  cleanup();
  KovUser.clear();
  dropAnswers();
  const customer = await logIn();
  render(<BundleStage />);
  await see('Início');
  return customer;
}

/** Logs in on a new phone, and opens a screen of a bundle. */
export async function enterBundle<C>(
  bundle: Parameters<typeof BundleManager.openBundle>[0],
  logIn: () => Promise<C>,
  screen?: string,
  params = {},
): Promise<C> {
  const customer = await enterHome(logIn);
  await BundleManager.openBundle(bundle, { params }, screen);
  return customer;
}

/** Logs in on a new phone, and opens a screen of the base bundle. */
export async function enterScreen<C>(logIn: () => Promise<C>, screen: string, params = {}): Promise<C> {
  const customer = await enterHome(logIn);
  pushScreen(screen, params);
  return customer;
}
