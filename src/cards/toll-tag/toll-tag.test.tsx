/*
 * Runs the toll tag through its screens against the sandbox bank, mostly for what happens when an
 * answer is empty, lost or failing. The common concern is that nobody ends up with a second tag or
 * a false confirmation.
 */
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { KovNavigation } from '@/core/navigation';
import { press, pressEnter, see, type } from '@/journeys/flow/testing';
import { answering, gateway, lostAfter, withoutContent } from '@/journeys/testing';
import { giveCardPassword, logInWithCard, openCards, prepareCards } from '../testing';
import { getContractFlow, getTollContract, sendConfirmationOrder } from './operations';

prepareCards();

test('a toll tag requires an offer, a plate and the right password, and is ordered even if the response is lost', async () => {
  const { card } = await logInWithCard('marina');
  const before = card.available;
  // A success without content must lead to an error that can be retried, not to an empty offer.
  gateway.at(getContractFlow, answering(200));
  await openCards('TollTag', { cardAccountNumber: card.id });
  await see(/Erro ao carregar dados do fluxo/);
  gateway.at(getContractFlow);
  await press('Tentar de novo');
  // Shortened to "ABC12", this fails the pattern, so the form asks for a plate instead of a
  // password.
  await type(/^Placa do veículo/, 'abc-12');
  await press(/^Contratar por/);
  await see(/^Digite a placa como/);
  await type(/^Placa do veículo/, 'abc-1d23');
  await press(/^Contratar por/);
  await type(/^Senha de 6 dígitos$/, '999999');
  await pressEnter();
  await see(/^Senha incorreta/);
  // The order reaches the bank but its response doesn't, so success can only come from looking up
  // the contract by its plate.
  gateway.at(sendConfirmationOrder, lostAfter);
  await giveCardPassword();
  await see('Tag contratada');
  // One recharge of R$ 50,00 and no more: neither the wrong password nor the lost response led to
  // another charge.
  expect(before - card.available).toBe(5000);
  KovNavigation.navigation?.navigate('TollTag');
  await see('ABC1D23');
});

test("a tag that somebody has ordered for another car isn't taken for one whose order never arrived", async () => {
  const { card, customer } = await logInWithCard('marina');
  // Puts a contract for another plate in place and answers 504 without passing the order on.
  gateway.at(sendConfirmationOrder, (pass) => {
    customer.records<{ contract?: object }>('toll tag', () => ({})).contract = { nomePlano: 'Pré-pago', placaVeiculo: 'XYZ9A87' };
    return answering(504)(pass);
  });
  await openCards('TollTag', { cardAccountNumber: card.id });
  await type(/^Placa do veículo/, 'abc1d23');
  await press(/^Contratar por R\$.50,00/);
  await giveCardPassword();
  await see(/^Ainda não sabemos/);
  await see('XYZ9A87');
});

test('the bank may accept the order without a word; nobody is offered a second tag', async () => {
  const { card } = await logInWithCard('marina');
  gateway.at(sendConfirmationOrder, withoutContent);
  await openCards('TollTag', { cardAccountNumber: card.id });
  await type(/^Placa do veículo/, 'abc1d23');
  await press(/^Contratar por R\$.50,00/);
  await giveCardPassword();
  await see('Tag contratada');
  // Unlike a refusal, a 503 doesn't tell whether there is a tag, so the screen must offer a retry
  // and no purchase.
  gateway.at(getTollContract, answering(503));
  KovNavigation.navigation?.navigate('TollTag');
  await see('Tentar de novo');
  expect(screen.queryByText(/^Contratar por/)).toBeNull();
});
