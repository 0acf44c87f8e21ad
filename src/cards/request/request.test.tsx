/*
 * Walks through the request of a credit card on its real screens, while the sandbox plays the
 * bank. A test logs in, replaces single answers of the gateway if it needs a mishap, and only then
 * opens the flow, because the screens ask the bank as they appear. One helper takes the usual path
 * up to the password. The results are read from the texts, the route names and the customer's
 * cards in the sandbox.
 */
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { KovNavigation } from '@/core/navigation';
import { press, pressLabel, see } from '@/journeys/flow/testing';
import { answering, gateway, without, withoutContent } from '@/journeys/testing';
import { giveCardPassword, logInWithCard, openCards, prepareCards } from '../testing';
import {
  checkCustomerBlock,
  fetchCardDebt,
  fetchCardTypeScreen,
  fetchModalityBenefits,
  fetchOffers,
  fetchPersonalizedName,
  hireCreditCard,
  validateDigitalCard,
} from './operations';

// Bento's May invoice was due on the 10th.
prepareCards(new Date(2026, 4, 12, 12));

/**
 * Chooses the offer that has neither benefits nor a digital form, so the due day follows at once
 * and the confirmation comes next. `last` is a text to wait for on the confirmation, and `isSent:
 * false` stops there.
 */
async function fillRequest({ isSent = true, last = 'Nome no cartão' } = {}) {
  await press('Kovara Leve');
  await press('Quero este cartão');
  await press('15');
  await press('Continuar');
  await see(last);
  if (isSent) await press('Pedir cartão');
}

test('a new card can be requested after a wrong password, and has to be released', async () => {
  const { customer } = await logInWithCard('rafael');
  await openCards('CardOnboarding');
  await fillRequest();
  await giveCardPassword('999999');
  await see(/Verifique se sua senha está correta/);
  await giveCardPassword();
  await see('Cartão pedido');
  // The first card was there before. An array in toMatchObject must also match in length, so a
  // card issued for the wrong password would fail here. The limit is in cents: 1500 reais are
  // 150_000.
  expect(customer.cards.slice(1)).toMatchObject([{ name: 'Kovara Leve', dueDay: 15, limit: 150_000, awaitsRelease: true }]);
  await press('Acompanhar entrega');
  // Five days after the 12th, on which the clock was set.
  await see('17/05/2026');
});

// Without the bank's due days the screen still has to offer a 15 to press, since the helper
// presses it in both cases.
test.each([
  ['the due days', fetchOffers, without('diasVencimento'), 'Nome no cartão'],
  [
    'the names for the card',
    fetchPersonalizedName,
    answering(503),
    'Faltam os nomes para o cartão. Você pode pedir mesmo assim.',
  ],
] as const)("if the bank doesn't tell %s, the card can still be requested", async (_, operation, mishap, last) => {
  const { customer } = await logInWithCard('rafael');
  gateway.at(operation, mishap);
  await openCards('CardOnboarding');
  await fillRequest({ last });
  await giveCardPassword();
  await see('Cartão pedido');
  expect(customer.cards.at(-1)?.dueDay).toBe(15);
});

test('what only prepares the request may be refused, and the bank may accept it without a word', async () => {
  const { customer } = await logInWithCard('rafael');
  const refused = answering(422, { error: 'Cliente sem cartão' });
  for (const operation of [checkCustomerBlock, fetchCardDebt, fetchModalityBenefits, fetchCardTypeScreen])
    gateway.at(operation, refused);
  gateway.at(fetchOffers, without('enderecos'));
  gateway.at(hireCreditCard, withoutContent);
  await openCards('CardOnboarding');
  // No offer is picked first, so the recommended one counts. It allows benefits and a digital
  // form, which brings in the two steps whose answers are refused here.
  await press('Quero este cartão');
  await see(/^Faltam os benefícios/);
  await press('Continuar');
  await press('15');
  await press('Continuar');
  await see(/^Cliente sem cartão/);
  await see(/continuar o pedido com o cartão físico/);
  await press('Continuar');
  await see('Nome no cartão');
  await see(/^O banco escolhe onde entregar/);
  await press('Pedir cartão');
  await giveCardPassword();
  await see('Cartão pedido');
  // The list of addresses was withheld, so the request names none. The card awaits its release
  // only because the sandbox found a destination by itself.
  expect(customer.cards.at(-1)).toMatchObject({ isDigital: false, awaitsRelease: true });
});

test('if the bank says no to a digital card, the customer can still choose a plastic one', async () => {
  await logInWithCard('rafael');
  // The status is 200, so it is the operation's own check that turns the "N" into an error.
  gateway.at(validateDigitalCard, answering(200, { indicadorCartaoDigital: 'N' }));
  await openCards('CardOnboarding');
  await press('Quero este cartão');
  await press('Continuar');
  await press('15');
  await press('Continuar');
  await press('Só digital');
  await press('Continuar');
  await see(/não pode ser só digital/);
  await press('OK');
  // The message leaves the choice open, so the other form can be picked on the same screen.
  await press('Cartão físico');
  await press('Continuar');
  await see('Nome no cartão');
});

test('a refused request replaces the confirmation screen', async () => {
  await logInWithCard('rafael');
  gateway.at(hireCreditCard, answering(422, { error: 'Proposta recusada' }));
  await openCards('CardOnboarding');
  await fillRequest();
  await giveCardPassword();
  await see(/Proposta recusada/);
  const names = KovNavigation.navigation?.getState().routes.map(({ name }) => name);
  // The error stands where the confirmation stood, so going back leads to the due day and not to a
  // request that was already refused.
  expect(names).toEqual(['CardOnboarding', 'CardOnboardingInvoice', 'CardOnboardingErrorHandler']);
});

test('tapping an earlier step leads back to it', async () => {
  await logInWithCard('rafael');
  await openCards('CardOnboarding');
  await fillRequest({ isSent: false });
  // The invoice is step 2 only because this offer has no benefits step before it.
  await pressLabel('Etapa 2: Fatura');
  const names = KovNavigation.navigation?.getState().routes.map(({ name }) => name);
  // The confirmation is gone from the routes: the tap goes back and doesn't put a second invoice
  // screen on top.
  expect(names).toEqual(['CardOnboarding', 'CardOnboardingInvoice']);
});

test.each([
  ['bento', 'Você tem fatura em atraso'],
  ['lia', 'Este serviço é para maiores de 18 anos'],
] as const)("%s doesn't get an offer", async (name, why) => {
  await logInWithCard(name);
  await openCards('CardOnboarding');
  await see(why);
  // Looks only at the present moment, so it has to follow the wait for the reason. Before that it
  // would pass on a screen that is still loading.
  expect(screen.queryByText('Quero este cartão')).toBeNull();
});
