/*
 * Opens navigation records on a rendered stage and checks what comes of them: the answer of
 * `open`, the messages to the customer, and the screen, link or renderer that was reached.
 * Messages are collected in `told`, while `rendered` and `linked` record calls that would leave
 * the app's own screens. The outcome depends on who is logged in, on pilots and on the
 * authorization, so the tests log in as different customers of the sandbox or change the account
 * directly. Each test begins logged out, with empty records and the bundles closed.
 */
import { act, render, screen, waitFor } from '@testing-library/react';
import { Linking, Text } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { AccountManagerPersistenceAS, KovAccountType } from '@/core/accounts';
import { BUNDLES, KovBundleNavigation, loadAppVersion, missingNeed, runningBundles } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { AccessibilityUtil } from '@/core/device';
import {
  BundleStage,
  KovNavigation,
  type Navigation,
  type NavigationRecord,
  NavigationTypes,
  unchecked,
} from '@/core/navigation';
import { open } from '@/core/open';
import { type Kit, kit, registerJourneyOpener, registerKit } from '@/core/ports';
import type { Need } from '@/core/records';
import { KovUser } from '@/core/user';
import { startSandbox } from '@/sandbox';

const { phone, logIn } = startSandbox();
const told: string[] = [];
/**
 * Takes texts and errors alike and keeps the first line, so that the tests needn't know the
 * details below it.
 */
const tell = (text: string | Error) => void told.push(String(text).split('\n')[0]);
// Both ways of telling something end up in the same list, so a test can count messages without
// knowing which one was used.
registerKit({ ...kit(), KovAlert: { ...kit().KovAlert, alert: tell, description: tell } } as Kit);
const rendered = vi.fn();
phone.KovRNRenderer.execute = rendered;
/**
 * Links succeed unless a test lets one fail.
 */
const linked = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined);

const table = (...names: string[]) =>
  Object.fromEntries(
    names.map((name) => [name, { screen: ({ route }: any) => <Text testID={name}>{JSON.stringify(route.params)}</Text> }]),
  );
defineBundle({
  name: BUNDLES.LOGIN,
  scenes: table('Home', 'OstrelRedirect', 'List', 'NewAccount', 'LoginModal'),
  shared: table('WebViewScreen'),
});
/**
 * The needs are part of the scene, so they can be checked before it is drawn. Joined by commas,
 * they also identify it.
 */
const onlyFor = (...needs: Need[]) => ({ screen: () => <Text testID={String(needs)} />, needs });
// The order matters: Company is the first scene, so its need decides whether the bundle opens
// without a target.
defineBundle({
  name: 'areas',
  isBusiness: true,
  scenes: {
    Company: onlyFor('company'),
    Reais: onlyFor('account in reais'),
    Credit: onlyFor('person', 'adult', 'in Brazil'),
    Abroad: onlyFor('abroad'),
    Current: onlyFor('account in reais', 'more than savings'),
    Anyone: onlyFor('customer'),
    Shop: onlyFor('adult', 'visitors too'),
  },
  modules: { coupons: { Coupon: onlyFor('account in reais') } },
});
defineBundle({ name: 'pix', isBusiness: true, scenes: table('Value', 'Receipt'), modules: { Keys: table('Key') } });

/**
 * Waits until the record has been dealt with and drawn. It doesn't suit records that stop at a
 * login, because `open` answers only after that screen is closed. Those tests call `open`
 * themselves.
 */
const opening = async (record: NavigationRecord) => {
  let opened: boolean | undefined;
  await act(async () => {
    opened = await open(record);
  });
  return opened;
};
const parametersOf = async (name: string) => JSON.parse((await screen.findByTestId(name)).textContent ?? '');

beforeEach(async () => {
  // Accounts are loaded before the records are emptied, so that nothing from loading them counts
  // for the test.
  await AccountManagerPersistenceAS.loadClients();
  vi.clearAllMocks();
  told.length = 0;
  KovUser.clear();
  KovBundleNavigation.closeToInitialAppScreen();
});

const { SCREEN, RENDER, BROWSER, WEBVIEW, OSTREL, NATIVE_SCREEN, EXTERNAL_APP } = NavigationTypes;

test("a screen opens in its own bundle, and the parameters can't change the screen or the customer", async () => {
  render(<BundleStage />);
  // Passed on unchanged, `screen`, `route` and the nested `state` could lead to Receipt, and
  // `currentClient` could name another customer. Just `id` may arrive from these.
  const forged = {
    id: 1,
    screen: 'Receipt',
    route: 'Receipt',
    currentClient: '{"mci":666}',
    state: { routes: [{ name: 'Receipt' }] },
  };
  expect(await opening({ type: 'SCREEN', target: 'List', params: forged })).toBe(true);
  expect(await parametersOf('List')).toEqual({ id: 1, initial: false, currentClient: '{}' });

  // `state` is a plain text this time and can't describe a stack, so it is an ordinary parameter
  // and stays. The parameters may also come as `screenParams`.
  expect(await opening({ type: SCREEN, targetBundle: 'pix', target: 'Value', screenParams: { ...forged, state: 'SP' } })).toBe(
    true,
  );
  expect(await parametersOf('Value')).toEqual({ id: 1, state: 'SP', currentClient: '{}' });
  // A type of `'1'` is treated as a screen too, as the report about the missing route shows.
  expect(await opening({ type: '1', target: 'Nowhere' })).toBe(false);
  expect(told).toEqual(['Não foi possível apresentar esta tela...']);
  expect(phone.reported).toContainEqual(expect.arrayContaining(['ROTAS_DINAMICAS', 'ROUTE_DOESNT_EXIST_ON_BUNDLE', 'Nowhere']));
});

// Each row says whether its record opens. If it does, there is exactly one call to the renderer or
// to the link handler and no message, otherwise no call and exactly one message. In the row with
// the disguised host, the part before `@` is a user name, so the page would come from the host
// behind it.
test.each<[string, NavigationRecord, boolean]>([
  ['an action is passed to the renderer', { type: RENDER, target: 'tela/SolucaoDeDividas/entrada?codigoTipoOferta=2' }, true],
  ['an action after "menu" too', { type: 'RENDER', target: 'aparelho:menu?acao=aparelho:abrirCentralSenhas' }, true],
  ["anything else isn't", { type: RENDER, target: 'https://example.com' }, false],
  ['a link opens', { type: BROWSER, target: 'https://example.com' }, true],
  ["a script doesn't open", { type: BROWSER, target: 'javascript:alert(1)' }, false],
  ["an unencrypted page doesn't open", { type: BROWSER, target: 'http://example.com' }, false],
  ['a native screen opens by its name', { type: NATIVE_SCREEN, target: 'Pendencias' }, true],
  ["a native screen doesn't open by an address", { type: NATIVE_SCREEN, target: 'https://example.com' }, false],
  ['another application opens', { type: EXTERNAL_APP, target: 'whatsapp://send?phone=556140040001' }, true],
  ["an unencrypted page isn't another application", { type: EXTERNAL_APP, target: 'http://example.com' }, false],
  ["a message can't open any native screen", { type: EXTERNAL_APP, target: 'intent://x#Intent;end' }, false],
  ["a web view doesn't open unencrypted pages", { type: WEBVIEW, target: 'http://example.com' }, false],
  ["a web view doesn't open a disguised host", { type: WEBVIEW, target: 'https://kovara.test@example.com/' }, false],
  ["a journey doesn't open if nothing can draw it", { type: OSTREL }, false],
  ["an unknown type doesn't open", { type: 77 }, false],
])('%s', async (_, record, opens) => {
  render(<BundleStage />);
  expect(await opening(record)).toBe(opens);
  expect(told).toHaveLength(opens ? 0 : 1);
  expect(rendered.mock.calls.length + linked.mock.calls.length).toBe(opens ? 1 : 0);
});

// The advice depends on the address. For an application it is to check the installation, and for a
// phone number to call from another device, so the number has to be in the text.
test.each([
  [{ type: EXTERNAL_APP, target: 'whatsapp://send' }, /^Não foi possível abrir o aplicativo\. Confira se ele está instalado/],
  [{ type: BROWSER, target: 'tel:0800 404 0001' }, /^Este aparelho não faz ligações\. Ligue de outro para 0800 404 0001/],
])("if the phone can't open %j, that isn't a success, and the customer reads what to do", async (record, advice) => {
  render(<BundleStage />);
  // The address is allowed, but the phone finds nothing to open it with. Just this one call fails.
  linked.mockRejectedValueOnce(new Error('No Activity found'));
  expect(await opening(record)).toBe(false);
  expect(told).toEqual([expect.stringMatching(advice)]);
});

test('a web page gets its own screen, and a journey is recognised in any part of the record', async () => {
  render(<BundleStage />);
  // The page comes from `target`. A `uri` among the parameters must not replace it, whereas the
  // title is taken over.
  await opening({ type: WEBVIEW, target: 'https://example.com/a', params: { title: 'Ajuda', uri: 'https://other.com' } });
  expect(await parametersOf('WebViewScreen')).toMatchObject({ uri: 'https://example.com/a', title: 'Ajuda' });

  const drawn: object[] = [];
  // `push` returns the new length, which is at least 1, so the journey counts as opened.
  registerJourneyOpener((journey) => drawn.push(journey) > 0);
  const journey = { partnerName: 'p', serviceName: 's', entryPoint: 'menu', requestParams: { id: 1 } };
  // The journey may be in `params`, in `screenParams` or in the record itself, and the opener gets
  // the same four fields from each.
  for (const shape of [{ params: journey }, { screenParams: journey }, journey]) await opening({ type: OSTREL, ...shape });
  expect(drawn).toEqual([journey, journey, journey]);

  registerJourneyOpener(() => {
    throw new Error('sem rede');
  });
  // The third argument makes the message out of the error, instead of the general text that
  // customers read otherwise.
  expect(await open({ type: OSTREL, ...journey }, undefined, ({ message }) => `A jornada não abriu: ${message}`)).toBe(false);
  expect(told).toEqual(['A jornada não abriu: sem rede']);
});

test('login, pilot and device are checked in this order before anything opens', async () => {
  render(<BundleStage />);
  // This record would fail at each of the three checks. Removing one obstacle after the other
  // shows which check comes next.
  const record = {
    type: SCREEN,
    targetBundle: 'pix',
    target: 'Value',
    loginRequired: true,
    pilot: 'NEWS',
    checkAuthorization: true,
  };
  const before = runningBundles().length;

  // Not awaited yet, because the answer comes only when the login screen is closed further below.
  const waiting = open(record);
  const { onDismiss, accountTypesToShow } = await waitFor(() => {
    const [, login] = KovNavigation.navigation?.getState().routes ?? [];
    // If another screen is there, the failure shows what the customer was told instead.
    expect(login?.name, told.join()).toBe('NewAccount');
    return login.params;
  });
  expect(accountTypesToShow).toEqual(['pf', 'pj', 'nc', 'aai']);
  // Closing the login is the customer's own decision, so the record isn't opened, but there is no
  // message either.
  await act(async () => onDismiss());
  expect([await waiting, told]).toEqual([false, []]);

  await logIn('marina');
  expect(await opening(record)).toBe(false);
  await waitFor(() => expect(told).toEqual(['Estamos ajustando essa funcionalidade. Em breve, teremos uma nova experiência!']));

  KovUser.statusAuthorizationFinancialTransactions = 'NAO_AUTORIZADO';
  // Without the pilot, the missing authorization is next. The customer gets the screen for
  // granting it, and the number of running bundles stays the same.
  expect(await opening({ ...record, pilot: '' })).toBe(false);
  expect(rendered).toHaveBeenCalledWith('tela/AutorizacaoParaTransacoesFinanceiras/entrada', undefined);
  expect(runningBundles().length).toBe(before);

  KovUser.statusAuthorizationFinancialTransactions = 'AUTORIZADO';
  expect(await opening({ ...record, pilot: '' })).toBe(true);
  expect(runningBundles().at(-1)?.name).toBe('pix');
});

test.each(['aurora', 'rafael', 'helena'] as const)('without a restriction it also opens for %s', async (name) => {
  render(<BundleStage />);
  await logIn(name);
  const record = { type: SCREEN, target: 'List', loginRequired: true };
  // The audience `pf` excludes all three customers, so the success below is due to the missing
  // restriction and not to their accounts.
  expect(await opening({ ...record, audiences: ['pf'] })).toBe(false);
  expect(await opening(record)).toBe(true);
});

// `true` means that the screen opens, and a pattern is the advice expected instead. `open`,
// `missingNeed` and direct navigation have to agree on each screen.
test.each([
  ['marina', { Company: /chave da sua empresa/, Reais: true, Credit: true, Abroad: /Câmbio e exterior/ }],
  ['aurora', { Company: true, Reais: true, Credit: /saia da conta da empresa/ }],
  ['lia', { Reais: true, Credit: /responsável por sua conta/ }],
  ['rafael', { Reais: /Abra sua conta/, Credit: true }],
  ['helena', { Reais: /Minha conta no exterior/, Credit: /Minha conta no exterior/, Abroad: true }],
] as const)('%s only gets screens that are for her or him, and is told what to do instead', async (name, screens) => {
  render(<BundleStage />);
  await logIn(name);
  // Without a screen, a bundle opens on its first one.
  expect(await opening({ type: SCREEN, targetBundle: 'areas' })).toBe(name === 'aurora');
  await waitFor(() => expect(told).toHaveLength(name === 'aurora' ? 0 : 1));
  for (const [target, outcome] of Object.entries(screens)) {
    const opens = outcome === true;
    // Emptied for each screen, so that the count below belongs to this one alone.
    told.length = 0;
    expect([target, await opening({ type: SCREEN, target }), missingNeed({ target }) === undefined]).toEqual([
      target,
      opens,
      opens,
    ]);
    // A screen that opens the other one directly doesn't get around the rule.
    if (!opens) await act(async () => unchecked(KovNavigation.navigation as Navigation).navigate(target));
    // A refused screen is reported twice, once by `open` and once by the direct navigation.
    await waitFor(() => expect(told).toEqual(opens ? [] : [expect.stringMatching(outcome), expect.stringMatching(outcome)]));
  }
});

test("a screen inside another bundle's module isn't offered to those who may not use it, nor opened for them", async () => {
  render(<BundleStage />);
  // The need is declared on a scene within the module `coupons`, so it has to be looked up there
  // and not just among the scenes of the bundle.
  const coupon = { type: SCREEN, target: 'Coupon', targetBundle: 'areas' };
  await logIn('rafael');
  expect([missingNeed(coupon), await opening(coupon)]).toEqual(['account in reais', false]);
  await logIn('marina');
  expect([missingNeed(coupon), await opening(coupon)]).toEqual([undefined, true]);
});

test('customers who only have savings are told that a screen needs a current account', async () => {
  render(<BundleStage />);
  await logIn('marina');
  expect(missingNeed({ target: 'Current' })).toBeUndefined();
  // Changes the account that is logged in. Savings are an account in reais too, so Reais remains
  // open, and just Current asks for more.
  Object.assign(KovUser.account as object, { accountType: KovAccountType.POUPANCA });
  expect([missingNeed({ target: 'Reais' }), missingNeed({ target: 'Current' })]).toEqual([undefined, 'more than savings']);
  expect(await opening({ type: SCREEN, target: 'Current' })).toBe(false);
  await waitFor(() => expect(told).toEqual([expect.stringMatching(/“Abra sua conta”/)]));
});

// The needs decide which accounts the login offers. An account in reais can be `pf` or `pj`, one
// abroad is `aai`, an adult person in Brazil has `pf` or `nc`, and for any customer all four are
// offered.
test.each([
  ['Reais', ['pf', 'pj']],
  ['Abroad', ['aai']],
  ['Credit', ['pf', 'nc']],
  ['Anyone', ['pf', 'pj', 'nc', 'aai']],
])('the screen %s asks a visitor to log in, with an account of the right kind', async (target, kinds) => {
  render(<BundleStage />);
  const waiting = open({ type: SCREEN, target });
  const { onDismiss, showAccountType } = await waitFor(() => {
    const [, login] = KovNavigation.navigation?.getState().routes ?? [];
    expect(login?.name).toBe('LoginModal');
    return login.params;
  });
  expect(showAccountType).toEqual(kinds);
  // Closing the login lets `waiting` settle. Without it the next line would wait until the test
  // times out.
  await act(async () => onDismiss());
  expect(await waiting).toBe(false);
});

test('what is for visitors too opens without a login', async () => {
  render(<BundleStage />);
  // Shop also asks for an adult, which nobody can know of a visitor. `visitors too` lets it open
  // all the same.
  expect(await opening({ type: SCREEN, target: 'Shop' })).toBe(true);
});

test("before the login, nothing is offered that none of the phone's accounts can use", async () => {
  const missing = () => ['Reais', 'Credit', 'Anyone'].map((target) => missingNeed({ target }));
  // Without stored accounts nothing is known about the customer, so nothing may be held back.
  await AccountManagerPersistenceAS._clear();
  expect(missing()).toEqual([undefined, undefined, undefined]);
  await logIn('lia');
  // Logs out again, but the account stays on the phone. It belongs to a minor, so Credit is out of
  // reach while the other two remain.
  KovUser.clear();
  expect(missing()).toEqual([undefined, 'adult', undefined]);
});

test('with a screen reader the accessible alternative opens, after the same checks', async () => {
  render(<BundleStage />);
  vi.spyOn(AccessibilityUtil, 'isScreenReaderEnabled').mockReturnValue(true);
  await logIn('marina');
  // The alternative doesn't ask for the authorization itself. The check of the surrounding record
  // still applies, so the first attempt fails.
  const accessibility = { type: RENDER, target: 'tela/SimularInvestimento/entrada', checkAuthorization: false };
  const record = { type: SCREEN, targetBundle: 'pix', checkAuthorization: true, accessibility };
  KovUser.statusAuthorizationFinancialTransactions = 'NAO_AUTORIZADO';
  expect(await opening(record)).toBe(false);
  KovUser.statusAuthorizationFinancialTransactions = 'AUTORIZADO';
  expect(await opening(record)).toBe(true);
  expect(rendered).toHaveBeenLastCalledWith('tela/SimularInvestimento/entrada', undefined);
});

test('errors are shown and never thrown', async () => {
  render(<BundleStage />);
  // The opener fails with a rejected promise instead of throwing at once, and that has to end in a
  // message too.
  registerJourneyOpener(() => Promise.reject(new Error('broken')));
  expect(await opening({ type: OSTREL })).toBe(false);
  expect(told).toEqual(['Aconteceu um problema técnico.']);
});

/**
 * Needs a customer who is logged in. Without one, the rule would go to an empty object that nobody
 * reads.
 */
const putInPilot = (screen: string, rule: string) =>
  Object.assign(KovUser.account ?? {}, { pilotList: [{ textoUrlPadrao: screen, textoUrlDesvio: rule }] });

test('an operation opens in the bundle that has its screen, and analytics learn of it', async () => {
  render(<BundleStage />);
  // The record names the base bundle, but Value is in pix. As `opr` makes it an operation, it
  // opens there, and the change of bundle is reported.
  expect(await opening({ type: SCREEN, opr: 'PIX', targetBundle: BUNDLES.LOGIN, target: 'Value' })).toBe(true);
  const redirection = `ROUTE_REDIRECTED ${BUNDLES.LOGIN} > pix`;
  expect(phone.reported).toContainEqual(expect.arrayContaining([redirection, { category: 'ROTAS_DINAMICAS', name: 'Value' }]));
});

test('an operation counts as not opened if its bundle refuses the screen', async () => {
  render(<BundleStage />);
  await logIn('marina');
  putInPilot('Value', 'restricaobloqueio');
  // Finding the right bundle isn't enough. The refusal comes from the rule for its screen and has
  // to reach the answer.
  expect(await opening({ type: SCREEN, opr: 'PIX', targetBundle: BUNDLES.LOGIN, target: 'Value' })).toBe(false);
  await waitFor(() => expect(told).toEqual([expect.stringContaining('Gerente de Relacionamento')]));
});

test("if a bundle is opened at a module's screen, a journey replaces it", async () => {
  render(<BundleStage />);
  await Promise.all([logIn('marina'), loadAppVersion()]);
  // This applies to any version above 0, but the version must be known, which is why it is loaded
  // before.
  putInPilot('Key', 'versao:>0');
  await opening({ type: SCREEN, targetBundle: 'pix', target: 'Key', params: { id: 1 } });
  expect(await parametersOf('OstrelRedirect')).toMatchObject({ id: 1, redirectedScreen: 'Key' });
});
