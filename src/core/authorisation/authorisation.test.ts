/*
 * Checks when a screen that moves money may open, and where the customer is sent otherwise. Each
 * test logs a sample customer in to a sandbox bank, sets the stored device status and calls the
 * gate. Navigation, alerts, questions and native actions all add to `seen`, so one list shows what
 * the customer met and in which order. Several results arrive after the call has returned, which
 * is why many expectations wait.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { registerKit } from '@/core/ports';
import { QelParametersPersistenceAS } from '@/core/storage';
import { type DeviceStatus, KovUser } from '@/core/user';
import { answer, startSandbox } from '@/sandbox';
import { AuthorizedBundleNavigation as gate } from '.';
import { readDeviceStatus, readReleaseChannels } from './status';

const RELEASE = 'tela/AutorizacaoParaTransacoesFinanceiras/entrada';
const NOT_TOLD = gate.MSG_ERROR_QUERY_FINANCIAL_TRANSACTION_STATUS;

const navigate = vi.fn();
const KovAlert = { alert: vi.fn(), question: vi.fn(), description: vi.fn(), error: vi.fn() };
const KovLoaderIndicator = { show: vi.fn(), showLoaderOverlay: vi.fn(), showLoaderFetchingData: vi.fn(), hide: vi.fn() };
registerKit({ KovAlert, KovLoaderIndicator, KovTheme: () => null, OverlayHost: () => null, ScreenFailure: () => null });

async function start(status: DeviceStatus, options?: Parameters<typeof startSandbox>[0]) {
  const sandbox = startSandbox(options);
  // Native screens are recorded by their action text, which is how `RELEASE` gets into `seen`.
  sandbox.phone.KovRNRenderer.execute = (action) => seen.push(action);
  await sandbox.logIn('marina');
  // Set after the login, so that the test's status is the one in force whatever the login stored.
  KovUser.statusAuthorizationFinancialTransactions = status;
  return sandbox;
}

/** What was opened or shown to the customer, in order. */
let seen: unknown[];
beforeEach(() => {
  seen = [];
  // Resetting also removes the mocks' implementations, so they have to be set again below.
  vi.resetAllMocks();
  navigate.mockImplementation((...screen) => seen.push(screen));
  // An alert can be given as plain text or as an object with a `message`.
  KovAlert.alert.mockImplementation((text) => seen.push(text.message ?? text));
  KovAlert.question.mockImplementation((_text, title) => seen.push(title));
  // These ids live in `deviceStatus`, which the tests share. Left in place, they would make the
  // device known in a later test.
  Object.assign(gate, { deviceId: undefined, vskSessionId: undefined });
});

const opened = ['PixPaymentValue', { key: '1' }];

// AUTORIZADO and QUARENTENA open at once, even where the bank would now refuse. SEM_CONSULTA and
// INICIALIZADO ask the bank first. NAO_AUTORIZADO and an unknown status lead to the release
// without asking, so the bank's AUTORIZADO changes nothing there.
it.each<[DeviceStatus, DeviceStatus, boolean, unknown]>([
  // stored status, the bank's answer, whether the screen opens at once, what the customer sees in the end
  ['AUTORIZADO', 'NAO_AUTORIZADO', true, opened],
  ['QUARENTENA', 'NAO_AUTORIZADO', true, opened],
  ['SEM_CONSULTA', 'QUARENTENA', false, opened],
  ['INICIALIZADO', 'AUTORIZADO', false, opened],
  ['INICIALIZADO', 'INICIALIZADO', false, RELEASE],
  ['SEM_CONSULTA', 'NAO_AUTORIZADO', false, RELEASE],
  ['SEM_CONSULTA', '' as DeviceStatus, false, NOT_TOLD],
  ['NAO_AUTORIZADO', 'AUTORIZADO', false, RELEASE],
  ['?' as DeviceStatus, 'AUTORIZADO', false, RELEASE],
])('with %s, and %s from the bank, a screen opens immediately: %s', async (status, bankSays, atOnce, end) => {
  const { bank } = await start(status);
  bank.customers.marina.device = bankSays;
  expect(await gate.navigate('PixPaymentValue', navigate, { key: '1' })).toBe(atOnce);
  // When the bank is asked, `navigate` has already returned false and the outcome follows later.
  await vi.waitFor(() => expect(seen).toEqual([end]));
});

it('opens what the customer wanted when they return from the native screens, but only if these have released the device', async () => {
  const { bank, phone } = await start('NAO_AUTORIZADO');
  const pay = () => gate.navigate('PixPaymentValue', navigate, { key: '1' });
  expect(await pay()).toBe(false);
  // The customer comes back without a release: the new status is stored, but the payment stays
  // closed.
  bank.customers.marina.device = 'INICIALIZADO';
  phone.emit('OnResume');
  await vi.waitFor(() => expect(KovUser.statusAuthorizationFinancialTransactions).toBe('INICIALIZADO'));
  expect(seen).toEqual([RELEASE]);

  // Puts the refusal back, so that the second attempt goes straight to the release again.
  KovUser.statusAuthorizationFinancialTransactions = 'NAO_AUTORIZADO';
  expect(await pay()).toBe(false);
  bank.customers.marina.device = 'AUTORIZADO';
  phone.emit('OnResume');
  // The screen opens once although it was requested twice, so the first, unsuccessful attempt
  // leaves nothing behind.
  await vi.waitFor(() => expect(seen).toEqual([RELEASE, RELEASE, opened]));
});

it("opens nothing if the bank doesn't answer, and asks again the next time", async () => {
  const { bank } = await start('SEM_CONSULTA');
  const recover = bank.misbehave(readDeviceStatus, 'fail');
  const action = vi.fn();
  expect(await gate.proceedIfAuthorized(action)).toBe(false);
  // The action never ran and the device doesn't count as authorized. The failure isn't kept as an
  // answer either, so the next call asks again and succeeds.
  expect([seen, action.mock.calls.length, gate.isNotAuthorized()]).toEqual([[NOT_TOLD], 0, true]);
  recover();
  expect(await gate.proceedIfAuthorized(action)).toBe(true);
  expect(action).toHaveBeenCalledOnce();
});

it('keeps an answer for the customer who requested it', async () => {
  await start('SEM_CONSULTA');
  const settled = vi.fn();
  // Returns before the bank has answered, so this request and the next are both still open when
  // the customer changes.
  await gate.checkAuthorization(settled);
  const opening = gate.proceedIfAuthorized(() => seen.push('opened'));
  KovUser.clear();
  KovUser.update({ ...KovUser.currentClient, idClient: 'other', mci: 1, accounts: [] });
  KovUser.statusAuthorizationFinancialTransactions = 'NAO_AUTORIZADO';
  // The late answer neither opens the screen nor overwrites the new customer's status. The
  // callback of `checkAuthorization` still runs, which is why it must read the status itself.
  expect([await opening, seen, KovUser.statusAuthorizationFinancialTransactions]).toEqual([false, [], 'NAO_AUTORIZADO']);
  await vi.waitFor(() => expect(settled).toHaveBeenCalledOnce());
});

// The customer and account are identical before and after, so comparing identities wouldn't be
// enough to discard the old answer. It has to belong to the same login.
it("doesn't affect the same customer's next login", async () => {
  await start('SEM_CONSULTA');
  const { currentClient, account } = KovUser;
  const opening = gate.proceedIfAuthorized(() => seen.push('opened'));
  KovUser.clear();
  KovUser.update(currentClient, account);
  KovUser.statusAuthorizationFinancialTransactions = 'AUTORIZADO';
  expect([await opening, seen, gate.isAuthorized()]).toEqual([false, [], true]);
});

const QUESTION = 'Dispositivo não liberado';

// A lower-case 's' counts as yes and a missing flag as no. With release by telephone available,
// mode 1 asks a question and mode 2 opens the choice screen; with neither way available, the
// customer gets the ATM instructions.
it.each([
  // the bank's flags for release by telephone and by computer, entry mode, what the customer sees
  ['s', 'N', 1, QUESTION],
  ['S', 'N', 2, ['EmergencyReleaseChoiceScreen', { telephoneAuthorized: true, computerAuthorized: false }]],
  ['N', undefined, 1, ['AtmOrientationsScreen', { telephoneAuthorized: false, computerAuthorized: false }]],
])('releases by phone %s or computer %s, in the mode %i', async (telephone, computer, mode, end) => {
  const indicators = { indicadorNumeroTelefoneLiberado: telephone, indicadorComputadorLiberado: computer };
  await start('NAO_AUTORIZADO', { answers: [answer(readReleaseChannels, () => indicators)] });
  await gate.actionNewEmergencialLogin(mode, navigate);
  expect(seen).toEqual([end]);
  expect(KovLoaderIndicator.hide).toHaveBeenCalledOnce();
});

it("explains why the release can't start", async () => {
  const { bank } = await start('NAO_AUTORIZADO');
  bank.misbehave(readReleaseChannels, 'fail');
  await gate.actionNewEmergencialLogin(1, navigate);
  expect(seen).toEqual([expect.stringContaining('Serviço indisponível')]);
  // The loader has to disappear after a failure too, or it would stay over the message.
  expect(KovLoaderIndicator.hide).toHaveBeenCalledOnce();
});

// The release begins inside the application only for a known device. A normal login also needs the
// pilot and no disabling switch. A light login ignores the pilot and depends on
// LOGIN_LIGHT_100_DIGITAL instead. In the other cases the native release opens.
it.each([
  // in the pilot, light login, the server's switches, device known to the risk service, where the release begins
  [true, false, {}, true, QUESTION],
  [true, false, {}, false, RELEASE],
  [true, false, { VSK_DISABLE_ANDROID: 'S' }, true, RELEASE],
  [false, false, {}, true, RELEASE],
  [true, true, {}, true, RELEASE],
  [false, true, { LOGIN_LIGHT_100_DIGITAL: 'S' }, true, QUESTION],
])('with pilot %s, light login %s, switches %j and known device %s', async (pilot, lightLogin, switches, known, end) => {
  await start('NAO_AUTORIZADO');
  QelParametersPersistenceAS.qelParameters = switches;
  Object.assign(KovUser, { lightLogin });
  Object.assign(KovUser.account ?? {}, { pilotList: pilot ? ['LIB_100_DIGITAL'] : [] });
  // The device counts as known here once both ids are present.
  if (known) Object.assign(gate, { deviceId: 'phone', vskSessionId: 'session' });
  gate.actionNotAuthorized(navigate);
  // `actionNotAuthorized` returns nothing to await, so the test polls until the release has begun.
  await vi.waitFor(() => expect(seen).toEqual([end]));
});
