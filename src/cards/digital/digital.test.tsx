import { expect, test } from 'vitest';
import { KovNavigation } from '@/core/navigation';
import { press, see, type } from '@/journeys/flow/testing';
import { gateway, without } from '@/journeys/testing';
import { logInWithCard, openCards, prepareCards } from '../testing';
import { requestDigitalCardData } from './operations';

prepareCards();

async function openDigitalCard() {
  const { card } = await logInWithCard('rafael');
  Object.assign(card, { isDigital: true, code: '987' });
  await openCards('CardCentralV2');
  await press('Ver cartão digital');
  await type(/^Senha de 8 dígitos$/, '11223344');
  await press(/^Confirmar$/i);
  return card;
}

test('a digital card only shows its code after the password, and never puts it in a route', async () => {
  const card = await openDigitalCard();
  await see('987');
  expect(JSON.stringify(KovNavigation.navigation?.getState().routes)).not.toMatch(new RegExp(`"987"|${card.number}`));
});

test("a digital card can be seen even if the bank doesn't tell its code", async () => {
  gateway.at(requestDigitalCardData, without('codigoVerificadorValidadeCartao'));
  const card = await openDigitalCard();
  await see(card.number.replace(/\d{4}(?=\d)/g, '$& '));
  await see(/^Não foi possível consultar o código de segurança/);
});
