/*
 * Checks what reaches the native analytics module when the application reports something. Each
 * test starts with a fake shell that appends every call to `sent`, so the expectations cover the
 * operation chosen, the cleaned values and the order. The level threshold lives in module state
 * and is fixed once it can be read, which makes the order of the tests matter: the one that loads
 * the accounts comes last.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { type AccountRecord, AccountManagerPersistenceAS as accounts, isAppPilot } from '@/core/accounts';
import { installShell } from '@/core/shell';
import { KovAsyncStorage, QelParametersPersistenceAS } from '@/core/storage';
import { AnalyticsCentral, track } from '.';
import { readThreshold } from './level';

// With `spy: true` the real functions keep running, but the last test can decide what `isAppPilot`
// returns.
vi.mock(import('@/core/accounts/pilots'), { spy: true });

const { ERROR, DEFAULT, DETAILS, VERY_VERBOSE } = AnalyticsCentral.EVENT_TYPES;
const analytics = AnalyticsCentral.getInstance();
let sent: unknown[][];

/** Installs a shell whose analytics module has only these operations, and records their calls. */
function shellWith(...operations: string[]) {
  // Makes a name and function pair for `Object.fromEntries`. The function stores its own name
  // ahead of the values it receives.
  const record = (name: string) => [name, (...values: unknown[]) => void sent.push([name, ...values])];
  installShell({ KovRNAnalyticsCentral: Object.fromEntries(operations.map(record)) });
}

beforeEach(() => {
  sent = [];
  shellWith(
    ...['sendPiwikEvent', 'sendEventWithPersonalizedVariables', 'sendEventWithPersonalizedVariablesOrdered', 'sendPiwikView'],
    ...['sendPiwikViewWithAgencyAccount', 'sendPiwikViewWithParameters', 'sendAdjustEvent', 'sendGoogleAnalyticsEvent'],
    ...['sendAdjustEventWithToken', 'leaveBreadCrumb'],
  );
});
afterEach(() => vi.restoreAllMocks());

// Fields named like secrets disappear, also inside nested objects and JSON text, while `valor`
// stays. URLs lose their query and fragment, and the 11-digit and 16-digit numbers become `***`.
it('never reports secrets, in any way', () => {
  analytics.sendViewEvent('Login', {
    senhaConta: '1',
    userPassword: '2',
    valor: '3',
    steps: [{ cardToken: '4', url: 'https://bank/pay?key=5' }],
    route: '{"currentClient":{"mci":6},"screen":"Home"}',
  });
  analytics.leaveBreadCrumb(
    'Falha de 12345678901 em /qor-pgr/api/v1/x?cpf=1',
    500,
    'https://bank/cards/4111111111111111?cvv=1#2',
  );
  track({ category: 'Pix', action: 'CLICK', name: '{"senha":"1","chave":"4111111111111111"}' });
  expect(sent).toEqual([
    ['sendPiwikViewWithParameters', 'Login', { valor: '3', steps: [{ url: 'https://bank/pay' }], route: '{"screen":"Home"}' }],
    ['sendAdjustEvent', 'Login'],
    ['sendGoogleAnalyticsEvent', 'Navigation', { screen: 'Login' }],
    ['leaveBreadCrumb', 'Falha de *** em /qor-pgr/api/v1/x', '500', 'https://bank/cards/***'],
    ['sendPiwikEvent', 'Pix', 'CLICK', '{"chave":"***"}', undefined],
  ]);
});

it('reports a view with its account', () => {
  const accountPF = { branch: 1234, branch_digit: 5, number: 99, number_digit: 'X' };
  analytics.sendPiwikViewEvent('Home', { accountPF } as AccountRecord);
  // An account without a branch falls back to the plain view.
  analytics.sendPiwikViewEvent('Home', { accountPF: {} } as AccountRecord);
  analytics.sendPiwikViewEvent('Investimentos', 'VIEW', 'Fundos');
  analytics.sendViewEvent('Home', {}, false);
  expect(sent).toEqual([
    ['sendPiwikViewWithAgencyAccount', 'Home', '1234-5', '99-X'],
    ['sendPiwikView', 'Home'],
    ['sendPiwikEvent', 'Investimentos', 'VIEW', 'Fundos', undefined],
    ['sendAdjustEvent', 'Home'],
    ['sendGoogleAnalyticsEvent', 'Navigation', { screen: 'Home' }],
  ]);
});

// The same events are sent to three shells, each with fewer operations than the one before. Nine
// calls give six reports, because the third call in `send` has an empty name and is dropped.
it('gives each native app only as much of an event as it can handle', () => {
  const params = { url: '/x', token: '1', origin: 'KovRequest' };
  const send = () => {
    analytics.sendPiwikEventWithParametersOrdered('a', 'b', 'c', params);
    analytics.sendPiwikEventWithParameters('a', 'b', 'c', params, DETAILS);
    analytics.sendPiwikEventWithParameters('a', 'b', '', params);
  };
  const cleaned = { url: '/x', origin: 'KovRequest' };
  send();
  shellWith('sendPiwikEvent', 'sendEventWithPersonalizedVariables');
  send();
  shellWith('sendPiwikEvent');
  send();
  // The order travels as a separate list of keys, taken after `token` was removed. The last shell
  // can't take parameters, so it gets the level in their place: DEFAULT where the caller gave
  // none.
  expect(sent).toEqual([
    ['sendEventWithPersonalizedVariablesOrdered', 'a', 'b', 'c', cleaned, ['url', 'origin']],
    ['sendEventWithPersonalizedVariables', 'a', 'b', 'c', cleaned],
    ['sendEventWithPersonalizedVariables', 'a', 'b', 'c', cleaned],
    ['sendEventWithPersonalizedVariables', 'a', 'b', 'c', cleaned],
    ['sendPiwikEvent', 'a', 'b', 'c', DEFAULT],
    ['sendPiwikEvent', 'a', 'b', 'c', DETAILS],
  ]);
});

it('accepts reports from the storage', async () => {
  new KovAsyncStorage().sendToAnalytics('WRITE_FAILED', 'full');
  // The report may arrive after `sendToAnalytics` has returned, so the test waits for it.
  await vi.waitFor(() => expect(sent).toEqual([['sendPiwikEvent', 'KovAsyncStorage', 'WRITE_FAILED', 'full', undefined]]));
});

it('never throws an error to the caller', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const endless: Record<string, unknown> = {};
  // An object that contains itself can't be reported as parameters. That failure and the throwing
  // shell below account for the two logged errors.
  endless.self = endless;
  analytics.sendViewEvent('Home', endless);
  installShell({
    KovRNAnalyticsCentral: {
      sendPiwikEvent() {
        throw new Error('not ready');
      },
    },
  });
  analytics.sendPiwikEvent('a', 'b', 'c');
  expect(error).toHaveBeenCalledTimes(2);
});

it('chooses the level after accounts and parameters have been loaded', async () => {
  const decide = (EVENT_LEVEL?: string, verbose = false) => {
    vi.mocked(isAppPilot).mockReturnValue(verbose);
    Object.assign(QelParametersPersistenceAS, { qelParameters: { EVENT_LEVEL }, lastPersisted: 'once' });
    return readThreshold();
  };
  // The parameters count as loaded here but the accounts don't, so there is no threshold yet and
  // even VERY_VERBOSE passes.
  expect(decide('0')).toBeUndefined();
  expect(AnalyticsCentral.isEventEnabled(VERY_VERBOSE)).toBe(true);

  await accounts.loadClients();
  // A missing or empty value gives DEFAULT, a word gives NaN, and being in the pilot outweighs the
  // server's '0'.
  expect([decide(), decide(''), decide('muito'), decide('3'), decide('0'), decide('0', true)]).toEqual([
    ...[DEFAULT.value, DEFAULT.value, Number.NaN, DETAILS.value, ERROR.value, VERY_VERBOSE.value],
  ]);
  // The last call above left the pilot switched on. This one turns it off before `isEventEnabled`
  // reads the threshold and keeps it at 0 for good.
  decide('0');
  expect([AnalyticsCentral.isEventEnabled(ERROR), AnalyticsCentral.isEventEnabled(DEFAULT)]).toEqual([true, false]);
  // Dropped, since parameters without a level mean DEFAULT, and 2 is above 0. The next event has
  // no parameters, so it goes out despite its higher level.
  analytics.sendPiwikEventWithParameters('a', 'b', 'c', {});
  analytics.sendPiwikEvent('a', 'b', 'c', VERY_VERBOSE);
  expect(sent).toEqual([['sendPiwikEvent', 'a', 'b', 'c', VERY_VERBOSE]]);
});
