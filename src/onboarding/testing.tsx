import { cleanup, render } from '@testing-library/react';
import { beforeEach } from 'vitest';
import { BASE_BUNDLE, joinScreens, KovBundleNavigation, type Scenes } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { BundleStage, KovNavigation, type Navigation } from '@/core/navigation';
import { forgetAnswers } from '@/core/query/testing';
import { KovUser } from '@/core/user';
import { prepareStage, press, see, type } from '@/journeys/flow/testing';
import { standBefore } from '@/journeys/testing';
import '@/ui-kit/register';
import { clientOf, KovClientManager, type OpeningClient } from './core/client';
import { OnboardingJobManager } from './core/OnboardingJobManager';

/** For test files. Creates a base bundle with these screens, on top of a first screen that shows "Início". */
export function prepareOpening(...tables: Scenes[]) {
  prepareStage();
  defineBundle({
    name: BASE_BUNDLE,
    scenes: { HomeTabContainer: { screen: () => <p>Início</p> }, Onboarding: { screen: () => null }, ...joinScreens(...tables) },
  });
  beforeEach(() => {
    KovBundleNavigation.goBackToLoginBundle();
    cleanup();
    KovUser.clear();
    KovClientManager.clear();
    forgetAnswers();
  });
}

export const navigation = () => KovNavigation.navigation as Navigation;

export async function showStage() {
  render(<BundleStage />);
  await see('Início');
}

/** Opens the next task of a request, in the format of `openings.describe`. */
export async function openRequest(answer: Parameters<typeof clientOf>[0], client: Partial<OpeningClient> = {}) {
  await showStage();
  KovClientManager.begin({ variant: 'individual', initialRoute: 'Onboarding', ...clientOf(answer), ...client });
  await OnboardingJobManager.navigateToNextScreen(navigation());
}

/** Shows a request created with `requestAt`. The returned gateway counts the requests that are sent. */
export async function show<Stage extends { bank: Parameters<typeof standBefore>[0]; answer: Parameters<typeof clientOf>[0] }>(
  stage: Stage,
  client?: Partial<OpeningClient>,
) {
  const gateway = standBefore(stage.bank);
  await openRequest(stage.answer, client);
  return { ...stage, gateway };
}

export const closeAlert = () => press(/^ok$/i);

/** Enters a password twice, in the journeys that have a bundle of their own. */
export async function createPassword(password: string, repeated = password) {
  await type(`Senha de ${password.length} números`, password);
  await type('Confirmar senha', repeated);
  await press('AVANÇAR');
}
