import { expect, test } from 'vitest';
import { KovNavigation } from '@/core/navigation';
import { press, see } from '@/journeys/flow/testing';
import { giveCardPassword, logInWithCard, openCards, prepareCards } from '../testing';

prepareCards();

test('a digital card only shows its code after the password, and never puts it in a route', async () => {
  const { card } = await logInWithCard('rafael');
  Object.assign(card, { isDigital: true, code: '987' });
  await openCards('CardCentralV2');
  await press('Ver cartão digital');
  await giveCardPassword();
  await see('987');
  expect(JSON.stringify(KovNavigation.navigation?.getState().routes)).not.toMatch(new RegExp(`"987"|${card.number}`));
});
