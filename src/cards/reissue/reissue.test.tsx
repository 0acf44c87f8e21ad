/*
 * Plays through the replacement of a card as a customer would, against a sandbox bank whose
 * gateway counts requests and can be told to answer differently. Each test logs in, overrides one
 * answer, opens the reissue page and checks both what is shown and what was sent. Together they
 * cover a missing fee, a refusal, missing addresses and a lost response.
 */
import { screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { press, see } from '@/journeys/flow/testing';
import { answering, gateway, lostAfter, sandbox } from '@/journeys/testing';
import { requestCardTracking, requestClientAddresses } from '../delivery/operations';
import { giveCardPassword, logInWithCard, openCards, prepareCards, reopenCards } from '../testing';
import { requestCardReissue, requestCardReissueFare } from './operations';

prepareCards();

test('a replacement card can only be ordered when its fee is known, costs it once, and replaces the card when it arrives', async () => {
  const { card } = await logInWithCard('marina');
  // Copied before ordering, because `card` is the sandbox's own object and changes with the order;
  // the checks below compare it with these values.
  const { available, number } = card;
  gateway.at(requestCardReissueFare, answering(503, { error: 'Tarifa fora do ar' }));
  await openCards('ReissueCard', { numeroContaCartao: card.id });
  await see(/Tarifa fora do ar/);
  await press('Agência de relacionamento');
  expect(screen.queryByText('Continuar')).toBeNull();

  // Without an answer, the gateway goes back to the sandbox's normal one, so trying again loads
  // the fee.
  gateway.at(requestCardReissueFare);
  await press('Tentar de novo');
  await press('Continuar');
  await press(/^Pedir por R\$.15,00/);
  await giveCardPassword();
  await press('Acompanhar entrega');
  await see('Pedido recebido');
  await see('Agência de relacionamento');
  // One order was sent, 1500 cents (R$ 15,00) are gone from the limit, and the old number is still
  // valid because the new card hasn't arrived.
  expect([gateway.sent(requestCardReissue), available - card.available, card.number]).toEqual([1, 1500, number]);

  await reopenCards('ReissueCard', { numeroContaCartao: card.id });
  await see('Já existe um cartão a caminho');
  await press('Acompanhar entrega');
  await see('Pedido recebido');
  // The new card arrives only when the sandbox clock moves on. From then on the number differs and
  // the card waits for its release.
  sandbox.bank.clock.advance(5);
  expect(card).toMatchObject({ awaitsRelease: true, number: expect.not.stringMatching(number) });
});

test('a refusal only leads to the delivery if a card is on its way', async () => {
  const { card } = await logInWithCard('marina');
  gateway.at(requestCardReissueFare, answering(422, { error: 'Cartão cancelado' }));
  await openCards('ReissueCard', { numeroContaCartao: card.id });
  await see('Cartão cancelado');
  // Waits for the lookup of a delivery, since checking for the missing button earlier would prove
  // nothing.
  await waitFor(() => expect(gateway.sent(requestCardTracking)).toBe(1));
  expect(screen.queryByText('Acompanhar entrega')).toBeNull();
});

test("if the addresses can't be loaded, the card can be sent to the branch", async () => {
  const { card } = await logInWithCard('marina');
  gateway.at(requestClientAddresses, answering(422, { error: 'Cadastro em atualização' }));
  await openCards('ReissueCard', { numeroContaCartao: card.id });
  await see(/Cadastro em atualização/);
  await press('Continuar');
  await see('Confira seu pedido');
  await see(/Agência de relacionamento/);
});

test("if the response to the order of a replacement card is lost, it isn't ordered again", async () => {
  const { card } = await logInWithCard('marina');
  // This answer takes the place of the bank's, so the order never reaches it and no card is found
  // on its way.
  gateway.at(requestCardReissue, answering(504));
  await openCards('ReissueCard', { numeroContaCartao: card.id });
  await press('Continuar');
  await press(/^Pedir por/);
  await giveCardPassword();
  await see(/^Ainda não sabemos se “Pedir por R\$.15,00 para Kovara Ouro/);
  await press(/^ok$/i);
  await see('Nenhum cartão a caminho');
  await reopenCards('ReissueCard', { numeroContaCartao: card.id });
  await press('Continuar');
  await press(/^Pedir por/);
  await press('Não fazer de novo');
  await see('Nenhum cartão a caminho');
  // The second attempt stopped at the warning, so only the first one was sent.
  expect(gateway.sent(requestCardReissue)).toBe(1);

  // This time the order arrives, and only its answer doesn't.
  gateway.at(requestCardReissue, lostAfter);
  await reopenCards('ReissueCard', { numeroContaCartao: card.id });
  await press('Continuar');
  await press(/^Pedir por/);
  // Orders in spite of the warning. The order is then found at the bank, so the page reports
  // success although the response was lost.
  await press(/mesmo assim$/);
  await giveCardPassword();
  await see('Segunda via pedida');
});
