/*
 * Plays the notification journeys on their real screens against a sandbox bank, and checks a few
 * helpers directly. The hook gives every test a new sandbox and a gateway in front of its bank, so
 * money moved or plans cancelled in one test don't reach the next. Most journeys start with enter,
 * which logs a customer in and opens a screen, and signIt supplies the password wherever a change
 * has to be signed. Results are read from the screen, from the customer's accounts or from the
 * requests that the gateway has counted.
 */
import { waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import '@/bundles/qel-atendimento-qelapp';
import { BASE_BUNDLE, BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { KovUser } from '@/core/user';
import { field, prepareStage, press, pressEnter, routes, screenNow, see, type } from '@/journeys/flow/testing';
import { enterBundle } from '@/journeys/flow/testing-bundles';
import { journeyScreens } from '@/journeys/screens';
import { answering, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { cancellationOf } from './cancellation';
import { changePlan, findPhonePlan } from './operations';
import { readPhone } from './phone';

// The journeys are told to return to HomeTabContainer, so the base bundle needs a scene of that
// name. Its content is irrelevant, because the tests look at the route.
defineBundle({ name: BASE_BUNDLE, shared: journeyScreens, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
// Months count from zero, so this is noon on 15 May 2026, local time.
prepareStage(new Date(2026, 4, 15, 12));

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});
const enter = (who: 'marina' | 'bento' | 'aurora', screen: string, params = {}) =>
  enterBundle(BUNDLES.ATENDIMENTO, () => sandbox.logIn(who), screen, params);
/** Marina's. */
const phone = readPhone('(61)99123-4567');

/**
 * The action's button must already be on the screen. Enter confirms the password, so callers go
 * straight on to the result.
 */
async function signIt(action: string | RegExp) {
  await press(action);
  await type(/^Senha de 8/, '11223344');
  await pressEnter();
}

test('a first plan is paid immediately, asks what the customer wants, and ends on the home', async () => {
  const { accounts } = await enter('bento', 'ActivateNotifications', { params: {}, screen: 'HomeTabContainer' });
  const before = accounts[0].balance;
  // Seven digits are too few for a phone with DDD, so continuing only shows the message. The plan
  // chosen in between stays selected for the second attempt.
  await type('Celular com DDD', '6198877');
  await press(/^Plano Completo/);
  await press('Continuar');
  await see('Informe um telefone com DDD.');
  await type('Celular com DDD', '61988776655');
  await press('Continuar');
  await signIt('Ativar plano');
  await see('Plano Completo ativado');
  await see('O que você quer receber?');
  // Balances are in cents: R$ 6,90 leaves the account at signing.
  expect(accounts[0].balance).toBe(before - 690);
  await press('Pix');
  await press('Salvar avisos');
  await waitFor(() => expect(routes()).toEqual([expect.objectContaining({ name: 'HomeTabContainer' })]));
});

// A text with an amount puts it on the button. "Grátis" has none, so the button names the plan
// instead.
test.each([
  ['R$ 6,90 por mês', 'Contratar por R$ 6,90'],
  ['Grátis', 'Contratar Plano Completo'],
])('a plan can be signed whatever the bank writes about its price: %s', async (value, action) => {
  const plan = { id: '2', title: 'Plano Completo', description: '', value, firstPayment: 'Hoje', paymentPeriodicity: 'Mensal' };
  await enter('bento', 'ActivateNotificationsConfirm', { params: { ...plan, phone }, screen: 'HomeTabContainer' });
  await press('Ativar plano');
  await see(action);
});

test('a phone shows its new plan after a change, and only events with a phone number reload it', async () => {
  await enter('marina', 'PersonalizeNotifications', { params: { ...phone, codigoOperadorTelefonia: 4, codigoTipoPessoa: 'F' } });
  await press('Plano Essencial');
  await press(/^Plano Total/);
  await press('Continuar');
  await signIt('Mudar de plano');
  await see('O que você quer receber?');
  expect(gateway.lastTo(changePlan)).toMatchObject({ codigoOperadorTelefonia: 4, codigoTipoPessoa: 'F' });
  await press('Salvar avisos');
  await waitFor(() => expect(screenNow()).toBe('PersonalizeNotifications'));
  await see('Plano Total');

  // Counted before the events, so that only their requests make the difference. Of the three
  // events just the last carries a number, Marina's, hence one more request.
  const asked = gateway.sent(findPhonePlan);
  EventBus.publish(LIRRA_CONSTANTS.UPDATE_NOTIFICATIONS_CENTRAL, {});
  EventBus.publish(LIRRA_CONSTANTS.UPDATE_NOTIFICATIONS_CENTRAL);
  EventBus.publish(LIRRA_CONSTANTS.UPDATE_NOTIFICATIONS_CENTRAL_PHONE_NUMBER, { DDD: '61', number: '991234567' });
  await waitFor(() => expect(gateway.sent(findPhonePlan)).toBe(asked + 1));
});

test("a cancelled plan costs nothing more, even if the bank couldn't say which one it was", async () => {
  // The lookup fails, but cancelling needs only the phone, so it must still work and remove the
  // scheduled charge.
  gateway.at(findPhonePlan, answering(422));
  const { accounts } = await enter('marina', 'PersonalizeNotifications', { params: phone });
  await press('Cancelar plano');
  await see('Quer mesmo cancelar?');
  await signIt('Cancelar plano');
  await see('Plano cancelado');
  expect(accounts[0].scheduled.filter(({ description }) => description === 'Avisos por SMS')).toEqual([]);
});

test("a company can't select its current plan again, and cancels with its current account", async () => {
  await enter('aurora', 'ChangePlans', { telephone: phone, notificationPlanName: 'Plano Completo', screen: 'HomeTabContainer' });
  await see(/^Plano Completo/);
  expect(((await field(/^Plano Completo/)) as HTMLInputElement).getAttribute('aria-disabled')).toBe('true');
  // Has to be set before cancellationOf is called: holder 3 must come back as numeroTitular.
  KovUser.currentAccountPFFromPJ = { holder: 3 };
  expect(cancellationOf({ DDD: '61', number: '999990000' })).toMatchObject({ codigoTipoPessoa: 'J', numeroTitular: 3 });
});

// Eight and nine digits are both accepted. The space after the DDD doesn't fit the pattern, so
// nothing is read.
test.each([
  ['(61)99999-0000', '999990000'],
  ['(61)3333-0000', '33330000'],
  ['(61) 99999-0000', undefined],
])('the phone number %s', (text, number) => expect(readPhone(text)?.number).toBe(number));
