/*
 * Follows operations from their code to the screen that opens, both directly through
 * ReactNavigationController and from the shell through executePendingOperation. `start` sets up a
 * sandbox with four operations and logs a customer in. The tests then hand over an operation and
 * look at what the mocked `navigate` received or what the customer was told. User, mock and
 * `customer.saw` are shared, so they are emptied before each test.
 */
import { renderHook } from '@testing-library/react';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { takesPress } from '@/base/login/screen/takesPress';
import { BASE_BUNDLE } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import type { Navigation } from '@/core/navigation';
import { listOperations } from '@/core/operations/listOperations';
import { enterSafeMode, KovUser, leaveSafeMode } from '@/core/user';
import { pretendKit } from '@/journeys/testing';
import { answerAnyone, startSandbox } from '@/sandbox';
import { executePendingOperation } from './pending';
import { ReactNavigationController } from './ReactNavigationController';
import { usePendingOperation } from './usePendingOperation';

defineBundle({ name: BASE_BUNDLE, scenes: { Target: { screen: () => null } } });

/**
 * `more` is spread last and so overrides the defaults: 'ajuda' needs no login, and 'boleto' has
 * its authorisation checked.
 */
const operation = (opr: string, more = {}) => ({
  ...{ opr, rn: true, targetBundle: BASE_BUNDLE, target: 'Target', loginRequired: true, checkAuthorization: false },
  ...more,
});
const customer = pretendKit();
const navigation = { navigate: vi.fn(), addListener: () => () => {} } as unknown as Navigation;
/**
 * The params of the latest navigation, or undefined if there was none.
 */
const opened = () => vi.mocked(navigation.navigate).mock.lastCall?.[1];

async function start(name: 'marina' | 'aurora' | 'rafael' | 'helena') {
  const sandbox = startSandbox({
    answers: [
      answerAnyone(listOperations, () => ({
        operacoes: [
          operation('ajuda', { loginRequired: false }),
          operation('limite'),
          operation('boleto', { checkAuthorization: true }),
          operation('acesso', { target: 'ReversePushQuestion' }),
        ],
      })),
    ],
  });
  await sandbox.logIn(name);
  return sandbox.phone;
}

beforeEach(() => {
  KovUser.clear();
  customer.saw.length = 0;
  vi.mocked(navigation.navigate).mockClear();
});

test('an operation opens its screen and passes on the kind of message that opened it', async () => {
  await start('marina');
  // navigateCheckingAuthorization takes `message` out and passes on its kind as text, so 4 becomes
  // '4', while `value` goes through unchanged.
  const params = { message: { codigoTipoNotificacao: 4 }, value: '10' };
  expect(await ReactNavigationController.resolveNavigation('limite', navigation, params)).toBe(true);
  expect(opened()).toMatchObject({ codigoTipoNotificacao: '4', value: '10' });
  expect(await ReactNavigationController.resolveNavigation('desconhecida', navigation)).toBe(false);
});

test("if a payment is opened on a phone that isn't released, the customer is told so", async () => {
  await start('marina');
  KovUser.statusAuthorizationFinancialTransactions = 'NAO_AUTORIZADO' as never;
  const onPaymentError = vi.fn();
  // Not awaited, because only the callback matters here and it comes before the navigation
  // settles.
  void ReactNavigationController.resolveNavigation('boleto', navigation, { onPaymentError });
  await vi.waitFor(() => expect(onPaymentError).toHaveBeenCalledWith('Dispositivo não autorizado'));
});

// The rows of aurora take the path for companies: 'limite' falls through to resolveNavigation,
// 'PG' is refused because its code is compared in lower case, and 'payment' goes to the renderer.
test.each([
  ['marina', 'ADDRESSED_TO_REACT_PENDING_OPERATION', { opr: 'limite', params: '{"token":"t1"}' }, 'opens'],
  ['marina', 'SOMETHING_OF_THE_PHONE', { opr: 'limite' }, 'is left to the phone'],
  ['aurora', 'ADDRESSED_TO_REACT_PENDING_OPERATION', { opr: 'limite' }, 'opens'],
  ['rafael', 'ADDRESSED_TO_REACT_PENDING_OPERATION', { opr: 'limite' }, 'opens'],
  ['helena', 'ADDRESSED_TO_REACT_PENDING_OPERATION', { opr: 'limite' }, 'opens'],
  ['aurora', 'ADDRESSED_TO_REACT_PENDING_OPERATION', { opr: 'PG' }, 'is refused'],
  ['aurora', 'ADDRESSED_TO_REACT_PENDING_OPERATION', { opr: 'payment', codigoBarraCapturado: '1' }, 'is for the renderer'],
] as const)('after the login of %s, %s with %o %s', async (name, kind, params, outcome) => {
  const phone = await start(name);
  const [clean, execute] = [vi.fn(), vi.fn()];
  Object.assign(phone.KovRNRenderer, { execute });
  Object.assign(phone.KovRNLoginManager, {
    cleanPendingOperation: clean,
    // Stands in for the shell's check and calls back at once with the kind and params of the row,
    // whatever the account.
    checkAndExecutePendingOperationForAccount: (_: object, goOn: (kind: string, params: object) => void) =>
      goOn(kind, { ...params, smartLink: 'false' }),
  });
  executePendingOperation(navigation);
  // executePendingOperation returns nothing to await, so the expectations are repeated until they
  // all hold.
  await vi.waitFor(() => {
    // Another kind returns before the cleaning, so the operation stays with the shell. A refused
    // one has been cleaned all the same.
    expect(clean).toHaveBeenCalledTimes(outcome === 'is left to the phone' ? 0 : 1);
    expect(navigation.navigate).toHaveBeenCalledTimes(outcome === 'opens' ? 1 : 0);
    expect(execute).toHaveBeenCalledTimes(outcome === 'is for the renderer' ? 1 : 0);
    expect(customer.saw.join()).toMatch(outcome === 'is refused' ? /somente em conta PF/ : /^$/);
  });
  // The text 'false' added above has become a boolean on the way.
  if (outcome === 'opens') expect(opened()).toMatchObject({ ...params, smartLink: false });
});

test('an operation from a link opened before the login starts when the app returns to the foreground', async () => {
  const phone = await start('marina');
  KovUser.clear();
  // Mounted before anything is waiting, so the start at mount finds nothing and only the return to
  // the foreground can open the operation.
  const { unmount } = renderHook(() => usePendingOperation(navigation));
  phone.KovRNLoginManager.setPendingOperation(
    'ajuda',
    { opr: 'ajuda', codigoConvite: 'pix' },
    'ADDRESSED_TO_REACT_PENDING_OPERATION',
    true,
  );
  // Makes AppState report 'active', which runs executePendingOperation again.
  document.dispatchEvent(new Event('visibilitychange'));
  await vi.waitFor(() => expect(opened()).toMatchObject({ codigoConvite: 'pix' }));
  // Removes the listener, which could otherwise start operations during later tests.
  unmount();
});

/** Follows a link while the customer uses the app. */
function follow(phone: Awaited<ReturnType<typeof start>>, link: { opr: string; [parameter: string]: unknown }) {
  phone.KovRNLoginManager.setPendingOperation(link.opr, link, 'ADDRESSED_TO_REACT_PENDING_OPERATION', true);
  executePendingOperation(navigation);
}

test("a link only names what a screen is about, and leads to the messages if that isn't enough", async () => {
  const phone = await start('marina');
  // onlyNames drops all of these: `value`, `message` and `safeMode` aren't in NAMES, while
  // `paymentID` and `qrcode` are, but hold an object and an array.
  const forged = { value: '1', message: { codigoTipoNotificacao: 4 }, safeMode: 'true', paymentID: { id: 7 }, qrcode: ['1'] };
  follow(phone, { opr: 'limite', solicitationNumber: 7, ...forged });
  // Compares the exact keys, so one param too many fails the test. `currentClient` doesn't come
  // from the link but is added on the way.
  await vi.waitFor(() => expect(Object.keys(opened() ?? {})).toEqual(['opr', 'solicitationNumber', 'currentClient']));
  follow(phone, { opr: 'acesso', apelidoDispositivo: 'Este celular', ...forged });
  // 'acesso' targets a screen in TOLD_BY_MESSAGES, and without the dropped `message` it leads to
  // MessageCenter.
  await vi.waitFor(() => expect(navigation.navigate).toHaveBeenLastCalledWith('MessageCenter', expect.anything()));
});

test('in safe mode, customers read that links have to wait', async () => {
  const phone = await start('marina');
  KovUser.clear();
  enterSafeMode('1234');
  // Also runs if an expectation fails, so that safe mode doesn't last into the next test.
  onTestFinished(leaveSafeMode);
  follow(phone, { opr: 'ajuda' });
  // Needs no waiting, as the alert comes before the first await in the callback.
  expect(customer.saw).toEqual(['Por enquanto não é possível abrir links. Tente de novo em instantes.']);
});

test('if a link opens the login, its button works', async () => {
  const phone = await start('marina');
  KovUser.clear();
  const push = vi.fn();
  const kind = 'ADDRESSED_TO_REACT_PENDING_OPERATION';
  phone.KovRNLoginManager.setPendingOperation('limite', { opr: 'limite' }, kind, true);
  executePendingOperation({ ...navigation, push });
  await vi.waitFor(() => expect(push).toHaveBeenCalledWith('LoginModal', expect.anything()));
  // isCheckingOperation is false while nobody is logged in, so an operation that has opened the
  // login doesn't block its button.
  expect(takesPress()).toBe(true);
});
