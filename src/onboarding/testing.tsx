import { cleanup, render } from '@testing-library/react';
import { beforeEach } from 'vitest';
import { BASE_BUNDLE, joinScreens, KovBundleNavigation, type Scenes } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { BundleStage, KovNavigation, type Navigation } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { KovUser } from '@/core/user';
import { prepareStage, press, see, type } from '@/journeys/flow/testing';
import { standBefore } from '@/journeys/testing';
import '@/ui-kit/register';
import { clientOf, KovClientManager, type OpeningClient } from './core/client';
import { OnboardingJobManager } from './core/OnboardingJobManager';

/** At the top of a test file: a base bundle of these screens, above a first one that says "Início". */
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
    queryClient.clear();
  });
}

export const navigation = () => KovNavigation.navigation as Navigation;

export async function showStage() {
  render(<BundleStage />);
  await see('Início');
}

/** Opens the next task of a request, given as the sandbox's `openings.describe` tells it. */
export async function openRequest(answer: Parameters<typeof clientOf>[0], client: Partial<OpeningClient> = {}) {
  await showStage();
  KovClientManager.begin({ variant: 'individual', initialRoute: 'Onboarding', ...clientOf(answer), ...client });
  await OnboardingJobManager.navigateToNextScreen(navigation());
}

/** Shows what the sandbox's `requestAt` has prepared, behind a gateway that counts what is sent. */
export async function show<Stage extends { bank: Parameters<typeof standBefore>[0]; answer: Parameters<typeof clientOf>[0] }>(
  stage: Stage,
  client?: Partial<OpeningClient>,
) {
  const gateway = standBefore(stage.bank);
  await openRequest(stage.answer, client);
  return { ...stage, gateway };
}

export const closeAlert = () => press(/^ok$/i);

/** On a page of the journeys that have a bundle to themselves. */
export async function createPassword(password: string, repeated = password) {
  await type(`Senha de ${password.length} números`, password);
  await type('Confirmar senha', repeated);
  await press('AVANÇAR');
}
