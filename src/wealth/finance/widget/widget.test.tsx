/*
 * Checks the finance widget against the sandbox bank, partly through `fetchRecentEventsData` and
 * partly by rendering the widget as the home does. The tests log in first, then move money or make
 * requests fail, and only then load or render, so that the first load already meets the prepared
 * state. Amounts are in cents, and money that leaves an account comes back negative.
 */
import { render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import type { Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { prepareStage, press } from '@/journeys/flow/testing';
import { answering, standBefore } from '@/journeys/testing';
import { useWidgetData, WidgetPlace } from '@/journeys/widget';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { fetchBankList } from '../banks/operations';
import { loadLinkedBanks, toggleBank } from '../banks/store';
import { fetchPlanning } from '../planning/operations';
import { overhear } from '../testing';
import { financeWidget } from '.';
import { fetchRecentEventsData } from './data';

prepareStage();
// Forgets the user of the test before, as each test logs in for itself.
beforeEach(() => KovUser.clear());

/**
 * The empty navigation is enough as long as nothing pressed in these tests leaves the home.
 */
const Place = () => <WidgetPlace widget={financeWidget} query={useWidgetData(financeWidget)} navigation={{} as Navigation} />;
const show = () => render(<Place />);

test("a Pix is shown as such among the last entries, and the others in their bank's colours", async () => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  const from = bank.customers.marina.accounts[0];
  bank.move({ from, amount: 990, description: 'Compra no débito', counterpart: 'Cinema Cruzeiro' });
  bank.move({ from, amount: 12_000, description: 'Pix enviado', counterpart: 'Caio Ventura' });
  // The newest entry comes first, so the Pix that was moved last leads. `toMatchObject` also
  // compares the length of the list, so the empty object means that there is a third entry,
  // whatever it contains.
  expect(await fetchRecentEventsData([])).toMatchObject([{ iconName: 'fin-pix', cents: -12_000 }, { color: '#A23BA8' }, {}]);
  show();
  await screen.findByText('Caio Ventura');
  await screen.findByText('Pix enviado · hoje');
});

test("an entry of the customer's other account says so, because the home shows neither its balance nor its statement", async () => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  // Skips the second account; the third is the one that isn't shown on the home.
  const [current, , salary] = bank.customers.marina.accounts;
  bank.move({ from: current, amount: 990, description: 'Compra no débito', counterpart: 'Cinema Cruzeiro' });
  bank.move({ from: salary, amount: 1000, description: 'Saque' });
  const latest = await fetchRecentEventsData([]);
  // Cuts the list to the two entries made here, because the customer has older ones as well. The
  // withdrawal was made last and so comes first. The entry of the current account has no source
  // text.
  expect(latest.slice(0, 2).map(({ cents, source }) => [cents, source])).toEqual([
    [-1000, `Conta ${salary.number}`],
    [-990, ''],
  ]);
});

test('customers abroad log in without an account, so each entry names its own', async () => {
  const { bank, logIn } = startSandbox();
  const { accounts } = await logIn('helena');
  for (const from of accounts) bank.move({ from, amount: 990, currency: 'USD', description: 'Card purchase' });
  const latest = await fetchRecentEventsData([]);
  // Newest first means that the accounts come back in reverse order of the loop above. The
  // expected list has one text for each account, so this also relies on the customer having two of
  // them.
  expect(latest.slice(0, 2).map(({ source }) => source)).toEqual(accounts.map(({ number }) => `Conta ${number}`).reverse());
});

test('the home waits for what the other banks send, like the finance manager itself', async () => {
  const { bank, logIn } = startSandbox();
  const { otherAccounts } = await logIn('marina');
  bank.move({ from: otherAccounts[0], amount: 990, description: 'Compra no débito', counterpart: 'Feira Nova' });
  show();
  // Entries from another bank arrive later than the first render, so this waits up to ten seconds
  // instead of the library's usual one.
  await screen.findByText('Feira Nova', {}, { timeout: 10_000 });
});

test("the home shows the latest entries even if the bank refuses to list the customer's other banks", async () => {
  const { bank, logIn } = startSandbox();
  const { accounts } = await logIn('marina');
  bank.move({ from: accounts[0], amount: 990, description: 'Compra no débito', counterpart: 'Feira Nova' });
  // Put in place after the login and before rendering, so that the refusal meets the widget's own
  // request for the banks.
  standBefore(bank).at(fetchBankList, answering(422, { error: 'Consulta recusada' }));
  show();
  // The entry belongs to the customer's own account, so it has to appear although the list of
  // banks falls back to an empty one.
  await screen.findByText('Feira Nova');
});

test('after the last bank was deselected, the home says so instead of showing that nothing came in or went out', async () => {
  await startSandbox().logIn('marina');
  const { banks } = await loadLinkedBanks('HOME');
  // Rendered while the banks are still selected. The test is about a widget that is already open
  // and has to follow the change of the selection.
  show();
  await screen.findByText('Últimos lançamentos');
  // One after the other, so that each change is finished before the next one starts.
  for (const bank of banks) await toggleBank(bank, 'HOME');
  await screen.findByText('Nenhum banco selecionado');
  // `queryByText` returns null for a missing text, where `getByText` would throw.
  expect(screen.queryByText('Últimos lançamentos')).toBeNull();
});

test('if the state of the other banks could not be loaded, trying again also waits for them again', async () => {
  const { bank, logIn } = startSandbox();
  const { otherAccounts } = await logIn('marina');
  bank.move({ from: otherAccounts[0], amount: 990, description: 'Compra no débito', counterpart: 'Feira Nova' });
  // The requests are counted so that the test can tell when the list of banks has been asked for
  // again.
  const sent = overhear(bank);
  // Planning fails from the start, which gives the home a card with a button to try again.
  const recoverPlanning = bank.misbehave(fetchPlanning, 'fail');
  show();
  await screen.findByText('Tentar de novo');
  // The list of banks starts to fail only now, after the widget has loaded it once. What fails is
  // therefore a later look at the state of the banks, not the first load.
  const recoverBanks = bank.misbehave(fetchBankList, 'fail');
  const before = sent(fetchBankList).length;
  // Waits until at least one more request has gone out and met the failure. If both failures were
  // lifted before that, the state of the banks would never have failed and the test would prove
  // nothing.
  await waitFor(() => expect(sent(fetchBankList).length).toBeGreaterThan(before), { timeout: 5000 });
  recoverPlanning();
  recoverBanks();
  await press('Tentar de novo');
  // The entry of the other bank can only appear if the second attempt has also taken up waiting
  // for the banks again.
  await screen.findByText('Feira Nova', {}, { timeout: 10_000 });
});

test('a card of the finance manager reports its failure and the second attempt', async () => {
  const { bank, phone, logIn } = startSandbox();

  await logIn('marina');
  const recover = bank.misbehave(fetchPlanning, 'fail');
  show();
  await screen.findByText('Tentar de novo');
  recover();
  await press('Tentar de novo');
  // Which text appears depends on whether the spending is within the budget. Either one shows that
  // planning has been loaded.
  await screen.findByText(/^(Ainda pode gastar|Você passou do planejado em)$/);
  // Other reports are filtered out by category. The exact list also proves that the failure is
  // reported once, and that the successful second attempt adds no further report.
  expect(phone.reported.filter(([, category]) => category === 'Tesvar').map(([, , action, name]) => [action, name])).toEqual([
    ['Widget Home - Card Planejamento - Erro', '-'],
    ['Widget Home - Card Planejamento - Tentar novamente', '-'],
  ]);
});
