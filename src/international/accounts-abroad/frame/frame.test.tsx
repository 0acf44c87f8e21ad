/*
 * Exercises the accounts abroad against a sandbox bank: the envelope format, the start, the change
 * of language, the written amounts and the logout. Tests that need the bank or a login begin with
 * `enter`, and some then put a single prepared answer before the bank with `standBefore`, so that
 * all other requests still get the sandbox's answers. Operations, screens and `abroad` share one
 * session, which is why the tests read the store directly after a change.
 */
import { act, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { QelParametersPersistenceAS } from '@/core/storage';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { answering, pretendKit, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { getDetalheConta, getSaldoDisponivelConta } from '../account/operations';
import { getCardAccounts } from '../cards/operations';
import Home from '../home/Home';
import { changeLanguage, languageRecord } from '../labels/language';
import { completeRotulos } from '../labels/own';
import { carregarNumerosCadastrados } from '../phones/operations';
import { AccountsAbroadRoot } from './AccountsAbroadRoot';
import { logout } from './leave';
import { formatAmount } from './money';
import { start } from './start';
import { abroad } from './store';

const navigation = { navigate: () => {} } as any;

/**
 * Logs in to a newly started sandbox and returns it, so that tests can replace answers of its
 * `bank` or watch its `phone`.
 */
async function enter() {
  pretendKit();
  const sandbox = startSandbox();
  await sandbox.logIn('helena');
  return sandbox;
}

test('"no success" is an error with a reason', async () => {
  await enter();
  // No account has this number. The refusal comes back as an envelope with `mensagemSucesso`
  // false, which `opened` turns into an error with the bank's text.
  const unknown = { siglaAgencia: 'MII', numeroConta: '1' };
  await expect(getDetalheConta(unknown)).rejects.toMatchObject({ message: 'Conta não encontrada', nothingDone: true });
});

test('a response without its envelope is empty', async () => {
  const { bank } = await enter();
  const key = { siglaAgencia: 'MII', numeroConta: '30044-8' };
  // Without a boolean `mensagemSucesso` the outcome is unknown, so `nothingDone` must not be true
  // here, unlike after a refusal.
  standBefore(bank).at({ path: '/aai/conta/saldoDisponivel/MII/30044-8' }, answering(200, { saldoDisponivel: 1 }));
  await expect(getSaldoDisponivelConta(key)).rejects.toMatchObject({ nothingDone: false });
});

test('an empty list may be missing in the response', async () => {
  const { bank } = await enter();
  standBefore(bank).at(carregarNumerosCadastrados, answering(200, { mensagemSucesso: true, objetoRetorno: null }));
  expect(await carregarNumerosCadastrados()).toEqual([]);
});

test.each([false, undefined])('cards that the bank sends are shown, even with mensagemSucesso %s', async (mensagemSucesso) => {
  const { bank } = await enter();
  // `delivered` looks at `mensagemSucesso` only if `objetoRetorno` is null or missing, so this
  // list passes with either value.
  const cards = [{ referenceId: '1' }];
  standBefore(bank).at(getCardAccounts, answering(200, { mensagemSucesso, objetoRetorno: cards }));
  expect(await getCardAccounts({ customerId: '1' })).toEqual(cards);
});

test('a new language is used immediately, and after a failure the previous one stays', async () => {
  const { bank } = await enter();
  render(
    <AccountsAbroadRoot>
      <Home route={{ name: 'Home', params: {} }} navigation={navigation} />
    </AccountsAbroadRoot>,
  );
  // Waits for `start`, because the root shows its children only once `isStarted` is true.
  await screen.findByText('Transferências');
  await act(() => changeLanguage('en-US'));
  expect(screen.getByText('Transfers').closest('[lang]')?.getAttribute('lang')).toBe('en-US');

  const gateway = standBefore(bank);
  gateway.at({ path: '/aai/usuario/gravarIdioma/pt/BR' }, answering(500));
  await act(() => expect(changeLanguage('pt-BR')).rejects.toThrow());
  // `getByText` throws if the text is gone, so this line is a check too.
  screen.getByText('Transfers');
  expect(abroad.getState().idiomaSelecionado).toBe('en-US');

  // The store lives as long as the session, so clearing the user brings back the default language.
  act(() => KovUser.clear());
  expect(abroad.getState().idiomaSelecionado).toBe('pt-BR');
});

test('without the texts from the server, customers can still use their accounts, in their language', async () => {
  const { bank } = await enter();
  await changeLanguage('en-US');
  // Only the texts fail. If that error left `loadRotulos`, `Promise.all` in `start` would reject
  // and `isStarted` would stay false.
  standBefore(bank).at({ path: '/aai/rotulos/en-US' }, answering(503));
  await start();
  const { isStarted, rotulos, contaSelecionada } = abroad.getState();
  expect([isStarted, rotulos.transferencias, contaSelecionada?.siglaAgencia]).toEqual([true, 'Transfers', 'MII']);
});

test("the server's texts take precedence over the built-in ones", () => {
  // The empty `sair` counts as missing, so the built-in text is used.
  const rotulos = completeRotulos('en-US', { transferencias: 'Send money', sair: '', wire: 'Wire' });
  expect([rotulos.transferencias, rotulos.sair, rotulos.wire]).toEqual(['Send money', 'Log out', 'Wire']);
});

// A code without a country falls back to Portuguese and Brazil as a pair, and a country in small
// letters is saved in capitals.
test.each([
  ['en-US', 'en', 'US'],
  ['es-py', 'es', 'PY'],
  ['en', 'pt', 'BR'],
])('the language %s is saved as %s and %s', (code, idioma, pais) => {
  expect(languageRecord(code)).toEqual({ idioma, pais });
});

test('amounts are formatted for the language', () => {
  expect(formatAmount(Money.foreign(Money.cents(1234.5)), 'USD', 'pt-BR')).toBe('US$ 1.234,50');
  expect(formatAmount(Money.foreign(Money.cents(-1234.5)), 'USD', 'en-US')).toBe('− US$ 1,234.50');
});

test.each([
  ['', 1],
  ['ICGN_DISABLE_ANDROID', 0],
])(
  "the logout removes the customer's data and tells the device-risk service, unless that is turned off: %s",
  async (off, times) => {
    const { phone } = await enter();
    // Fills the store first, otherwise the check for an empty `idCliente` would prove nothing.
    await start();
    QelParametersPersistenceAS.qelParameters = { [off]: 'true' };
    const forget = vi.spyOn(phone.KovRNUtils, 'clearIncogniaAccountId');
    logout();
    expect(KovUser.isUserLoggedIn()).toBe(false);
    expect(abroad.getState()).toMatchObject({ isStarted: false, idCliente: '' });
    expect(forget).toHaveBeenCalledTimes(times);
    // These parameters are static, so they would carry over into later tests.
    QelParametersPersistenceAS.qelParameters = {};
  },
);
