/*
 * Plays the Open Finance transfer from the choice of the institution to the final status against a
 * sandbox bank, and checks texts, route names, sent requests and balances. Every test starts with
 * a new sandbox and a gateway in front of its bank, through which single answers can be replaced
 * or the line cut. The institution's side is played by posting a decision to the address that the
 * app opened and then emitting `OnResume`. Amounts are typed as cents, so '12000' means R$ 120,00.
 */
import { screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import '@/bundles/qel-central-cambio-qelapp';
import '@/bundles/qel-react-native-pix';
import { BASE_BUNDLE, BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { CONNECTION_ERROR_MESSAGE } from '@/core/errors';
import { KovLinking } from '@/core/files';
import { KovNavigation } from '@/core/navigation';
import { field, prepareStage, press, see, type } from '@/journeys/flow/testing';
import { enterBundle } from '@/journeys/flow/testing-bundles';
import { journeyScreens } from '@/journeys/screens';
import { answering, standBefore, without } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { itpService } from './operations';
import { formatTerm } from './term';

defineBundle({ name: BASE_BUNDLE, shared: journeyScreens, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
// Months count from zero, so 4 is May. The expected '15.05.2026' in the sent request depends on
// this date.
prepareStage(new Date(2026, 4, 15, 12));

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});

type Who = Parameters<typeof sandbox.logIn>[0];
const enter = (who: Who = 'marina', screen = 'BrandSelection', params = {}) =>
  enterBundle(BUNDLES.CAMBIO, () => sandbox.logIn(who), screen, params);
const screenNow = () => KovNavigation.moduleNavigators['qel-itp-qelapp']?.getState().routes.at(-1)?.name;
/**
 * Collects the parsed bodies of the authorisation requests in the order they were sent. Other
 * calls become an empty array, which `flatMap` drops. Status queries are left out too, because
 * their address ends with "/consultar". `vi.mocked` only changes the type, so `handle` must
 * already be a mock.
 */
const sent = () =>
  vi
    .mocked(sandbox.bank.handle)
    .mock.calls.flatMap(([letter]) =>
      letter.url.endsWith(itpService.requestPaymentAuthorizationV1.path) ? [JSON.parse(letter.text)] : [],
    );

/** Presses the button that opens the institution, and answers there. */
async function decide(agrees: boolean) {
  // Spying on a method that is already spied on returns the same spy with its earlier calls.
  // Clearing it makes sure that `lastCall` belongs to this press when a test decides twice.
  const opened = vi.spyOn(KovLinking, 'openURL').mockResolvedValue();
  opened.mockClear();
  await press('Ir para Banco Aroeira');
  await see('Aguardando autorização');
  // The decision has to arrive before `OnResume`, so that whatever the app asks on resuming
  // already finds it.
  await sandbox.phone.fetch(opened.mock.lastCall?.[0] ?? '', { method: 'POST', body: JSON.stringify({ agrees }) });
  sandbox.phone.emit('OnResume');
}

test("a phone that was released a few days ago can't start a transfer", async () => {
  // Has to be set before the login, so that the whole journey runs with this device state.
  sandbox.bank.customers.marina.device = 'QUARENTENA';
  await enter();
  await press('Banco Aroeira');
  await type('Valor da transferência', '12000');
  await press('Continuar');
  await see('Este celular ainda não traz dinheiro de outro banco');
  expect(screenNow()).toBe('TransferPixOpbInfo');
});

test('the money arrives after the other bank was informed; after a refusal the same transfer can be tried again', async () => {
  const { accounts } = await enter();
  const before = accounts[0].balance;
  await press('Banco Aroeira');
  await press('Continuar');
  await see('Informe o valor da transferência.');
  await type('Valor da transferência', '12000');
  await press('Continuar');
  await press('Transferir R$ 120,00');
  await decide(false);
  await see('Pagamento Cancelado.');
  // Compared before the second attempt, which would change the balance and hide money moved by the
  // refused one.
  expect(accounts[0].balance).toBe(before);

  await press('Tentar de novo');
  await waitFor(() => expect(screenNow()).toBe('TransferPixOpbInfo'));
  // Trying again returns to the form with the amount kept, so only the message is typed anew.
  expect(((await field('Valor da transferência')) as HTMLInputElement).value).toBe('R$ 120,00');
  await type('Mensagem (opcional)', 'Aluguel');
  await press('Continuar');
  await press('Transferir R$ 120,00');
  await decide(true);
  await see('Transferência concluída');
  expect(accounts[0].balance).toBe(before + 12_000);
  // Both attempts sent a request of their own. The first had no message and therefore carries
  // `false` instead of an empty string.
  expect(sent().map((each) => each.textoInformativoPagamentoInstantaneo)).toEqual([false, 'Aluguel']);
  // `destinoPix` is missing here because it is undefined for the customer's own account, and JSON
  // leaves out undefined values.
  expect(sent()[0]).toEqual({
    dataPrevistoPagamento: '15.05.2026',
    numeroMarcaParticipanteOpenbankingDebito: '101',
    textoInformativoPagamentoInstantaneo: false,
    valorSolicitacaoPagamento: '120.00',
    codigoOperacao: 'ITP-P2P',
    numeroAgencia: '1234',
    digitoAgencia: '5',
    numeroConta: '45678',
    digitoConta: '9',
  });
});

test("customers read where their transfer is even if the bank's answer has no texts", async () => {
  // Takes the three status texts out of the bank's answer, so the screen has to find words of its
  // own and may not fall back to a dash.
  gateway.at(itpService.getPaymentData, without('tituloEstadoPagamento', 'subtituloEstadoPagamento', 'textoEstadoPagamento'));
  vi.spyOn(KovLinking, 'openURL').mockResolvedValue();
  await enter();
  await press('Banco Aroeira');
  await type('Valor da transferência', '12000');
  await press('Continuar');
  await press('Transferir R$ 120,00');
  await press('Ir para Banco Aroeira');
  await see('Aguardando a outra instituição');
  expect(document.body.textContent).toContain('R$ 120,00');
  expect(document.body.textContent).not.toContain('—');
});

test('without a line, nobody reads that a transfer which they have authorised since is not', async () => {
  await enter();
  await press('Banco Aroeira');
  await type('Valor da transferência', '12000');
  await press('Continuar');
  await press('Transferir R$ 120,00');
  const opened = vi.spyOn(KovLinking, 'openURL').mockResolvedValue();
  await press('Ir para Banco Aroeira');
  await see(/^A transferência ainda não foi autorizada/);
  await sandbox.phone.fetch(opened.mock.lastCall?.[0] ?? '', { method: 'POST', body: JSON.stringify({ agrees: true }) });
  // The line is cut only after the institution has the authorisation. From here on the bank knows
  // more than the app, so the old "ainda não foi autorizada" would be wrong and has to disappear
  // even though no new status can be loaded.
  const mendLine = gateway.cutLine();
  sandbox.phone.emit('OnResume');
  await waitFor(() => expect(screen.queryByText(/^A transferência ainda não foi autorizada/)).toBeNull());
  await see(CONNECTION_ERROR_MESSAGE);
  // Nothing is pressed after this, so the app must ask for the status again by itself.
  mendLine();
  await see('Transferência concluída');
});

test('the money can go to anyone who can receive a Pix', async () => {
  await enter();
  // Read straight from the bank, since the recipient never logs in here.
  const [account] = sandbox.bank.customers.bento.accounts;
  const before = account.balance;
  await press('Banco Aroeira');
  await type('Valor da transferência', '5000');
  await press('Outra conta');
  await press('Continuar');
  await type(/^Informe a chave Pix/, 'bento@exemplo.com.br');
  await press(/^avançar$/i);
  await press('Transferir R$ 50,00');
  await decide(true);
  await see('Transferência concluída');
  expect(account.balance).toBe(before + 5000);
});

test('a recipient without a key is identified by the account, including the number of a savings account', async () => {
  await enter();
  await press('Banco Aroeira');
  await type('Valor da transferência', '5000');
  await press('Outra conta');
  await press('Continuar');
  await press('Sérgio Poupador');
  await see('Agência 0318-9 · Poupança 40551-0 · Variação 51');
  await press('Transferir R$ 50,00');
  await see('Ir para Banco Aroeira');
  const destinoPix = { numeroAgencia: '0318-9', numeroConta: '40551-0', variacaoPoupanca: '51' };
  // The customer's own branch and account are blank because a recipient was chosen.
  // `toMatchObject` ignores further fields, such as the recipient's name.
  expect(sent()[0]).toMatchObject({ destinoPix, numeroAgencia: '', numeroConta: '' });
});

test("if a request is refused, the company stays on the summary with the bank's message", async () => {
  await enter('aurora');
  await press('Banco Aroeira');
  await type('Valor da transferência', '12000');
  await press('Continuar');
  gateway.at(itpService.requestPaymentAuthorizationV1, answering(422, { error: 'Fora do horário: 10:30 às 20:00' }));
  await press('Transferir R$ 120,00');
  await see(/Fora do horário: 10:30 às 20:00/);
  expect(screenNow()).toBe('TransferPixOpbSummaryPJ');

  // Without an answer as second argument the replacement ends, and the next request reaches the
  // sandbox bank again.
  gateway.at(itpService.requestPaymentAuthorizationV1);
  await press(/^ok$/i);
  await press('Transferir R$ 120,00');
  await decide(false);
  await press('Tentar de novo');
  await waitFor(() => expect(screenNow()).toBe('TransferPixOpbInfoPJ'));
});

test("a phone that hasn't been released never reaches the summary", async () => {
  await enter('otavio');
  await press('Banco Aroeira');
  await type('Valor da transferência', '12000');
  await press('Continuar');
  await waitFor(() => expect(screenNow()).toBe('TransferPixOpbInfo'));
  // Checks the requests as well as the route, since a request could go out without a change of
  // screen.
  expect(sent()).toEqual([]);
});

test('only the bank determines the status of a transfer, and without a number there is none', async () => {
  // These parameters claim a completed payment, but the new sandbox has no request 77. The screen
  // must show the bank's refusal and not the passed status.
  const paymentData = { codigoEstadoPagamento: 'CONFIRMADO', tituloEstadoPagamento: 'Tudo pago' };
  await enter('marina', 'TransferPixOpbStatus', { numeroSolicitacaoPagamento: 77, paymentData });
  await see(/Não encontramos esta transferência/);
  await enter('marina', 'TransferPixOpbStatus', { paymentData });
  await see('De onde sai o dinheiro?');
});

test('a clause keeps its line breaks but no tags', async () => {
  await sandbox.logIn('marina');
  // Each `br` becomes a blank line, the other tags vanish and entities are decoded. The first
  // clause gives "Aqui", "B" and "C", the second "Não", and clauses are joined by a blank line as
  // well.
  const clauses = [{ textoClausula: '<b>Aqui</b><br/>B<br />C' }, { textoClausula: '<p>N&atilde;o</p>' }];
  gateway.at(itpService.getOpbTerm, answering(200, { listaRegistro: clauses }));
  expect(formatTerm(await itpService.getOpbTerm())).toBe('Aqui\n\nB\n\nC\n\nNão');
  // An answer without `listaRegistro` is read as an empty list, which gives an empty text and no
  // error.
  gateway.at(itpService.getOpbTerm, answering(200, {}));
  expect(formatTerm(await itpService.getOpbTerm())).toBe('');
});
