import { beforeEach, describe, expect, test, vi } from 'vitest';
import { tabBarIndexes } from '@/base/tabs/indexes';
import { AccountManagerPersistenceAS as accounts, KovAccountType } from '@/core/accounts';
import { AccessibilityUtil } from '@/core/device';
import type { Navigation } from '@/core/navigation';
import { findNews } from '@/core/publisher/operations';
import { QelParametersPersistenceAS as parameters } from '@/core/storage';
import { KovUser } from '@/core/user';
import { targetOfLink } from '@/journeys/entries/targetOfLink';
import { answerAnyone, startSandbox } from '@/sandbox';
import { getBalanceDisplayValue, WBValueState } from './balance/display';
import { HomeTutorialPJ } from './company/tutorial';
import type { ProtectionProduct } from './insurance/operations';
import { productTarget, productTiles, tabOfAll } from './insurance/targets';
import { cardsOf, NEW_LOAN } from './loans/loans';
import type { Loan } from './loans/operations';
import { nextScreen } from './notification-plans';
import { PaymentCentralHomeController } from './payment-central/PaymentCentralHomeController';
import { createTitleFocus } from './tabs/focus';
import { generateRoutes } from './tabs/tabs';

beforeEach(() => parameters.persistParameters({}));

test.each([
  [WBValueState.Value, 123_456, 'R$ 1.234,56'],
  [WBValueState.Value, -1_000, '- R$ 10,00'],
  [WBValueState.Value, 0, 'R$ 0,00'],
  [WBValueState.Masked, 123, 'R$ ***'],
  [WBValueState.FailLoad, 0, 'Sem dados'],
  [WBValueState.Loading, 0, 'Carregando...'],
])('a balance in state %s of %i cents: %s', (state, cents, text) => expect(getBalanceDisplayValue(state, cents)).toBe(text));

describe('loans', () => {
  const loan = { numeroContratoOperacao: '1' } as Loan;
  test.each([
    ['none yet', [], 0, [NEW_LOAN]],
    ['one, and the bank would lend more', [loan], 500, [loan, NEW_LOAN]],
    ['one, and no limit left', [loan], 0, [loan]],
    ['one, and no word on the limit', [loan], undefined, [loan, NEW_LOAN]],
  ])('%s', (_, listaOperacao, valorLimiteDisponivel, cards) => {
    expect(cardsOf({ operacoes: { listaOperacao }, limites: { valorLimiteDisponivel } })).toEqual(cards);
  });
});

describe('insurances', () => {
  const products = (count: number) => Array.from({ length: count }, (_, at) => ({ title: `${at + 1}`, key: `${at}` }));
  test.each([
    [0, true, ['Meus Produtos']],
    [0, false, []],
    [4, true, ['1', '2', '3', '4']],
    [5, true, ['1', '2', '3', 'Ver mais']],
    [7, false, ['1', '2', '3', 'Ver mais']],
    [8, false, ['1', '2', '3', '4', '5', '6', '7', 'Ver mais']],
  ])('%i products, owned: %s', (count, areOwned, tiles) => {
    expect(productTiles(products(count), areOwned).map(({ title }) => title)).toEqual(tiles);
  });

  test.each([
    ['vida', 'vida'],
    ['auto', 'casa'],
    [undefined, 'casa'],
  ])('"all" leads to %s: %s', (activeTabButtonAll, tab) => {
    const insurances = [
      { title: '', activeTab: 'casa' },
      { title: '', activeTab: 'vida' },
    ];
    expect(tabOfAll({ insurances, activeTabButtonAll })).toBe(tab);
  });

  test('a product is a screen of its bundle, or an action of the phone', () => {
    const product: ProtectionProduct = { title: '', key: '', bundleName: 'seguros', financialTransaction: true };
    expect(productTarget({ ...product, bundleParams: { route: 'Vida', id: 1 } })).toMatchObject({
      target: 'Vida',
      targetBundle: 'seguros',
      checkAuthorization: true,
      params: { id: 1 },
    });
    expect(productTarget({ ...product, bundleParams: { isRendered: true, screen: 'tela/x' } })).toEqual({
      type: 2,
      target: 'tela/x',
    });
  });
});

test.each([
  ['tela/Pix/entrada', { type: 2, target: 'tela/Pix/entrada' }],
  ['https://kovara.com.br', { target: 'https://kovara.com.br' }],
  ['{"url":"https://kovara.com.br"}', { target: 'https://kovara.com.br', loginRequired: false }],
  ['{"opr":"pix","value":1}', { target: 'pix', params: { value: 1 } }],
  ['{"type":1,"target":"Balance"}', { type: 1, target: 'Balance' }],
  ['http://kovara.com.br', undefined],
  ['{}', undefined],
  [undefined, undefined],
])('the link %s of a campaign', (link, target) => {
  if (target) expect(targetOfLink(link)).toMatchObject(target);
  else expect(targetOfLink(link)).toBeUndefined();
});

describe('the tabs', () => {
  const labels = () => generateRoutes().map(({ label }) => label);
  test.each([
    ['marina', ['FLUXO_MELHORIA_BUSCA'], true],
    ['marina', [], false],
    ['aurora', [], true],
    ['rafael', ['FLUXO_MELHORIA_BUSCA'], false],
  ] as const)('of %s with the pilots %o include the search: %s', async (name, pilots, hasSearch) => {
    await startSandbox().logIn(name);
    Object.assign(KovUser.account ?? {}, { pilotList: [...pilots] });
    expect(labels().includes('Busca')).toBe(hasSearch);
    expect(generateRoutes().map(({ index }) => index)).toContain(tabBarIndexes.HOME);
  });

  test('the screen reader follows the tab in front, not what loads beside it', () => {
    const reader = AccessibilityUtil.sharedInstance();
    vi.spyOn(reader, 'isScreenReaderEnabled').mockReturnValue(true);
    const focused = vi.spyOn(reader, 'focusOnView').mockReturnValue(undefined as never);
    const { showTab, accessibilityFocusCallback } = createTitleFocus('Home');
    accessibilityFocusCallback('Olá, Marina', 'home');
    showTab('Menu');
    accessibilityFocusCallback('Meu Perfil', 'profile');
    accessibilityFocusCallback('Menu', 'menu');
    showTab('Home');
    expect(focused.mock.calls.map(([header]) => header)).toEqual(['home', 'menu', 'home']);
  });
});

test.each([
  [3, 'ChoosePhones', { phoneNumber: [{}, {}, {}] }],
  [2, 'PersonalizeNotifications', { params: {} }],
  [1, 'ActivateNotifications', { params: { haveMoreThanOnePhoneNumber: false }, screen: 'HomeTabContainer' }],
])('with %i known phones paid notifications go on at %s', async (count, screen, params) => {
  await startSandbox().logIn('marina');
  const { AuthorizedBundleNavigation } = await import('@/core/authorisation');
  const navigate = vi.spyOn(AuthorizedBundleNavigation, 'navigateBundle').mockResolvedValue(true);
  await nextScreen(vi.fn() as never, 2, Array(count).fill({}));
  expect(navigate).toHaveBeenCalledWith(expect.anything(), screen, { params }, expect.anything());
  navigate.mockRestore();
});

test('a company sees its home explained once', async () => {
  startSandbox();
  expect(await HomeTutorialPJ.tutorialWasDisplayed()).toBe(false);
  await HomeTutorialPJ.setTutorialWasDisplayed(true);
  expect(await HomeTutorialPJ.tutorialWasDisplayed()).toBe(true);
  await HomeTutorialPJ.setTutorialWasDisplayed(false);
  expect(await HomeTutorialPJ.tutorialWasDisplayed()).toBe(false);
});

test('the payment central shows what was published last, and asks again only while it has nothing or after 72 days', async () => {
  const published = { text: '', asked: 0 };
  const give = () => {
    published.asked++;
    return published.text ? [{ textoNoticia: published.text }] : [];
  };
  startSandbox({ answers: [answerAnyone(findNews, give)] });
  const defaults = { balance: { a: 1 }, quickAccess: [1], automaticDebit: {}, installment: [], payment: {} } as never;
  const ask = (day: number) => new PaymentCentralHomeController({} as Navigation).requestHomeData(defaults, day * 86_400);

  expect(await ask(100)).toEqual(defaults);
  published.text = `{"balance":{"b":"Joana d'Arc"},"quickAccess":[2]}`;
  const home = { balance: { a: 1, b: "Joana d'Arc" }, quickAccess: [2], automaticDebit: {}, installment: [], payment: {} };
  expect(await ask(101)).toEqual(home);
  published.text = '';
  expect(await ask(170)).toEqual(home);
  expect(published.asked).toBe(2);
  expect(await ask(174)).toEqual(home);
  expect(await ask(175)).toEqual(home);
  expect(published.asked).toBe(3);
});

test('a new name is kept with the account', async () => {
  const { updateClientProfileInfo } = await import('./profile-info');
  const { loginRecords } = await import('@/sandbox');
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  const { marina } = bank.customers;
  await updateClientProfileInfo({ ...loginRecords.PF(marina, marina.users[0]), nomeCliente: 'Mari' });
  expect(KovUser.account).toMatchObject({ nickname: 'Mari', accountType: KovAccountType.PADRAO });
  expect(KovUser.account && accounts.getSavedAccount(KovUser.account)?.nickname).toBe('Mari');
});
