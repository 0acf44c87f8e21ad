/*
 * Checks the scheduling of a tax refund, from the screens down to the accounts of the sandbox
 * bank. Some tests walk through the journey by pressing buttons, others call scheduleRefund
 * directly and inspect the customer's accounts, and the tables at the end test the account helpers
 * alone. The gateway stands before the sandbox bank, so a test can change the reply to a single
 * operation while the others still get the bank's answers.
 */
import { waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import '@/bundles/qel-atendimento-qelapp';
import { BASE_BUNDLE, BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { prepareStage, press, routes, see } from '@/journeys/flow/testing';
import { enterBundle } from '@/journeys/flow/testing-bundles';
import { journeyScreens } from '@/journeys/screens';
import { answering, standBefore, without, withoutContent } from '@/journeys/testing';
import { activeKey, deleteKeysOf, type Key } from '@/pix/keys/directory/sandbox';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { formatAccountAndBranch, refundAccountKind, refundAccountLabel, withSavingsNumber } from './account';
import { BY_PIX } from './destinations';
import { findRefund, listAllowedBanks, scheduleRefund } from './operations';

// The base bundle gets a bare home scene, which is the route that the refusal test expects at the
// end.
defineBundle({ name: BASE_BUNDLE, shared: journeyScreens, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
// Months count from zero, so 4 is May.
prepareStage(new Date(2026, 4, 15, 12));

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
// Both variables are reassigned before each test, so they must be read inside a test or a function
// such as `enter`, not captured when the module loads.
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});
const enter = () => enterBundle(BUNDLES.ATENDIMENTO, () => sandbox.logIn('marina'), 'IRFRefundSchedule');

test('the refund goes to the savings account chosen by the customer', async () => {
  const { accounts } = await enter();
  // Balances are noted first, to show later that scheduling only plans an entry and moves no money
  // yet.
  const before = accounts.map(({ balance }) => balance);
  // The reply has no body, which `mayBeEmpty` on scheduleRefund permits. The order must still
  // reach the bank, because the planned entry is checked below.
  gateway.at(scheduleRefund, withoutContent);
  await see('Conta corrente 45678-9');
  await press('Poupança variação 51');
  await press('Continuar');
  await press('Receber R$ 2.840,00 aqui');
  await see('Restituição agendada');
  const planned = accounts.map(({ scheduled }) => scheduled.filter(({ description }) => description === 'Restituição do IR'));
  expect(planned.map(({ length }) => length)).toEqual([0, 1, 0]);
  expect(accounts.map(({ balance }) => balance)).toEqual(before);
});

test('by Pix, the refund goes to the account that has the CPF as key', async () => {
  const marina = await sandbox.logIn('marina');
  const key = activeKey(sandbox.bank, marina.users[0].cpf) as Key;
  // Moving the key before scheduling shows that the destination comes from the key. Once the
  // customer's keys are deleted, the same order must be refused.
  key.account = marina.accounts[1];
  await scheduleRefund(BY_PIX);
  expect(marina.taxRefund?.planned?.to).toBe(marina.accounts[1]);
  deleteKeysOf(sandbox.bank, marina);
  await expect(scheduleRefund(BY_PIX)).rejects.toThrow('Seu CPF não é uma chave Pix');
});

test('a refund by Pix follows the key if it moves to another account before that day', async () => {
  const { accounts, users } = await sandbox.logIn('marina');
  // Here the order comes first and the key moves afterwards, so the test only passes if the
  // account is looked up again at payment.
  await scheduleRefund(BY_PIX);
  const key = activeKey(sandbox.bank, users[0].cpf) as Key;
  key.account = accounts[1];
  // The refund has to be paid by now, because the check counts `entries` and not the `scheduled`
  // ones.
  sandbox.bank.clock.advance(80);
  const refunds = accounts.map(({ entries }) => entries.filter(({ description }) => description === 'Restituição do IR').length);
  expect(refunds.slice(0, 2)).toEqual([0, 1]);
});

test('a refund of which the bank only tells the destination can be scheduled', async () => {
  // The reply has no amount, year or payment date. The button therefore reads "Receber aqui"
  // without a sum, and the last check catches any missing value that was printed as "undefined" or
  // a dash.
  gateway.at(findRefund, answering(200, { restituicao: { ...form('Crédito em Conta', 1), numeroContaAgendamento: '456789' } }));
  await enter();
  await see('Conta corrente 45678-9');
  await press('Pix');
  await press('Continuar');
  await press('Receber aqui');
  await see('Restituição agendada');
  expect(document.body.textContent).not.toMatch(/undefined|—/);
});

test('without the list of banks, customers read that it could not be loaded, and can try again', async () => {
  gateway.at(listAllowedBanks, without('opcoes'));
  await enter();
  await press('Outro banco');
  await see('Não foi possível carregar os outros bancos. Tente de novo.');
  // Without a second argument, the gateway lets the bank's own answer through again, so the retry
  // can succeed.
  gateway.at(listAllowedBanks);
  await press('Tentar de novo');
  await see('Banco');
});

test('a refusal is shown and closes the feature', async () => {
  await enter();
  await press('Pix');
  await press('Continuar');
  // The refusal is set up just before the order is sent, so the earlier steps run normally.
  gateway.at(scheduleRefund, answering(422, { error: 'O lote já foi fechado' }));
  await press('Receber R$ 2.840,00 aqui');
  await see('Opa...');
  await see('O lote já foi fechado');
  await press(/^ok$/i);
  // Navigation may finish after the press, so the last route is polled until it is the home.
  await waitFor(() => expect(routes().at(-1)?.name).toBe('HomeTabContainer'));
});

/**
 * Must stand before the table below, which calls it while the module loads. The test further up
 * may use it because its body runs later.
 */
const form = (textoCodigoFormaPagamentoRestituicao: string, codigoTipoContaExterno?: number) => ({
  textoCodigoFormaPagamentoRestituicao,
  codigoTipoContaExterno,
});
// The text and the account type have to agree: "Crédito em Conta" with type 2 is treated as Pix,
// and so is a missing refund.
test.each([
  [form('Crédito em Conta', 1), 'conta-corrente', 'Conta corrente'],
  [form('Crédito em Conta', 2), 'pix', 'Conta'],
  [form('Crédito em Poupança', 2), 'conta-poupanca', 'Conta poupança'],
  [form('Outros Bancos', 1), 'outros-bancos', 'Conta'],
  [undefined, 'pix', 'Conta'],
])('%o is %s, with the label %s', (refund, kind, label) => {
  expect([refundAccountKind(refund), refundAccountLabel(refund)]).toEqual([kind, label]);
});

// A complement goes in front of the account number, "0" adds nothing, and a short number isn't
// padded. The last case has 17 digits, more than a JavaScript number holds exactly (it would end
// in 8 instead of 7), so the value must stay text throughout.
test.each([
  ['51', '1234567', '511234567'],
  ['0', '7', '7'],
  ['1234567890', '1234567', '12345678901234567'],
])('complement %s and savings account %s become the exact number %s', (complement, account, number) => {
  const data = {
    ...form('Crédito em Poupança', 2),
    numeroComplementoContaKovaraAgendamento: complement,
    numeroContaAgendamento: account,
  };
  expect(withSavingsNumber(data).numeroContaAgendamento).toBe(number);
  expect(formatAccountAndBranch('123456')).toBe('12345-6');
});
