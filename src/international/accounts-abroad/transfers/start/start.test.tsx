/*
 * Tests the start of a transfer through the whole bundle: customers log in to the sandbox, press
 * what they see and read the result on the screen. Where a test needs a failure or an unusual
 * answer, it replaces a single answer at the gateway and the sandbox still gives the others. Most
 * tests set `autorizado` to 'S' after the first screen has appeared, as the flow would otherwise
 * turn to enabling the phone.
 */
import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import '@/bundles/qel-contas-exterior-qelapp';
import { BUNDLES, BundleManager } from '@/core/bundles';
import { pressBack } from '@/core/navigation';
import { press, see, type } from '@/journeys/flow/testing';
import { enterBundle, prepareHome } from '@/journeys/flow/testing-bundles';
import { answering, gateway, sandbox } from '@/journeys/testing';
import { SMS_CODE, writeMoney } from '@/sandbox';
import { abroad, contaNow } from '../../frame/store';
import { confirmaTransferencia, getDadosSimuladosTransferencia, getListaMoedas } from '../operations';

// Months count from 0, so 4 is May.
prepareHome(new Date(2026, 4, 15, 12));

test("a transfer from the bank's menu needs an authorised phone too", async () => {
  const objetoRetorno = [{ texto: 'Nova remessa', acao: 'TransferenciaEUAInicio', subitemDeMenu: [] }];
  await enterBundle(BUNDLES.EXTERIOR, () => sandbox.logIn('helena'));
  // Replaces the menu so that its entry opens the first step directly, without beginTransfer and
  // its check. `autorizado` isn't set in this test, so it's goOn that must send the customer to
  // enable the phone.
  gateway.at({ path: '/aai/menu/MII' }, answering(200, { mensagemSucesso: true, objetoRetorno }));
  await press('Menu');
  await press('Nova remessa');
  await type('Valor', '100000');
  await press('Continuar');
  await see('Enviar link');
});

test("a transfer in the account's own currency doesn't need a simulated exchange, but one in another currency does", async () => {
  await enterBundle(BUNDLES.EXTERIOR, () => sandbox.logIn('helena'));
  await see('Transferências');
  abroad.setState({ autorizado: 'S' });
  const textoMensagem = 'Não há câmbio para simular';
  // Stays in place for both attempts, so the message appears twice. What tells them apart is the
  // switch: it's missing when an exchange is needed, and can be pressed when it isn't.
  gateway.at(getDadosSimuladosTransferencia, answering(200, { mensagemSucesso: false, textoMensagem }));
  for (const text of ['Transferências', 'Nova transferência']) await press(text);
  await type('Valor', '100000');
  await press('Continuar');
  await see(textoMensagem);
  // queryByRole gives null where findByRole would fail. It's checked after the message is seen,
  // since an earlier look could pass just because the step was still loading.
  expect(screen.queryByRole('switch')).toBeNull();
  await press('Voltar');
  // The first text is the destination chosen so far, and pressing it opens the options. The amount
  // isn't typed again, so it has to survive both going back and the change of destination.
  for (const text of ['Kovara no Brasil', 'Outro banco nos Estados Unidos', 'Continuar']) await press(text);
  await see(textoMensagem);
  fireEvent.click(await screen.findByRole('switch'));
  await press('Continuar');
  await see('Banco do beneficiário');
});

test('currencies that could not be loaded can be requested again', async () => {
  await enterBundle(BUNDLES.EXTERIOR, () => sandbox.logIn('helena'));
  await see('Transferências');
  abroad.setState({ autorizado: 'S' });
  gateway.at(getListaMoedas, answering(503));
  for (const text of ['Transferências', 'Nova transferência', 'Kovara no Brasil', 'Outro banco no exterior']) await press(text);
  await see('Falha ao tentar recuperar opções');
  // Without an answer, this lifts the 503 set above, and the retry gets the sandbox's currencies.
  gateway.at(getListaMoedas);
  await press('Tentar de novo');
  await press('Moeda que o beneficiário recebe');
  await press(/EUR|Euro/);
});

test('a transfer keeps its account, even if the customer selects another one where this area was opened again', async () => {
  const { accounts } = await enterBundle(BUNDLES.EXTERIOR, () => sandbox.logIn('helena'));
  // The balances are told apart by their text on the screen. writeMoney writes 'R$', but these
  // accounts are shown in US dollars.
  const [miami, newYork] = accounts.map(({ balance }) => writeMoney(balance).replace('R$', 'US$'));
  await see('Transferências');
  abroad.setState({ autorizado: 'S' });
  for (const text of ['Transferências', 'Nova transferência']) await press(text);
  await see(miami);
  vi.setSystemTime(Date.now() + 1000); // at once, it would count as a second tap
  await BundleManager.openBundle(BUNDLES.EXTERIOR, { params: { isVisit: true } });
  for (const text of ['Trocar de conta', /New York/]) await press(text);
  await see(newYork);
  // Leaves the second visit, where New York was chosen, and returns to the transfer begun with
  // Miami.
  pressBack();
  await see(miami);
  // The balance on the screen could be right while the store still held New York, so the selected
  // account is checked too.
  expect(contaNow().siglaAgencia).toBe('MII');
});

test('customers see what they have sent, even if the bank only answers that the transfer was made', async () => {
  await enterBundle(BUNDLES.EXTERIOR, () => sandbox.logIn('helena'));
  await see('Transferências');
  abroad.setState({ autorizado: 'S' });
  // This answer has no transfer in it, so the last screen must take the amount from what the app
  // already knows.
  gateway.at(confirmaTransferencia, answering(200, { mensagemSucesso: true }));
  for (const text of ['Transferências', 'Nova transferência', 'Usar transferências anteriores']) await press(text);
  await press(/^Marina Duarte Alves/);
  await type('Valor', '100000');
  await press('Continuar');
  await see('US$ 188,23');
  fireEvent.click(await screen.findByRole('switch'));
  await press('Continuar');
  await see('Beneficiário');
  await press('Continuar');
  await press('Enviar código');
  await type('Código', SMS_CODE);
  // The total is US$ 35,00 above the exchanged amount seen before: 188,23 + 35,00 = 223,23. The
  // last screen must show this total and not the 188,23.
  await press('Transferir US$ 223,23');
  await see('Transferência enviada');
  await see('US$ 223,23');
});
