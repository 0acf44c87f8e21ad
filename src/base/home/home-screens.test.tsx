/*
 * Renders the home against a sandbox bank and drives it as a customer would, through buttons,
 * tabs, switches and keys. Most tests log in first, then change the account or make the bank fail,
 * and only then render, so that the first requests of the home already meet that state. The
 * current user, the remembered answers and the navigation are shared by all tests, which is why
 * they are reset before each one. Waiting for a text or amount often serves as proof that a widget
 * has loaded before its absence or change is checked.
 */
import { cleanup, fireEvent, render, screen, waitFor, within } from '@testing-library/react';
import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';
import { executeGetPhoneNumbers } from '@/base/passwords';
import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { AuthorizedBundleNavigation } from '@/core/authorisation';
import { readDeviceStatus } from '@/core/authorisation/status';
import { BASE_BUNDLE, BUNDLES, runningBundles, type Scene } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { EventBus } from '@/core/events';
import { BundleStage, KovNavigation, KovRenderer, type Navigation } from '@/core/navigation';
import { addActivityListener } from '@/core/ports';
import { bankChanged } from '@/core/query';
import { forgetAnswers } from '@/core/query/testing';
import { KovUser } from '@/core/user';
import { INFO_CARD_STATUS, SHOW_INFO_CARD } from '@/engagement/contents/info-card';
import { showAmounts } from '@/journeys/amounts/amounts';
import { requestBalance } from '@/journeys/balances';
import { goHome } from '@/journeys/flow/goHome';
import { press } from '@/journeys/flow/testing';
import { answering, layOutAtOnce, standBefore } from '@/journeys/testing';
import { answer, startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { findInsurances } from './insurance/operations';
import NotificationPlans from './NotificationPlans';
import { HomeHeader } from './screen/HomeHeader';
import { homeScreens } from './screens';

// Screens of other areas are replaced by empty ones, since the tests only look at which route or
// bundle was reached.
defineBundle({ name: BASE_BUNDLE, scenes: { ...homeScreens, PendingSignatures: { screen: () => null } } });
/**
 * The need declared here is what the test about paying without a released phone depends on.
 */
const PixInitial: Scene = { screen: () => null, needs: ['released phone'] };
defineBundle({ name: BUNDLES.PIX, isBusiness: true, scenes: { PixInitial } });

layOutAtOnce();
// The user, the answers and the saved accounts live outside the rendered tree, so cleanup alone
// would let one test's customer reach the next.
beforeEach(async () => {
  cleanup();
  KovUser.clear();
  forgetAnswers();
  await accounts.loadClients();
  await accounts._clear();
});

/**
 * The login comes before rendering because the stage needs a customer to show a home for. The
 * sandbox is returned along with the container, so a test can still reach the bank or the phone.
 */
async function openHome(name: Parameters<ReturnType<typeof startSandbox>['logIn']>[0]) {
  const sandbox = startSandbox();
  await sandbox.logIn(name);
  const { container } = render(<BundleStage />);
  // The first home also loads the code of its widgets, which takes a while on a busy machine.
  await screen.findByRole('tablist');
  return { ...sandbox, container };
}

/** Covered screens stay in the document, so the last match is the visible one. */
const pressButton = async (name: string | RegExp) => fireEvent.click(await screen.findByRole('button', { name }));
/**
 * The name has to end in a digit, so this also waits until the amount has loaded and is visible.
 * With hidden, the button is found even while it is excluded from the accessibility tree.
 */
const balance = async () => (await screen.findByRole('button', { name: /^Saldo disponível.*\d$/, hidden: true })).textContent;
/**
 * Looks at the last route of the stack and keeps trying, because navigation finishes after the
 * click that started it.
 */
const isOnTop = (route: string) => waitFor(() => expect(KovNavigation.navigation?.getState().routes.at(-1)?.name).toBe(route));

describe('the home of', () => {
  // Each row gives the customer, a description for the test's name, the texts that must appear and
  // those that must not.
  test.each([
    ['marina', 'a person', ['Saldo disponível', 'Minhas finanças', 'Empréstimos', 'Seguros', 'Personalizar início'], []],
    ['lia', 'a young customer', ['Saldo disponível', 'Minhas finanças', 'Últimos lançamentos'], ['Planejamento', 'Empréstimos']],
    ['aurora', 'a company', ['Saldo disponível', 'Últimos lançamentos'], ['Minhas finanças', 'Empréstimos']],
    ['rafael', 'a customer without an account', ['Empréstimos', 'Seguros'], ['Saldo disponível', 'Minhas finanças']],
    ['helena', 'a customer with an account abroad', ['Saldo disponível', /^US\$/], ['Minhas finanças', 'Personalizar início']],
  ] as const)('%s, %s', async (name, _, there, missing) => {
    // The expected texts are awaited first, so the missing ones are checked on a home that has
    // already loaded widgets.
    await openHome(name);
    for (const text of there) await screen.findAllByText(text);
    // Widgets disappear when the bank's answer is empty.
    for (const text of missing) await waitFor(() => expect(screen.queryByText(text)).toBeNull());
  });
});

// A person is greeted by the first name only, while a company keeps its whole name, with small
// words in lower case and the ending ME in capitals.
test.each([
  ['marina', 'MARINA DUARTE ALVES', 'Olá, Marina'],
  ['aurora', 'PADARIA DA AURORA ME', 'Olá, Padaria da Aurora ME'],
] as const)('greets %s, whose name the bank writes as %s, with "%s"', async (name, nickname, greeting) => {
  await startSandbox().logIn(name);
  // The login fills the account, so the bank's spelling can only be put in afterwards, and before
  // the header renders.
  Object.assign(KovUser.account ?? {}, { nickname });
  render(<HomeHeader isInFront navigation={{} as Navigation} onPressMark={() => {}} />);
  await screen.findByText(greeting);
});

test('hiding amounts affects every screen immediately', async () => {
  const { bank, logIn } = startSandbox();
  // The prices of offers stay, because they are the same for everybody.
  const { at } = standBefore(bank);
  // Insurance offers and coupons fail here so that their prices can't match the pattern below,
  // which has to find no amount in the whole container.
  at(findInsurances, answering(503));
  at({ path: '/qor-rcp/api/v1/cupons/destaques' }, answering(503));
  await logIn('marina');
  const { container } = render(<BundleStage />);
  // Amounts must be on the screen before they are hidden, otherwise the check would pass on a home
  // that is still empty.
  await balance();
  await screen.findByText('Planejamento');
  fireEvent.click(screen.getByLabelText('Ocultar valores'));
  // Matches R$ followed by a space and a digit or minus sign, so a masked amount may keep its
  // currency sign.
  await waitFor(() => expect(container.textContent).not.toMatch(/R\$\s[\d-]/));
  void showAmounts(true);
  await balance();
});

test('the home no longer offers to release this phone once that has been done', async () => {
  await startSandbox().logIn('otavio');
  // The offer is awaited on a home whose account has this pilot, so the pilot is added before
  // rendering.
  Object.assign(KovUser.account ?? {}, { pilotList: ['LIBERACAO_EMERGENCIAL'] });
  render(<BundleStage />);
  await screen.findByText('Liberar este dispositivo?');
  // The status is changed before bankChanged announces it, so whatever reacts to the announcement
  // finds the new value.
  KovUser.statusAuthorizationFinancialTransactions = 'QUARENTENA';
  bankChanged();
  await waitFor(() => expect(screen.queryByText('Liberar este dispositivo?')).toBeNull());
});

// Only an explicit refusal leads to the offer. If the bank also answers that it has no
// information, the home stays silent.
test.each([
  ['NAO_AUTORIZADO', true],
  ['AUTORIZADO', false],
  ['SEM_CONSULTA', false],
] as const)("if the login doesn't say whether this phone has been released, the home asks: %s", async (status, isOffered) => {
  // A mock function makes the answer countable, which shows that the home really asked and did so
  // once.
  const ask = vi.fn(() => ({ ato: { statusAutorizacaoTransacoesFinanceiras: status } }));
  await startSandbox({ answers: [answer(readDeviceStatus, ask)] }).logIn('marina');
  Object.assign(KovUser.account ?? {}, { pilotList: ['LIBERACAO_EMERGENCIAL'] });
  // Overwrites what the login stored, so that the home has to ask the bank itself.
  KovUser.statusAuthorizationFinancialTransactions = 'SEM_CONSULTA';
  render(<BundleStage />);
  await waitFor(() => expect(ask).toHaveBeenCalledOnce());
  if (isOffered) return void (await screen.findByText('Liberar este dispositivo?'));
  // This text shows that the home has loaded, so the absence checked next isn't merely that of an
  // unfinished screen.
  await screen.findByText('Personalizar início');
  expect(screen.queryByText('Liberar este dispositivo?')).toBeNull();
});

test('customers who are refused the list of phones with paid notifications read why, and can see the plans', async () => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  // The refusal is set up after the login, so that only the screen's own request runs into it.
  standBefore(bank).at(executeGetPhoneNumbers, answering(422, { error: 'Cadastro em revisão' }));
  // Resolves without navigating, so the call can be examined while the screen stays rendered.
  const opened = vi.spyOn(AuthorizedBundleNavigation, 'navigateBundle').mockResolvedValue(true);
  onTestFinished(() => opened.mockRestore());
  render(<NotificationPlans navigation={{ goBack() {} } as Navigation} route={{ name: 'NotificationPlans', params: {} }} />);
  await screen.findByText('Cadastro em revisão');
  // The reason must stay readable: the plans open on the press and not by themselves after the
  // refusal.
  expect(opened).not.toHaveBeenCalled();
  fireEvent.click(screen.getByText('Ver planos'));
  // The second argument of navigateBundle is the screen, and the first call is the one that
  // counts.
  await waitFor(() => expect(opened.mock.calls[0]?.[1]).toBe('ActivateNotifications'));
});

test('a card that came before the home stays there after other journeys, until the customer answers it', async () => {
  await homeScreens.HomeTabContainer.load?.(); // loaded during the login
  await startSandbox().logIn('marina');
  const told = vi.fn();
  // Subscribing returns the function that ends the subscription, which is handed over as the
  // clean-up of this test.
  onTestFinished(EventBus.subscribe(INFO_CARD_STATUS, told, told));
  EventBus.publish(SHOW_INFO_CARD, { mirvoID: 'A', title: 'Conheça o Kov Cash', buttonLabelYes: 'Ver agora' });
  // Nothing is rendered yet, so the card is only waiting and may not be reported as displayed.
  expect(told).not.toHaveBeenCalled();
  render(<BundleStage />);
  const first = await screen.findByText('Conheça o Kov Cash');
  goHome();
  // The old element has to leave the document first. Otherwise the next press could hit the card
  // of the previous home instead of the one that replaced it.
  await waitFor(() => expect(first.isConnected).toBe(false));
  await press('Ver agora');
  await waitFor(() => expect(screen.queryByText('Conheça o Kov Cash')).toBeNull());
  // The card was drawn twice but is reported as displayed once, followed by the customer's answer.
  expect(told.mock.calls.map(([{ status }]) => status)).toEqual(['displayed', 'clicked']);
});

test('after a failure the balance can be requested again', async () => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  // Returns a function that ends the failure. Until it is called, each balance request fails, so
  // the retry button appears.
  const recover = bank.misbehave(requestBalance, 'fail');
  render(<BundleStage />);
  await screen.findByText('Sem dados');
  recover();
  await press('Tentar de novo');
  await balance();
});

test('the customer chooses what the balance includes and which money is used first', async () => {
  await openHome('marina');
  Object.assign(KovUser.account ?? {}, { pilotList: ['NOVAS_OPCOES_SALDO_DISPONIVEL'] });
  // Kept for comparison: leaving Kov Cash out must change the amount, whatever the sandbox's exact
  // figures are.
  const before = await balance();
  await press('Saldo disponível');
  await isOnTop('Balance');
  fireEvent.click(await screen.findByRole('switch', { name: /Kov Cash/ }));
  await waitFor(async () => expect(await balance()).not.toBe(before));

  await pressButton('Alterar a ordem');
  // The button that puts CDB before Kov Cash is looked for only after this switch has been
  // pressed.
  fireEvent.click(await screen.findByRole('switch', { name: /CDB/ }));
  await pressButton(/^Pôr CDB .* antes de Kov Cash/);
  await pressButton('Salvar ordem');
  await isOnTop('Balance');
  // Reads the names in document order and cuts them to three characters, so "Kov Cash" becomes
  // "Kov" and any text after the name is ignored.
  const order = () =>
    within(document.body)
      .getAllByText(/^(CDB|Kov Cash)/)
      .map(({ textContent }) => textContent?.slice(0, 3));
  // Reads the order again at each attempt, and compares just the first two, since other matches
  // may follow.
  await waitFor(() => expect(order().slice(0, 2)).toEqual(['CDB', 'Kov']));
});

test('the customer rearranges the home', async () => {
  await openHome('marina');
  // The widget must have been there before, or its absence at the end would prove nothing.
  await screen.findByText('Seguro residencial');
  await press('Personalizar início');
  await isOnTop('HomeWidgets');
  fireEvent.click(await screen.findByRole('switch', { name: 'Seguros' }));
  await pressButton('Salvar');
  await isOnTop('HomeTabContainer');
  await waitFor(() => expect(screen.queryByText('Seguro residencial')).toBeNull());
  // Saving an arrangement also marks the account as no longer using the default one.
  expect(KovUser.account?.widgetsDefault).toBe(false);
});

test('leaving without saving the new arrangement requires a confirmation', async () => {
  await openHome('marina');
  await screen.findByText('Seguro residencial');
  await press('Personalizar início');
  fireEvent.click(await screen.findByRole('switch', { name: 'Seguros' }));
  // The first press only raises the question. The route is checked while the question is open, to
  // show that the customer hasn't left yet.
  await pressButton('Sair');
  await screen.findByText('Sair sem salvar?');
  await isOnTop('HomeWidgets');
  await pressButton('Sair sem salvar');
  await isOnTop('HomeTabContainer');
  // The default mark is untouched, so the switch pressed above had no lasting effect.
  expect(KovUser.account?.widgetsDefault).toBe(true);
});

test('from the menu, the back key leads to the home, once it has ended a search and closed a group', async () => {
  await openHome('marina');
  const goTo = async (name: string) => fireEvent.click(await screen.findByRole('tab', { name }));
  // The Escape key plays the part of the phone's back key, and is sent to the window rather than
  // to an element.
  const pressBack = () => fireEvent.keyDown(window, { key: 'Escape' });
  await goTo('Menu');
  fireEvent.change(await screen.findByLabelText('Buscar no menu'), { target: { value: 'senhas' } });
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Segurança' })).toBeNull());
  // Changing tabs and returning keeps the search, so the first back press still has one to end.
  await goTo('Início');
  await goTo('Menu');
  pressBack();
  await pressButton('Segurança');
  await screen.findByRole('button', { name: /^Senhas/ });
  // This press closes the group only: Segurança is offered again and the menu remains the selected
  // tab. The next one leads to the home.
  pressBack();
  await screen.findByRole('button', { name: 'Segurança' });
  await screen.findByRole('tab', { name: 'Menu', selected: true });
  pressBack();
  await screen.findByRole('tab', { name: 'Início', selected: true });
});

test('screen readers begin at the title of each tab, and the page is named after it', async () => {
  const names: unknown[] = [];
  // Keeps the label of each title event, or its name if it has no label. It listens before the
  // home opens, and stops when the test ends.
  onTestFinished(addActivityListener(({ kind, name, label = name }) => void (kind === 'title' && names.push(label))));
  await openHome('marina');
  // Each row gives the tab, the title that receives the focus and the name of the page. These
  // differ for the home, whose title greets the customer. The menu comes first because the home is
  // already open, so pressing its tab at once would change nothing.
  for (const [tab, title, name] of [
    ['Menu', 'Menu', 'Menu'],
    ['Início', 'Olá, Marina', 'Página Inicial'],
    ['Perfil', 'Meu Perfil', 'Meu Perfil'],
  ]) {
    fireEvent.click(await screen.findByRole('tab', { name: tab }));
    await waitFor(() => expect(document.activeElement?.textContent).toBe(title));
    // There is no waiting here: the name has to be reported by the time the title has the focus.
    expect(names.at(-1)).toBe(name);
  }
});

test('a request for another login logs the customer out, whichever tab is open', async () => {
  await openHome('marina');
  await balance();
  // Published only once the balance is there, so the request meets a home that is fully in use.
  EventBus.publish('DO_LOGOUT_OTHER_ACESS');
  await waitFor(() => expect(KovUser.isUserLoggedIn()).toBe(false));
});

test("a phone that hasn't been released must be released before paying", async () => {
  const { phone } = await openHome('otavio');
  const leaves = vi.spyOn(phone.holder, 'visitNativeScreen');
  await pressButton('Pix');
  await waitFor(() => expect(leaves.mock.lastCall?.[0]).toBe('tela/AutorizacaoParaTransacoesFinanceiras/entrada'));
  // The Pix bundle must not have started at all: the need for a released phone is checked before
  // its scene opens.
  expect(runningBundles().map(({ name }) => name)).toEqual([BASE_BUNDLE]);
});

test("the phone's native menu returns to the app for what a company still has to sign", async () => {
  await openHome('aurora');
  // The screen to open travels in the acao parameter of the address, and must end at the app's own
  // route.
  KovRenderer.render('aparelho:menu?acao=tela/Pendencias/entrada', {});
  await isOnTop('PendingSignatures');
});

test('the home begins its cards and loans with what is overdue', async () => {
  const { bank, logIn } = startSandbox();
  const { bento } = bank.customers;
  bank.lend({ owner: bento, line: { code: 2978, name: 'Crédito Pessoal' }, amount: 100_000, count: 3, monthlyRate: 3 });
  // Reversed in place before the login, so the order expected below has to hold for this order of
  // the bank's list too.
  bento.loans.reverse();
  await logIn('bento');
  render(<BundleStage />);
  await screen.findByText('Crédito Pessoal');
  // Picks only status lines, card endings and instalment counts, in document order. The comparison
  // is exact, so a further overdue mark would fail it.
  const texts = screen.getAllByText(/^(Fatura vencida|Final \d+ .*|Em atraso|.* pagas)$/);
  expect(texts.map(({ textContent }) => textContent)).toEqual([
    'Fatura vencida',
    expect.stringContaining('Final 4821'),
    expect.stringContaining('Final 5513'),
    '19 de 96 pagas',
    'Em atraso',
    '0 de 3 pagas',
  ]);
});

test("a widget that is slow or fails doesn't affect the others", async () => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  // One request is slow and another fails, both from before the first rendering. The balance and
  // the insurance must still appear.
  bank.misbehave({ method: 'POST', path: '/qor-gfp-multibanco-pj/api/openbanking/v1/instituicoes/listar' }, 'slow');
  bank.misbehave({ method: 'POST', path: '/servico/ServicoEmprestimo/operacoesContratadas' }, 'fail');
  render(<BundleStage />);
  await balance();
  await screen.findByText('Seguro residencial');
});
