/*
 * Runs the exchange through the screens, from a missing address to the arrival of the new card.
 * The steps share one simulated bank and build on each other, so their order matters.
 */
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { press, see } from '@/journeys/flow/testing';
import { answering, gateway, sandbox } from '@/journeys/testing';
import { cardBenefitsRequest } from '../benefits/operations';
import { getCardAddresses } from '../delivery/operations';
import { modalityOf } from '../store/sandbox';
import { giveCardPassword, logInWithCard, openCards, prepareCards } from '../testing';

prepareCards();

test('an upgrade requires an address, and the new card replaces the old one when it arrives', async () => {
  const { card } = await logInWithCard('marina');
  // Forces an empty address list, which must stop the flow with a message instead of opening the
  // confirmation.
  gateway.at(getCardAddresses, answering(200, []));
  await openCards('CardUpgrade', { cardAccountNumber: card.id });
  await press('Quero este cartão');
  await see('Falta um endereço');
  await press(/^Entendi$/i);
  // Without an answer as second argument the forced empty list no longer applies, so the next
  // attempt gets as far as the confirmation.
  gateway.at(getCardAddresses);
  await press('Quero este cartão');
  await press('Pedir troca');
  await giveCardPassword();
  await see('Troca pedida');
  // Ordering alone must not change the card; the old name stays until delivery.
  expect(card.name).toBe('Kovara Ouro');
  // Meanwhile no other one is offered.
  await press('Ver meus cartões');
  await press('Mais opções');
  // Waiting for another option first proves that the list is on screen. Otherwise the check for
  // absence below could pass too early.
  await see('Solicitar segunda via');
  expect(screen.queryByText('Trocar por um cartão melhor')).toBeNull();
  sandbox.bank.clock.advance(5);
  // The points are 2 because the old card counts as 1 and the exchange doubles it.
  expect(card).toMatchObject({ name: 'Kovara Platina', points: 2 });
  // The offer has promised it.
  const benefits = await cardBenefitsRequest({ codigoModalidadeCartaoCredito: modalityOf(card), codigoSubModalidadeCartao: 1 });
  expect(benefits.map(({ nomeBeneficio }) => nomeBeneficio)).toContain('Seguro viagem');
});
