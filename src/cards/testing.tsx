import { cleanup, render } from '@testing-library/react';
import { beforeEach } from 'vitest';
import { BASE_BUNDLE, BUNDLES, BundleManager, KovBundleNavigation } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { BundleStage } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { KovUser } from '@/core/user';
import { press, see, type } from '@/journeys/flow/testing';
import '@/ui-kit/register';

defineBundle({
  name: BASE_BUNDLE,
  scenes: {
    HomeTabContainer: { screen: () => <p>Início</p> },
    ConfirmCardPJ: { screen: ({ route }: any) => <p>{`Pedir ${route.params.confirmar.valorLimiteSolicitado}`}</p> },
  },
});

// Each test finds a phone that knows nothing of the one before.
beforeEach(() => {
  KovBundleNavigation.goBackToLoginBundle();
  cleanup();
  KovUser.clear();
  queryClient.clear();
});

/** For a test that is on the stage already. */
export const reopenCards = (screen: string, params = {}) => BundleManager.openBundle(BUNDLES.CARTAO, { params }, screen);

export async function openCards(screen: string, params = {}) {
  render(<BundleStage />);
  await see('Início');
  await reopenCards(screen, params);
}

export async function giveCardPassword(button: RegExp) {
  await type(/^Senha de 6 dígitos$/, '112233');
  await press(button);
}
