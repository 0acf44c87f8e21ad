import { fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { shift } from '@/core/date/shift';
import { KovNavigation } from '@/core/navigation';
import { press, see, seeScreen, type } from '@/journeys/flow/testing';
import { answering, gateway, lostAfter } from '@/journeys/testing';
import { requestCardData, requestDisableCardForWordWideUse, requestEnableCardForWorldWideUse } from '../store/operations';
import { giveCardPassword, logInWithCard, openCards, prepareCards } from '../testing';
import { requestCreateVirtualCard, requestDeleteVirtualCard, requestUpdateVirtualCard, requestVirtualCards } from './operations';

prepareCards();

test("enabling a virtual card abroad keeps its other settings, even those that have just been changed and can't be reloaded", async () => {
  const { card } = await logInWithCard('marina', 1);
  const virtual = card.extras.find(({ kind }) => kind === 'virtual');
  const { nickname, recurs } = virtual?.terms ?? {};
  await openCards('VirtualCardsScreen', { cardAccountNumber: card.id });
  await giveCardPassword();
  await press('Gerenciar cartão');
  await press('Editar cartão');
  gateway.at(requestCardData, answering(503));
  await type(/^Limite do cartão virtual/, '12300');
  await press('Salvar');
  await see('Cartão virtual atualizado.');
  await press('Uso no exterior');
  await see('Seu cartão foi desabilitado para uso no exterior com sucesso!');
  expect(virtual).toMatchObject({ worksAbroad: false, terms: { nickname, limit: 12_300, recurs } });
  expect(
    [requestUpdateVirtualCard, requestEnableCardForWorldWideUse, requestDisableCardForWordWideUse].map(gateway.sent),
  ).toEqual([2, 0, 0]);
});

test('the customer chooses for which card a virtual one is created, and then sees it in the list of that card', async () => {
  const { customer, card } = await logInWithCard('marina', 1);
  const [other] = customer.cards;
  await openCards('VirtualCardsScreen', { cardAccountNumber: card.id });
  await giveCardPassword();
  await press('Criar cartão virtual');
  await see('Para qual cartão?');
  await press(`Final ${other.ending}`);
  await type('Apelido', 'Livros');
  await type(/^Limite do cartão virtual/, '30000');
  await press('Criar cartão');
  await giveCardPassword();
  await press('Ver cartão virtual');
  await seeScreen('VirtualCardsScreen');
  await see('Livros');
  await press('Gerenciar cartão');
  await press('Uso no exterior');
  await see(/^Seu cartão foi (des)?habilitado para uso no exterior com sucesso!$/);
  expect(other.extras[0].terms).toMatchObject({ nickname: 'Livros', limit: 30_000 });
});

test("a virtual card whose answer got lost is found, but another new one isn't taken for it", async () => {
  const { card } = await logInWithCard('marina');
  await openCards('VirtualCardCreation', { cardAccountNumber: card.id });
  await type('Apelido', 'Livros');
  await type(/^Limite do cartão virtual/, '30000');
  gateway.at(requestCreateVirtualCard, async (pass) => {
    await pass();
    Object.assign(card.extras[0].terms ?? {}, { nickname: 'Viagem' });
    throw new Error('The connection dropped');
  });
  await press('Criar cartão');
  await giveCardPassword();
  await see(/^Ainda não sabemos se “Criar cartão virtual Livros” deu certo/);
  await press(/^ok$/i);
  await see('Viagem');

  KovNavigation.navigation?.goBack();
  gateway.at(requestCreateVirtualCard, lostAfter);
  await press('Criar cartão');
  await press(/mesmo assim$/);
  await see('Cartão virtual criado');
  expect(card.extras[0].terms).toMatchObject({ nickname: 'Livros', limit: 30_000 });
});

test("who wants a virtual card for a blocked one learns that it isn't possible before doing anything for it", async () => {
  const { card } = await logInWithCard('marina');
  card.isBlocked = true;
  await openCards('ChooseCard', { action: 'CARTAO_VIRTUAL' });
  await press(`Final ${card.ending} · Bloqueado`);
  for (const name of ['VirtualCardsScreen', 'VirtualCardCreation'] as const) {
    await seeScreen(name);
    await see('Este cartão está bloqueado');
    expect([screen.queryByText(/^Criar cartão/i), screen.queryByRole('textbox')]).toEqual([null, null]);
    KovNavigation.navigation?.navigate('VirtualCardCreation', { cardAccountNumber: card.id });
  }
});

test('a virtual card that no longer pays says so, and pays again once it is valid for longer', async () => {
  const { card } = await logInWithCard('marina', 1);
  const virtual = card.extras.find(({ kind }) => kind === 'virtual');
  if (!virtual?.terms) throw new Error('Marina has no virtual card');
  virtual.terms.expires = shift(new Date(), -1, 'd');
  await openCards('VirtualCardsScreen', { cardAccountNumber: card.id });
  await giveCardPassword();
  await see('Vencido');
  await press('Gerenciar cartão');
  await press('Editar cartão');
  await press(/^Validade/);
  fireEvent.click(screen.getAllByRole('radio')[1]);
  await press('Salvar');
  await see('Cartão virtual atualizado.');
  expect([virtual.terms.expires > new Date(), screen.queryByText('Vencido')]).toEqual([true, null]);
});

test('a virtual card that has made all its purchases has no limit left', async () => {
  const { card } = await logInWithCard('marina', 1);
  const plastic = card.extras.find(({ kind }) => kind === 'virtual');
  Object.assign(plastic?.terms ?? {}, { purchases: 1 });
  await openCards('VirtualCardsScreen', { cardAccountNumber: card.id });
  await giveCardPassword();
  await see('Limite disponível');
  await see('R$ 0,00');
});

test("a new card's settings can only be changed once they have been loaded", async () => {
  const { card } = await logInWithCard('marina', 1);
  await openCards('VirtualCardsScreen', { cardAccountNumber: card.id });
  await giveCardPassword();
  await press('Criar cartão virtual');
  await press(`Final ${card.ending}`);
  await type('Apelido', 'Livros');
  await type(/^Limite do cartão virtual/, '30000');
  gateway.at(requestCardData, answering(500));
  await press('Criar cartão');
  await press('Ver cartão virtual');
  await see('Livros');
  await press('Gerenciar cartão');
  await see(/Não conseguimos carregar o limite/);
  expect(screen.queryByText('Uso no exterior')).toBeNull();
  gateway.at(requestCardData);
  await press(/^Tentar/i);
  await press('Uso no exterior');
  await see(/^Seu cartão foi (des)?habilitado para uso no exterior com sucesso!$/);
  expect(card.extras[0].terms).toMatchObject({ nickname: 'Livros', limit: 30_000 });
});

test('a virtual card whose number the bank refuses to show can be deleted, but is only gone once the bank confirms it', async () => {
  const { card } = await logInWithCard('marina', 1);
  gateway.at(requestVirtualCards, answering(422, { error: 'Números indisponíveis para este cartão' }));
  await openCards('VirtualCardsScreen', { cardAccountNumber: card.id });
  await giveCardPassword();
  await see('Números indisponíveis para este cartão');
  await press('Gerenciar cartão');
  gateway.at(requestDeleteVirtualCard, answering(200, { centralCartoesV2: { codigoRetorno: 7 } }));
  await press('Excluir cartão');
  await press('Excluir');
  await see(/Ainda não sabemos/);
  await press(/^ok$/i);
  gateway.at(requestDeleteVirtualCard);
  await press('Excluir cartão');
  await press('Excluir');
  await see('Cartão virtual excluído');
});
