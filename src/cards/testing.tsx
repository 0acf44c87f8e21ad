import { cleanup, render } from '@testing-library/react';
import '@/bundles/qel-central-cartao-qelapp';
import { BASE_BUNDLE, BUNDLES, BundleManager, KovBundleNavigation } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { BundleStage } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { KovUser } from '@/core/user';
import { press, see, type } from '@/journeys/flow/testing';
import { standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';

defineBundle({
  name: BASE_BUNDLE,
  scenes: {
    HomeTabContainer: { screen: () => <p>Início</p> },
    ConfirmCardPJ: { screen: ({ route }: any) => <p>{`Pedir ${route.params.confirmar.valorLimiteSolicitado}`}</p> },
  },
});

/** A new bank, and a phone that knows nothing of the test before. */
export async function logInAnew(name: 'marina' | 'bento' | 'aurora') {
  KovBundleNavigation.goBackToLoginBundle();
  cleanup();
  KovUser.clear();
  queryClient.clear();
  const { bank, logIn } = startSandbox();
  return { bank, customer: await logIn(name), gateway: standBefore(bank) };
}

export async function openCards(screen: string) {
  render(<BundleStage />);
  await see('Início');
  await BundleManager.openBundle(BUNDLES.CARTAO, { params: {} }, screen);
}

export async function giveCardPassword(button: RegExp) {
  await type(/^Senha de 6 dígitos$/, '112233');
  await press(button);
}
