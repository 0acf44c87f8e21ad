import { expect, test } from 'vitest';
import { press, see } from '@/journeys/flow/testing';
import { gateway } from '@/journeys/testing';
import { requestDisableCardForWordWideUse, requestEnableCardForWorldWideUse } from '../store/operations';
import { giveCardPassword, logInWithCard, openCards, prepareCards } from '../testing';
import { requestUpdateVirtualCard } from './operations';

prepareCards();

test('enabling a virtual card abroad keeps its other settings', async () => {
  const { card } = await logInWithCard('marina', 1);
  const virtual = card.extras.find(({ kind }) => kind === 'virtual');
  const { nickname, limit, recurs } = virtual?.terms ?? {};
  await openCards('VirtualCardsScreen', { cardAccountNumber: card.id });
  await giveCardPassword(/^Avançar$/i);
  await press('Gerenciar cartão');
  await press('Uso no exterior');
  await see('Seu cartão foi desabilitado para uso no exterior com sucesso!');
  expect(virtual).toMatchObject({ worksAbroad: false, terms: { nickname, limit, recurs } });
  expect(
    [requestUpdateVirtualCard, requestEnableCardForWorldWideUse, requestDisableCardForWordWideUse].map(gateway.sent),
  ).toEqual([1, 0, 0]);
});
