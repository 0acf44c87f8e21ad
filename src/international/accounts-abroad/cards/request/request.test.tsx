/*
 * Runs card requests against the sandbox bank, with single operations given a failing or empty
 * reply. Two tests open the last step directly and one starts from the menu.
 */
import { expect, test } from 'vitest';
import '@/bundles/qel-contas-exterior-qelapp';
import { BUNDLES } from '@/core/bundles';
import { KovNavigation } from '@/core/navigation';
import { press, see } from '@/journeys/flow/testing';
import { enterBundle, prepareHome } from '@/journeys/flow/testing-bundles';
import { answering, gateway, sandbox } from '@/journeys/testing';
import { getIncluirSolicitacao, obterSolicitacaoCartao } from '../operations';
import { requestFlow } from './flow';

prepareHome(new Date(2026, 4, 15, 12));

// Both replies must leave `findAddress` with an empty address, so that the delivery can still be
// chosen.
test.each([
  ['knows nothing about the customer yet', answering(200, { mensagemSucesso: true, objetoRetorno: null })],
  ["can't say where the customer lives", answering(503)],
])('a card can be requested even if the bank %s', async (_, reply) => {
  await enterBundle(BUNDLES.EXTERIOR, () => sandbox.logIn('helena'));
  await see('Menu');
  gateway.at(obterSolicitacaoCartao, reply);
  // The draft holds only the flag, which is enough for the last step.
  KovNavigation.navigation?.navigate('ModalidadeEntrega', { flow: requestFlow.keep({ isForDependent: false }) });
  await press(/^Urgente/);
  await press('Solicitar cartão · USD 50.00');
  await see('Cartão solicitado');
  await see('Urgente · USD 50.00');
  // The order must reach the bank exactly once.
  expect(gateway.sent(getIncluirSolicitacao)).toBe(1);
});

test("a card that was requested on another phone isn't taken for the one whose answer got lost", async () => {
  await enterBundle(BUNDLES.EXTERIOR, () => sandbox.logIn('helena'));
  await see('Menu');
  // This request bypasses the screens, so the bank already has a protocol before the customer's
  // own attempt starts.
  await getIncluirSolicitacao({ siglaAgencia: 'NYK', numeroConta: '41275-0', codigoModalidadeEntrega: 1 });
  // The attempt then gets no usable answer. The earlier protocol must not pass for its success, so
  // the screen has to say that the outcome is unknown.
  gateway.at(getIncluirSolicitacao, answering(504));
  KovNavigation.navigation?.navigate('ModalidadeEntrega', { flow: requestFlow.keep({ isForDependent: false }) });
  await press(/^Urgente/);
  await press('Solicitar cartão · USD 50.00');
  await see(/^Ainda não sabemos/);
});

test('whoever already has a second card learns it before the first question', async () => {
  await enterBundle(BUNDLES.EXTERIOR, () => sandbox.logIn('helena'));
  await see('Menu');
  await getIncluirSolicitacao({ siglaAgencia: 'NYK', numeroConta: '41275-0', codigoModalidadeEntrega: 1 });
  // A normal delivery takes 10 days in the sandbox. After 11 the card has arrived, so the refusal
  // is about a card received and not one on its way.
  sandbox.bank.clock.advance(11);
  await press('Cartões');
  await press('Solicitar cartão');
  await see(/^Você já recebeu um novo cartão.*bloqueie-o antes de pedir outro/);
  await press('OK');
  // After the refusal the customer is back where a dependent's card can still be requested.
  await see('Solicitar cartão para dependente');
});
