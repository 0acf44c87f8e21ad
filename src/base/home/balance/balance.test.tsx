/*
 * Renders the home panels and balance screens against a simulated bank and checks what customers
 * can read. The rendering tests start a sandbox, log a customer in, and compare the page with
 * amounts taken from that customer's accounts or from a prepared answer. Such answers stand before
 * the bank for one operation at a time; calling at without an answer lets the bank reply again.
 * The table at the end checks the texts of getBalanceDisplayValue without rendering.
 */
import { cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { ContextOffering } from '@/core/publisher';
import { bankChanged, renewAnswers } from '@/core/query';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { showAmounts } from '@/journeys/amounts/amounts';
import { addCustomShowOnHome, BalanceTypeConstants, findFutureEntries, requestBalance } from '@/journeys/balances';
import { answering, layOutAtOnce, silent, standBefore } from '@/journeys/testing';
import { addUp, futureEntriesOf, startSandbox, writeMoney } from '@/sandbox';
import { getBalanceDisplayValue, WBValueState } from './display';
import '@/ui-kit/register';
import BalancesScreen from './BalancesScreen';
import FutureBalancePJScreen from './FutureBalancePJScreen';
import { HomeBalance } from './HomeBalance';
import { HomeBalancePJ } from './HomeBalancePJ';

layOutAtOnce();
// Rendered panels go first, so that none is still mounted when the user and the stored accounts
// are cleared.
beforeEach(async () => {
  cleanup();
  KovUser.clear();
  await accounts.loadClients();
  await accounts._clear();
});

/**
 * An element is only a description, so the tests can share it: each render mounts a new instance
 * with its own state.
 */
const company = <HomeBalancePJ onPressFutureBalance={() => {}} />;
const balances = <BalancesScreen navigation={{} as never} route={{ name: 'BalancesScreen', params: {} }} />;

test.each([
  ['marina', <HomeBalance key="person" />, 'R$ 1.000,00'],
  ['aurora', company, 'R$ 10.000,00'],
] as const)('%s sees how much of the overdraft is used, unless amounts are hidden', async (name, panel, limit) => {
  const { bank, logIn } = startSandbox();
  await logIn(name);
  const {
    accounts: [from],
    investments,
  } = bank.customers[name];
  investments.length = 0; // the bank would redeem them first
  // Takes 250,10 more than the account holds, so it ends at -25010 cents whatever its balance was.
  bank.move({ from, amount: from.balance + 25_010, description: 'Saque' });
  render(panel);
  await screen.findByText('− R$ 250,10');
  screen.getByText('Usando o limite da conta');
  screen.getByText(`R$ 250,10 de ${limit} em uso há 1 dia`);
  // Hiding amounts has to remove the whole sentence about the overdraft, not just mask its
  // figures.
  await showAmounts(false);
  await waitFor(() => expect(screen.queryByText(/em uso/)).toBeNull());
});

test('the overdraft in use is only subtracted once from the available amount', async () => {
  const { bank, logIn } = startSandbox();
  await logIn('aurora');
  const [from] = bank.customers.aurora.accounts;
  bank.move({ from, amount: from.balance + 25_000, description: 'Saque' });
  render(balances);
  // The limit of 10.000,00 less the 250,00 in use. Subtracting the use twice would give 9.500,00.
  await screen.findByText('R$ 9.750,00');
});

test('savings are among the balances, but not in the total, because the account never uses them by itself', async () => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  const [current, savings] = bank.customers.marina.accounts;
  // Without investments, the total is just the current account and its overdraft, so savings
  // counted by mistake would show in the sum.
  bank.customers.marina.investments.length = 0;
  render(balances);
  await screen.findByText(writeMoney(savings.balance));
  screen.getByText(writeMoney(current.balance + current.overdraft));
});

test("a company's balance is the same among its balances as on its home if the bank sends nothing else", async () => {
  const { bank, logIn } = startSandbox();
  await logIn('aurora');
  // The answer holds a single sum and no groups, so the list of balances has to get its current
  // account from that sum.
  standBefore(bank).at(requestBalance, answering(200, { servicoSaldo: { saldo: '1.234,56' } }));
  render(company);
  await screen.findByText('R$ 1.234,56');
  render(balances);
  await screen.findByText('Conta corrente');
  // Neither a zero nor a dash may stand in for balances that the bank didn't send.
  expect(screen.queryByText(/^(R\$ 0,00|—)$/)).toBeNull();
});

test('the balance of an account abroad is in its own currency', async () => {
  const { bank, logIn } = startSandbox();
  await logIn('helena');
  render(<HomeBalance />);
  // Only the symbol is exchanged: the digits must be those of the account, not a converted amount.
  await screen.findByText(writeMoney(bank.customers.helena.accounts[0].balance).replace('R$', 'US$'));
  expect(document.body.textContent).not.toContain('R$');
});

test.each([
  ['marina', <HomeBalance key="person" />],
  ['aurora', company],
] as const)("%s doesn't wait forever if the bank sends words in place of the balance", async (name, panel) => {
  const { bank, logIn } = startSandbox();
  await logIn(name);
  // The bank has answered, but with a value that can't be read as an amount. The panel has to
  // treat this as missing data, or it would go on loading.
  const gruposSaldos = [{ codigoTipo: 1, saldos: [{ tipo: 1, valor: 'Indisponível' }] }];
  standBefore(bank).at(requestBalance, answering(200, { servicoSaldo: { gruposSaldos } }));
  render(panel);
  await screen.findByText('Sem dados');
  screen.getByText('Tentar de novo');
});

test('two panels share one request; each amount can fail on its own, and old amounts disappear after a failure', async () => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  const gateway = standBefore(bank);
  // A successful answer without content: the future entries have no data while the balance arrives
  // as usual.
  gateway.at(findFutureEntries, answering(200));
  const balance = writeMoney(bank.customers.marina.accounts[0].balance);
  render(<HomeBalance />);
  const second = render(<HomeBalance />);
  await screen.findAllByText(balance);
  // Queries for a single element fail on two matches, so one panel has to go before the texts
  // below are looked up.
  second.unmount();
  await screen.findByText('Sem dados');
  // Two panels asked for two operations, yet each operation was sent once.
  expect([gateway.sent(requestBalance), gateway.sent(findFutureEntries)]).toEqual([1, 1]);

  // The roles change: the future entries now come from the bank, and the balance fails.
  gateway.at(findFutureEntries);
  gateway.at(requestBalance, answering(503));
  void renewAnswers();
  await screen.findByText(/^Agendado até/);
  await waitFor(() => expect(screen.queryByText(balance)).toBeNull());
  // The bank must be able to answer again before the click, or the retry would meet the same 503.
  gateway.at(requestBalance);
  fireEvent.click(screen.getByText('Tentar de novo'));
  await screen.findByText(balance);
});

test('customers who return after the session has expired can log in again, and need not try in vain', async () => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  render(<HomeBalance />);
  await screen.findByText(writeMoney(bank.customers.marina.accounts[0].balance));
  // A 401 says that the session is no longer valid. Repeating the request can't help, so the panel
  // has to offer a login in place of the retry.
  standBefore(bank).at(requestBalance, answering(401));
  void renewAnswers();
  await screen.findByText('Entrar de novo');
  expect(screen.queryByText('Tentar de novo')).toBeNull();
});

test("if the new balance is slow to arrive after a payment, customers don't go on reading the old one", async () => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  const balance = writeMoney(bank.customers.marina.accounts[0].balance);
  render(<HomeBalance />);
  await screen.findByText(balance);
  // The request stays open, so neither a new balance nor an error can replace the old amount: it
  // has to disappear during the wait.
  standBefore(bank).at(requestBalance, silent);
  bankChanged();
  // The old amount may stay for a moment, so this waits longer than the default of one second.
  await waitFor(() => expect(screen.queryByText(balance)).toBeNull(), { timeout: 5000 });
  expect(screen.queryByText('Sem dados')).toBeNull();
});

test("another account doesn't show the previous one's amounts or settings", async () => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  const [current, savings] = bank.customers.marina.accounts;
  // This setting adds the overdraft to the amount on the home, which makes it visible whether
  // settings carry over to the next account.
  addCustomShowOnHome({ codigoTipo: BalanceTypeConstants.chequeEspecial.tipo, isShowOnHome: true });
  const { container } = render(<HomeBalance />);
  await screen.findByText(writeMoney(current.balance + current.overdraft));

  // While the request fails, the next account has no amount of its own, so anything still shown
  // would belong to the previous one.
  const recover = bank.misbehave(requestBalance, 'fail');
  const first = KovUser.account;
  // Empty preferences drop the overdraft setting, which is why the last expectation is the bare
  // balance.
  KovUser.update(undefined, first && { ...first, idAccount: savings.number, preferences: {} });
  await screen.findByText('Sem dados');
  expect(container.textContent).not.toContain(writeMoney(current.balance + current.overdraft));
  recover();
  void renewAnswers();
  await screen.findByText(writeMoney(current.balance));
});

test("a company's future entries match the total on its home and disappear with the logout", async () => {
  const { bank, logIn } = startSandbox();
  await logIn('aurora');
  const [account] = bank.customers.aurora.accounts;
  // The expected entries are worked out with the bank's own clock, so that both sides start from
  // the same moment.
  const entries = futureEntriesOf(account, bank.clock.now());
  const total = writeMoney(addUp(entries.map(({ amount }) => amount)));
  // Which entries are drawn depends on the day, except the first one.
  const firstShown = () => screen.queryAllByText(entries[0].description, { exact: false });
  render(company);
  render(<FutureBalancePJScreen />);
  await waitFor(() => expect(firstShown()).not.toEqual([]));
  // One total stands on the home and one on the screen of future entries, hence at least two.
  await waitFor(() => expect(screen.getAllByText(total).length).toBeGreaterThanOrEqual(2));
  // Both are still mounted, so they have to drop their amounts by themselves when the user is
  // cleared.
  KovUser.clear();
  await waitFor(() => expect(document.body.textContent).not.toContain('R$'));
  expect(firstShown()).toEqual([]);
});

test("an entry without a date doesn't hide a company's other scheduled entries, and comes last", async () => {
  const { bank, logIn } = startSandbox();
  await logIn('aurora');
  // The entry without a real date is sent first, so finding it after 15/12/2099 shows that the
  // screen has reordered them.
  const lancamentosFuturos = ['00/00/0000', '15/12/2099'].map((data) => ({ data, valor: '10,00', indicadorDC: 'D' }));
  standBefore(bank).at(findFutureEntries, answering(200, { lancamentosfuturosreact: { lancamentosFuturos } }));
  const { container } = render(<FutureBalancePJScreen />);
  await screen.findByText('15/12/2099');
  expect(container.textContent).toMatch(/15\/12\/2099.*Sem data definida/);
});

test('the offer only appears for a positive balance; only a pilot can choose what the home shows', async () => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  Object.assign(KovUser.account ?? {}, { pilotList: ['NOVAS_OPCOES_SALDO_DISPONIVEL'] });
  // The loader takes a callback. As the executor of a promise it receives resolve, so rendering
  // waits until the offers have been loaded.
  await new Promise(ContextOffering.loadAccountContextOfferings);
  const { unmount } = render(balances);
  await screen.findByText('Fazer meu saldo render');
  screen.getByText('Saldo no início');
  screen.getByText('Aplicação automática');
  unmount();

  const [from] = bank.customers.marina.accounts;
  // Leaves exactly 0, the boundary at which the offer must be gone.
  bank.move({ from, amount: from.balance, description: 'Saque' });
  Object.assign(KovUser.account ?? {}, { pilotList: [] });
  bankChanged();
  render(balances);
  await screen.findByText('R$ 0,00');
  expect(screen.queryByText(/Fazer meu saldo render|^Saldo no início$/)).toBeNull();
});

test('says what the home shows, also after the customer has changed it', async () => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  Object.assign(KovUser.account ?? {}, { pilotList: ['NOVAS_OPCOES_SALDO_DISPONIVEL'] });
  const [{ balance, overdraft }] = bank.customers.marina.accounts;
  const onHome = (cents: number) => screen.findByText(`Saldo no início: ${writeMoney(cents)}`);
  render(balances);
  await onHome(balance);
  // Switching the limit on adds it to the amount on the home, and the sentence has to follow while
  // the screen stays mounted.
  fireEvent.click(screen.getByRole('switch', { name: 'Limite da conta' }));
  await onHome(balance + overdraft);
});

// The amount only matters for Value and Masked. The zeros beside FailLoad and Loading check that
// no R$ 0,00 is written in those states.
test.each([
  [WBValueState.Value, 123_456, 'R$ 1.234,56'],
  [WBValueState.Value, -1_000, '− R$ 10,00'],
  [WBValueState.Value, 0, 'R$ 0,00'],
  [WBValueState.Masked, 123, 'R$ ***'],
  [WBValueState.FailLoad, 0, 'Sem dados'],
  [WBValueState.Loading, 0, 'Carregando...'],
])('a balance in the state %s with %i cents: %s', (state, cents, text) =>
  expect(getBalanceDisplayValue(state, { cents: Money.fromCents(cents), currency: 'R$' })).toBe(text),
);
