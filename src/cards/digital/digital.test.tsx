/*
 * Follows a digital card from login to its code, then checks that neither code nor card number is
 * in the navigation routes.
 */
import { expect, test } from 'vitest';
import { KovNavigation } from '@/core/navigation';
import { press, pressEnter, see, type } from '@/journeys/flow/testing';
import { logInWithCard, openCards, prepareCards } from '../testing';

prepareCards();

test('a digital card only shows its code after the password, and never puts it in a route', async () => {
  const { card } = await logInWithCard('rafael');
  Object.assign(card, { isDigital: true, code: '987' });
  await openCards('CardCentralV2');
  await press('Ver cartão digital');
  await type(/^Senha de 8 dígitos$/, '11223344');
  await pressEnter();
  await see('987');
  // Puts a space after each four digits that have another behind them, so 1234567890123456 becomes
  // "1234 5678 9012 3456" without a trailing space.
  await see(card.number.replace(/\d{4}(?=\d)/g, '$& '));
  expect(JSON.stringify(KovNavigation.navigation?.getState().routes)).not.toMatch(new RegExp(`"987"|${card.number}`));
});
