import '@/bundles/qel-central-cartao-qelapp';
import { cleanup, render } from '@testing-library/react';
import { beforeEach } from 'vitest';
import { BUNDLES, BundleManager, KovBundleNavigation } from '@/core/bundles';
import { BundleStage } from '@/core/navigation';

import { KovUser } from '@/core/user';
import { pressEnter, see, type } from '@/journeys/flow/testing';
import { prepareHome } from '@/journeys/flow/testing-bundles';
import { sandbox } from '@/journeys/testing';

/** For test files that use the card screens. Each test starts with a fresh phone. */
export function prepareCards(today = new Date(2026, 4, 20, 12)) {
  prepareHome(today, {
    ConfirmCardPJ: { screen: ({ route }: any) => <p>{`Pedir ${route.params.confirmar.valorLimiteSolicitado}`}</p> },
  });
  beforeEach(() => {
    KovBundleNavigation.goBackToLoginBundle();
    cleanup();
    KovUser.clear();
  });
}

/** Returns the customer and one of their cards, as the bank has it. */
export async function logInWithCard(who: Parameters<typeof sandbox.logIn>[0], place = 0) {
  const customer = await sandbox.logIn(who);
  return { customer, card: customer.cards[place] };
}

/** For tests that have already rendered the app. */
export const reopenCards = (screen: string, params = {}) => BundleManager.openBundle(BUNDLES.CARTAO, { params }, screen);

export async function openCards(screen: string, params = {}) {
  render(<BundleStage />);
  await see('Início');
  await reopenCards(screen, params);
}

export async function giveCardPassword(password = '112233') {
  await type(/^Senha de 6 dígitos$/, password);
  await pressEnter();
}
