/*
 * Takes bracelets through ordering, blocking and use abroad on the screens, and compares the
 * simulated bank's records with what the customer reads. Gateway answers are replaced along the
 * way to bring about a missing picture, a refusal and lost responses.
 */
import { expect, test } from 'vitest';
import { press, see } from '@/journeys/flow/testing';
import { answering, gateway, lostAfter } from '@/journeys/testing';
import { requestEnableCardForWorldWideUse } from '../store/operations';
import { giveCardPassword, logInWithCard, openCards, prepareCards } from '../testing';
import { getCardImage, requestBracelet } from './operations';

prepareCards();

test('a bracelet without a picture is blocked and enabled abroad, without changing its card', async () => {
  const { card } = await logInWithCard('marina', 1);
  // Object.assign returns the bank's own record, so the checks below see what the requests changed
  // in it. Use abroad starts as allowed, which makes the first option the one that blocks it.
  const bracelet = Object.assign(card.extras.find(({ kind }) => kind === 'bracelet') ?? {}, { worksAbroad: true });
  // Read before any command, to prove later that the card kept its own setting.
  const { worksAbroad } = card;
  gateway.at(getCardImage, answering(500));
  await openCards('Bracelets', { cardAccountNumber: card.id });
  await press('Bloquear uso no exterior');
  await press('Entendi');
  await see('Liberar uso no exterior');
  await press('Bloquear temporariamente');
  await press('Bloquear');
  await see('Desbloquear pulseira');
  expect([bracelet, card]).toMatchObject([
    { isBlocked: true, worksAbroad: false },
    { isBlocked: false, worksAbroad },
  ]);
  // A refusal must reach the customer with the bank's reason, and the record must stay at false.
  gateway.at(requestEnableCardForWorldWideUse, answering(422, { error: 'Pulseira vencida' }));
  await press('Liberar uso no exterior');
  await see('Não foi possível continuar');
  await see('Pulseira vencida');
  expect(bracelet).toMatchObject({ worksAbroad: false });
});

test('a new bracelet is charged to the card and arrives blocked', async () => {
  const { card } = await logInWithCard('marina');
  const before = card.available;
  await openCards('BraceletCreation', { cardAccountNumber: card.id });
  await press('Grafite');
  await press(/^Pedir por/);
  await giveCardPassword();
  await see('Pulseira pedida');
  // The price of 4990 cents has to be missing from the card's available amount.
  expect([before - card.available, card.extras.at(-1)]).toMatchObject([4990, { kind: 'bracelet', isBlocked: true }]);
});

test("if the response to a bracelet's order is lost, it's found among the others, but not if it has never arrived", async () => {
  const { card } = await logInWithCard('marina', 1);
  // This first order never arrives, so no new bracelet turns up and the customer is told that the
  // outcome is unknown.
  gateway.at(requestBracelet, answering(504));
  await openCards('BraceletCreation', { cardAccountNumber: card.id });
  await press(/^Pedir por/);
  await giveCardPassword();
  await see(/^Ainda não sabemos se “Pedir por R\$.49,90 para pulseira do Kovara/);
  await press(/^ok$/i);
  await press('Pedir pulseira');
  // Now the order is carried out but its response is lost. The customer confirms ordering again
  // despite the open question, and the new bracelet in the list settles it as a success.
  gateway.at(requestBracelet, lostAfter);
  await press(/^Pedir por/);
  await press(/mesmo assim$/);
  await giveCardPassword();
  await see('Pulseira pedida');
});
