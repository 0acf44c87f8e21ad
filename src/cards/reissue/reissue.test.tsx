import { screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { press, see } from '@/journeys/flow/testing';
import { answering, gateway, sandbox } from '@/journeys/testing';
import { requestClientAddresses } from '../delivery/operations';
import { giveCardPassword, logInWithCard, openCards, prepareCards, reopenCards } from '../testing';
import { requestCardReissue, requestCardReissueFare } from './operations';

prepareCards();

test('a replacement card can only be ordered when its fee is known, costs it once, and replaces the card when it arrives', async () => {
  const { card } = await logInWithCard('marina');
  const { available, number } = card;
  gateway.at(requestCardReissueFare, answering(503, { error: 'Tarifa fora do ar' }));
  await openCards('ReissueCard', { numeroContaCartao: card.id });
  await see(/Tarifa fora do ar/);
  await press('Agência de relacionamento');
  expect(screen.queryByText('Continuar')).toBeNull();

  gateway.at(requestCardReissueFare);
  await press('Tentar de novo');
  await press('Continuar');
  await press(/^Pedir por R\$.15,00/);
  await giveCardPassword();
  await press('Acompanhar entrega');
  await see('Pedido recebido');
  await see('Agência de relacionamento');
  expect([gateway.sent(requestCardReissue), available - card.available, card.number]).toEqual([1, 1500, number]);

  await reopenCards('ReissueCard', { numeroContaCartao: card.id });
  await see('Já existe um cartão a caminho');
  await press('Acompanhar entrega');
  await see('Pedido recebido');
  sandbox.bank.clock.advance(5);
  expect(card).toMatchObject({ awaitsRelease: true, number: expect.not.stringMatching(number) });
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
  gateway.at(requestCardReissue, answering(504));
  for (const enter of [openCards, reopenCards]) {
    await enter('ReissueCard', { numeroContaCartao: card.id });
    // The screens of the first visit stay in the document for a moment.
    await waitFor(() => expect(screen.queryByText(/^Pedir por/)).toBeNull());
    await press('Continuar');
    await press(/^Pedir por/);
    await giveCardPassword();
    await press(/^(OK|Entendi)$/i);
    await waitFor(() => expect(screen.queryByText(/^Pedir por/)).toBeNull());
  }
  expect(gateway.sent(requestCardReissue)).toBe(1);
});
