/*
 * Opens operations by their code in a sandbox and records what the customer would see. Messages,
 * stack screens, bundles and renderer actions all go into one list, so a test can check both what
 * was opened and that nothing else was. The operation list comes from a mock that counts its
 * requests, which shows when the list is reused or loaded again. Each test starts logged out and
 * without remembered answers.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { BUNDLES, BundleManager, DynamicRoutes } from '@/core/bundles';
import { type Navigation, NavigationTypes } from '@/core/navigation';
import { OperationOpener } from '@/core/open';
import { registerKit } from '@/core/ports';
import { forgetAnswers } from '@/core/query/testing';
import { KovUser } from '@/core/user';
import { answerAnyone, startSandbox } from '@/sandbox';
import { OperationRecord } from '.';
import { listOperations, type OperationRow } from './listOperations';

const { LOGIN, PIX } = BUNDLES;
const NOT_HERE = 'Funcionalidade disponível somente na versão mais atual do app';

/** What was shown or opened, in order. */
let seen: unknown[];
/** What the native renderer got last. */
let rendered: unknown;
/**
 * A screen of this stack is recorded as an array of name and parameters, which sets it apart from
 * the plain strings of the other ways to open something.
 */
const navigation = { navigate: (...screen: unknown[]) => seen.push(screen) } as unknown as Navigation;
const see = (text: unknown) => void seen.push(text);

beforeEach(() => {
  seen = [];
  KovUser.clear();
  // Otherwise a list remembered from an earlier test would be used, and the counts of requests
  // would be wrong.
  forgetAnswers();
  // Before each test, because the base bundle registers its own kit as soon as its screens are needed.
  registerKit({
    KovAlert: { alert: see, question: see, description: see, error: see },
    KovLoaderIndicator: { show() {}, showLoaderOverlay() {}, showLoaderFetchingData() {}, hide() {} },
    KovTheme: () => null,
    OverlayHost: () => null,
    ScreenFailure: () => null,
  });
  // push returns the new length, which is above 0, so the mock answers true as if the bundle had
  // opened.
  vi.spyOn(BundleManager, 'openBundle').mockImplementation(
    async (bundle, _params, screen) => seen.push(`${bundle} ${screen}`) > 0,
  );
});

/**
 * The change is spread last, so a test names only what differs from an ordinary screen of the
 * login bundle.
 */
const row = (change: Partial<OperationRow>): OperationRow => ({
  opr: 'limites',
  rn: true,
  targetBundle: LOGIN,
  target: 'Limits',
  loginRequired: true,
  ...change,
});

/**
 * Each request takes the next list, and the last one is repeated for all further requests. The
 * returned mock tells how many there were.
 */
async function start(name: 'marina' | 'otavio', ...lists: OperationRow[][]) {
  const asked = vi.fn();
  const list = () => {
    asked();
    return { operacoes: (lists.length > 1 ? lists.shift() : lists[0]) ?? [] };
  };
  const { phone, logIn } = startSandbox({ answers: [answerAnyone(listOperations, list)] });
  // Replaced before the login, so that actions are recorded instead of reaching a native renderer.
  phone.KovRNRenderer.execute = (action, params) => {
    see(action);
    rendered = params;
  };
  await logIn(name);
  return asked;
}
const open = (target: string | undefined, more = {}) =>
  OperationOpener.navigate({ type: NavigationTypes.OPERATION, target, ...more }, navigation);

// 'LIMITES' isn't in the first list, so a second request is made and finds it regardless of case.
// The next call uses the list already loaded: two screens opened, two requests.
it('finds an operation by its code, and reloads the list if necessary', async () => {
  const asked = await start('marina', [row({ opr: 'outra' })], [row({})]);
  expect(await open('LIMITES')).toBe(true);
  expect(await open('limites')).toBe(true);
  expect([seen.length, asked.mock.calls.length]).toEqual([2, 2]);
});

// The row without a code makes sure that a missing code isn't matched with a missing opr.
it.each(['nova', undefined])("doesn't find an operation with the code %s", async (code) => {
  const asked = await start('marina', [row({}), { opr: undefined } as unknown as OperationRow]);
  expect(await open(code)).toBe(false);
  // Two requests, because the list is loaded once more before the customer is told.
  expect([seen, asked.mock.calls.length]).toEqual([[NOT_HERE], 2]);
});

it("reports if the list can't be loaded, and loads it the next time", async () => {
  const { bank, logIn } = startSandbox({ answers: [answerAnyone(listOperations, () => ({ operacoes: [row({})] }))] });
  await logIn('marina');
  // The server's answer is unusable until recover is called. The failed attempt must not be
  // remembered, or the last call would fail too.
  const recover = bank.misbehave(listOperations, 'nonsense');
  expect(await open('limites')).toBe(false);
  expect(seen).toEqual([NOT_HERE]);
  recover();
  expect(await open('limites')).toBe(true);
});

// The last row shows that the code 'PG' leads to the checkout, whatever target the server sends.
it.each<[string, Partial<OperationRow>, unknown]>([
  ['a screen of this stack', {}, ['Limits', expect.anything()]],
  ['a screen of another bundle', { targetBundle: PIX, target: 'PixInitial' }, `${PIX} PixInitial`],
  ['an action of the renderer', { rn: false, target: 'tela/Pendencias/entrada' }, 'tela/Pendencias/entrada'],
  ['the checkout', { opr: 'PG', target: 'OldCheckout' }, ['PayOrReceiveCheckout', expect.anything()]],
])('opens %s', async (_what, operation, end) => {
  await start('marina', [row(operation)]);
  expect(await open(operation.opr ?? 'limites')).toBe(true);
  expect(seen).toEqual([end]);
});

it("a request can add parameters but can't change the target, the customer or the checks", async () => {
  await start('marina', [row({ params: '{"limite":1}' })]);
  // The screen and the customer given here must not get through: the expected parameters hold the
  // real customer and no screen.
  const params = { valor: 10, screen: 'PixPaymentValue', currentClient: '{"mci":1}' };
  await open('limites', { params, targetBundle: PIX, checkAuthorization: false, loginRequired: false });
  // The round trip through JSON drops functions, so that only plain data is compared.
  expect(JSON.parse(JSON.stringify(seen))).toEqual([
    ['Limits', { valor: 10, currentClient: JSON.stringify(KovUser.currentClient) }],
  ]);
});

it('tells a native screen who the customer is, and leaves out what it could not receive', async () => {
  const target = 'tela/Pendencias/entrada';
  await start('marina', [row({ rn: false, target })]);
  // A function can't be handed to a native screen, so onPaymentError is missing from what the
  // renderer gets.
  await open('limites', { params: { valor: 10, currentClient: '{"mci":1}', onPaymentError() {} } });
  const currentClient = JSON.stringify(KovUser.currentClient);
  expect(rendered).toEqual({ valor: 10, screen: target, currentClient });
});

// The same target opens directly once its row says false, and TrackingCards opens without any
// setting. So neither the bundle alone nor a missing setting decides.
it.each([
  ['PixInitial', undefined, 'tela/AutorizacaoParaTransacoesFinanceiras/entrada'],
  ['PixInitial', false, `${PIX} PixInitial`],
  ['TrackingCards', undefined, `${PIX} TrackingCards`],
])('opening %s of a business bundle with checkAuthorization %s leads an unreleased phone to %s', async (target, checks, end) => {
  Object.assign(DynamicRoutes, { routes: { [target]: { [PIX]: PIX } }, businessBundles: [PIX] });
  await start('otavio', [row({ target, checkAuthorization: checks })]);
  // The request's own true has no effect: the second row still skips the check, because the
  // operation says false.
  await open('limites', { checkAuthorization: true });
  expect(seen).toEqual([end]);
});

it('reads the parameters of an operation', () => {
  const paramsOf = (text?: string) => OperationRecord.create(true, 'a', LOGIN, 'A', false, undefined, text).params;
  // 'null' and '0' are valid JSON but not objects, and '{' can't be parsed. They all end as an
  // empty list, like a missing text.
  expect([paramsOf('{"a":1}'), paramsOf('null'), paramsOf('0'), paramsOf('{'), paramsOf()]).toEqual([{ a: 1 }, [], [], [], []]);
});
