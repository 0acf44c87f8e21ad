/*
 * Drives the limit screens against the sandbox bank by pressing and typing, then checks both the
 * texts shown and the card's state. Sandbox amounts are in cents, so typed digits such as 300000
 * can be compared with card.limit directly. Passing an answer to gateway.at changes how one
 * request is answered, and calling it without one brings the usual answer back.
 */
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { Money } from '@/core/text';
import { press, pressLabel, see, type } from '@/journeys/flow/testing';
import { answering, gateway, sandbox, without, withoutContent } from '@/journeys/testing';
import { giveCardPassword, logInWithCard, openCards, prepareCards } from '../testing';
import { checkLimit } from './limits';
import { getCustomLimitsRequest, requestCustomLimit, requestTermSignature, requestTermSignatureStatus } from './operations';

prepareCards();

// The maximum is 1500 reais, or 150000 cents, so the last two rows lie on either side of it. NaN
// is covered because checkLimit tests !(amount > 0); a test for amount <= 0 would let it pass.
test.each([
  [0, 'Informe o valor total de gastos permitido'],
  [-1, 'Informe o valor total de gastos permitido'],
  [Number.NaN, 'Informe o valor total de gastos permitido'],
  [150_000, undefined],
  [150_001, 'O valor máximo permitido é R$ 1.500,00'],
])('for a limit of %s cents the customer sees: %s', (amount, problem) =>
  expect(checkLimit(Money.fromCents(amount), Money.cents(1500))).toBe(problem),
);

test('a new limit is saved after accepting the terms, applies immediately, and can be reset', async () => {
  const { card } = await logInWithCard('marina');
  const granted = card.limit;
  await openCards('CustomLimitScreen');
  await press('Alterar meu limite');
  await giveCardPassword();
  await press('Outro valor');
  await type(/^Valor total de gastos/, '300000');
  await press('Alterar limite');
  await press('Agora não');
  // The password has been given by now, so it is the declined terms alone that keep the request
  // from being sent.
  expect(gateway.sent(requestCustomLimit)).toBe(0);
  await press('Alterar limite');
  await press('Li e aceito');
  await see('Limite alterado');
  // This charge goes straight to the sandbox bank, so the refusal comes from the card's state and
  // not from a screen.
  expect(() => sandbox.bank.charge({ card, amount: 300_000, description: 'Sofá' })).toThrow('Limite insuficiente');

  // The confirmation has replaced the form, so closing it leads back to CustomLimitScreen, where
  // the password is asked for again.
  await pressLabel('Fechar');
  await press('Voltar ao limite aprovado');
  await giveCardPassword();
  await see('Limite alterado');
  expect(card.limit).toBe(granted);
});

test("if the bank doesn't tell the limit, none is shown, but a new one can be chosen", async () => {
  const { card } = await logInWithCard('marina');
  gateway.at(getCustomLimitsRequest, answering(422));
  await openCards('CustomLimitScreen');
  await see(/^Não foi possível consultar o seu limite/);
  expect(screen.queryByText('Seu limite')).toBeNull();
  await press('Alterar meu limite');
  await giveCardPassword();
  await type(/^Valor total de gastos/, '300000');
  // This request doesn't accept an empty answer. The failure leaves the form, which is why the
  // steps below start again from the limit screen.
  gateway.at(requestTermSignatureStatus, withoutContent);
  await press('Alterar limite');
  await see(/^Não foi possível consultar o termo/);
  await press('OK');
  gateway.at(requestTermSignatureStatus);
  await press('Alterar meu limite');
  await giveCardPassword();
  await type(/^Valor total de gastos/, '300000');
  await press('Alterar limite');
  await press('Li e aceito');
  await see('Limite alterado');
  expect(card.limit).toBe(300_000);
});

test('a lowered limit can be raised again, although the bank neither tells how far nor says anything about the change', async () => {
  const { card } = await logInWithCard('marina');
  const granted = card.limit;
  // The sandbox recognises a lowered card by a limit below granted.
  Object.assign(card, { granted, limit: 300_000 });
  // Without this field loadLimits falls back to the card's own limit, and uses it as the maximum
  // just if it is above the chosen one.
  gateway.at(getCustomLimitsRequest, without('valorLimiteMaximo'));
  for (const change of [requestTermSignature, requestCustomLimit]) gateway.at(change, withoutContent);
  await openCards('CustomLimitScreen');
  await press('Alterar meu limite');
  await giveCardPassword();
  await type(/^Valor total de gastos/, String(granted));
  await press('Alterar limite');
  await press('Li e aceito');
  await see('Limite alterado');
  expect(card.limit).toBe(granted);
});

test("an additional card can't spend more than its limit, whatever the bank has set for the others", async () => {
  const { card } = await logInWithCard('marina');
  const [known] = card.extras.filter(({ kind }) => kind === 'additional');
  // The copy needs its own ending, because the sandbox matches submitted limits to cards by their
  // last four digits.
  card.extras.push({
    ...known,
    id: 'other',
    ending: '7007',
    bearer: { ...known.bearer, name: 'Nina', limit: 0 },
  } as typeof known);
  await openCards('CustomLimitScreen');
  await press('Limite dos adicionais');
  await giveCardPassword();
  await type(`Caio Duarte, final ${known.ending}`, '5000');
  await press('Salvar limites');
  await see('Limite alterado');
  // One cent above the 5000 just saved is enough for a refusal, and the message shows that the
  // additional card's limit caused it.
  expect(() => sandbox.bank.charge({ card, plastic: known, amount: 5001, description: 'Jogo' })).toThrow('cartão adicional');
});
