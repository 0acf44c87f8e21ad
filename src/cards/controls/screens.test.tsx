/*
 * Walks through the card screens as a customer would, with single bank requests made to fail. The
 * tests check both what is shown and the resulting state of the card at the bank.
 */
import { fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { press, see, seeScreen, type } from '@/journeys/flow/testing';
import { answering, gateway } from '@/journeys/testing';
import { requestCardTemporaryBlock } from '../store/operations';
import { giveCardPassword, logInWithCard, openCards, prepareCards } from '../testing';
import { consultarBloqueioV1 } from './operations';

prepareCards();

test("a new card's data can be opened even if its block can't be checked, and its code releases it", async () => {
  const { card } = await logInWithCard('bento', 1);
  // Makes only the block check fail; the other requests still reach the sandbox.
  gateway.at(consultarBloqueioV1, answering(503, { error: 'Consulta fora do ar' }));
  await openCards('CardCentralV2', { cardAccountNumber: card.id });
  await press('Dados do cartão');
  await giveCardPassword();
  await see(/Consulta fora do ar/);
  // Once the message is dismissed the card data must still open, which the next press relies on.
  await press(/^OK$/i);
  await press('Liberar com o CVV');
  await type(/^CVV$/, card.code);
  await press('Liberar cartão');
  await see('Seu cartão foi liberado com sucesso!');
  expect(card.awaitsRelease).toBe(false);
});

test('if the bank refuses to block a card, its reason is shown and the switch stays off', async () => {
  const { card } = await logInWithCard('marina');
  await openCards('CardInfo', { cardAccountNumber: card.id });
  await giveCardPassword();
  // Set up before the switch is pressed, so the very first attempt is refused.
  gateway.at(requestCardTemporaryBlock, answering(422, { error: 'Bloqueio fora do ar' }));
  const blocking = () => screen.findByRole<HTMLInputElement>('switch', { name: /^Bloqueio temporário/ });
  fireEvent.click(await blocking());
  await see(/Bloqueio fora do ar/);
  await seeScreen('FeedbackFlow');
  // A count of 1 shows that the refused request was not repeated.
  expect([card.isBlocked, gateway.sent(requestCardTemporaryBlock)]).toEqual([false, 1]);
});
