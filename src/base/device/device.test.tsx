/*
 * Tests the device's authorisation and the removal of stored accounts against a sandbox bank. The
 * first part follows a phone through being blocked and released, by address, by SMS or at the
 * computer, and checks that other phones keep their status. The second part removes accounts while
 * the bank answers, fails or refuses, and looks at what is left in the account store. The sandbox
 * is started anew in the tests that need one, but the account store and KovUser are shared, so
 * they are emptied before each test.
 */
import { render } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { BiometryManager } from '@/base/login/biometry/BiometryManager';
import { endSession, loginPF } from '@/base/login/operations';
import { type AccountRecord, AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { readDeviceStatus } from '@/core/authorisation/status';
import { PhoneLocation } from '@/core/device';
import { customerNumber, KovUser } from '@/core/user';
import { OverlayHost } from '@/design-system/overlay';
import { press, pressLabel } from '@/journeys/flow/testing';
import { pretendKit } from '@/journeys/testing';
import { answerAnyone, refuse, startSandbox } from '@/sandbox';
import { DeviceLocationInfo, DeviceUtils, getDeviceStatusAlertBoxTemplate } from '.';
import { getAccountAccessibilityText } from './accounts/getAccountAccessibilityText';
import { removeAccount } from './accounts/removeAccount';
import {
  blockDevice,
  checkReleaseCode,
  releaseByAddress,
  requestSendSMS,
  startComputerRelease,
  unregisterFromPush,
} from './operations';

// An account left by an earlier test would spoil the checks that count the stored accounts or take
// the first one.
beforeEach(async () => {
  KovUser.clear();
  await accounts.loadClients();
  await accounts._clear();
});

test.each([
  ['AUTORIZADO', true],
  ['QUARENTENA', false],
  ['SEM_CONSULTA', false],
  ['INICIALIZADO', false],
  ['NAO_AUTORIZADO', false],
] as const)('a device with the status %s is fully authorised: %s', async (status, expected) => {
  await startSandbox().logIn('marina');
  KovUser.statusAuthorizationFinancialTransactions = status;
  expect(DeviceUtils.isAuthorizedDevice()).toBe(expected);
  // Quarantine is the one status here with an alert box; AUTORIZADO has none, and neither have the
  // three others that aren't authorised.
  expect(Boolean(getDeviceStatusAlertBoxTemplate({} as any))).toBe(status === 'QUARENTENA');
});

test.each([
  [0, '0'],
  [undefined, ''],
])('sends the longitude %s as "%s"', async (longitude, told) => {
  startSandbox();
  vi.spyOn(PhoneLocation, 'getLongitude').mockReturnValue(longitude);
  expect(await DeviceLocationInfo.getDeviceInfo()).toMatchObject({ apelido: 'Meu telefone', longitude: told });
});

test('customers release a phone with the address where they live', async () => {
  const bento = await startSandbox().logIn('bento');
  await blockDevice({ idDispositivo: '' });
  const brasilia = { siglaUf: 'DF', codigoMunicipio: 5_300_108 };
  // The state and city are right and only the neighbourhood is wrong, so this shows that the
  // neighbourhood is compared too.
  await expect(releaseByAddress({ ...brasilia, nomeBairro: 'Asa Sul' }, '11223344')).rejects.toThrow('não confere');
  await releaseByAddress({ ...brasilia, nomeBairro: 'Águas Claras' }, '11223344');
  // A release leads to quarantine, not straight to full authorisation.
  expect(bento.device).toBe('QUARENTENA');
});

test('each phone of a person is released and blocked by itself, and a new one has to be released once they have done that', async () => {
  startSandbox();
  // Ends the session first, so that the next login counts for the given phone. It also checks that
  // the status in the login's answer agrees with the one that is asked for separately.
  async function logInOn(deviceId: string) {
    await endSession();
    const account = { agencia: '1234-5', conta: '45678-9', titularidade: 1 };
    const { login } = await loginPF({ ...account, deviceId, senha: '11223344' });
    expect(await readDeviceStatus()).toBe(login.statusAutorizacaoTransacoesFinanceiras);
    return login.statusAutorizacaoTransacoesFinanceiras;
  }
  // The elements are awaited one after the other, so the login on "old" is over before the one on
  // "lost" begins. The order matters, since each login ends the session before it.
  expect([await logInOn('old'), await logInOn('lost')]).toEqual(['AUTORIZADO', 'AUTORIZADO']);
  await blockDevice({ idDispositivo: 'lost' });
  // "old" and "lost" were authorised when they were first seen, but "new" isn't, because a phone
  // has been blocked by then. Blocking "lost" leaves "old" as it was.
  expect([await logInOn('lost'), await logInOn('old'), await logInOn('new')]).toEqual([
    'NAO_AUTORIZADO',
    'AUTORIZADO',
    'NAO_AUTORIZADO',
  ]);
  // The latest login was on "new", so the release from here on is for that phone. A telephone
  // number that isn't registered for the customer is refused before a code can be used.
  await expect(requestSendSMS({ ddd: '11', telefone: '900001111' })).rejects.toThrow('não está no seu cadastro');
  await requestSendSMS({ ddd: '61', telefone: '991234567' });
  await checkReleaseCode({ codigoLiberacao: '112233' });
  // The code puts "new" into quarantine and doesn't touch "old".
  expect([await logInOn('new'), await logInOn('old')]).toEqual(['QUARENTENA', 'AUTORIZADO']);
});

test("a phone that doesn't say which one it is releases no other one", async () => {
  startSandbox();
  async function logInOn(deviceId?: string) {
    await endSession();
    await loginPF({ agencia: '3021-X', conta: '12009-X', titularidade: 1, deviceId, senha: '11223344' });
    return readDeviceStatus();
  }
  // The login without an id comes last, so the release below is made from the phone that doesn't
  // say which one it is.
  expect([await logInOn('own'), await logInOn()]).toEqual(['NAO_AUTORIZADO', 'NAO_AUTORIZADO']);
  await releaseByAddress({ siglaUf: 'DF', codigoMunicipio: 5_300_108, nomeBairro: 'Asa Sul' }, '11223344');
  // If the release were applied to every phone of the person, "own" would be in quarantine as
  // well.
  expect([await logInOn('own'), await logInOn()]).toEqual(['NAO_AUTORIZADO', 'QUARENTENA']);
});

test('a phone that is blocked while its release waits at the computer stays blocked', async () => {
  const { bank, logIn } = startSandbox();
  const otavio = await logIn('otavio');
  await startComputerRelease();
  await blockDevice({ idDispositivo: '1' });
  // Gives the waiting release its chance to take effect after the block, which it must not undo.
  bank.clock.advance(1);
  expect(otavio.device).toBe('NAO_AUTORIZADO');
});

test('removing an account from the phone first stops its messages', async () => {
  const stopped = vi.fn();
  // Records the accounts of the requests that the bank answers, so that the test can see which
  // account was sent and how often.
  const sandbox = startSandbox({ answers: [answerAnyone(unregisterFromPush, ({ body }) => stopped(body.contas))] });
  // Rafael logs in first, so Marina's account is the one in use and his has to survive her
  // removal.
  await sandbox.logIn('rafael');
  await sandbox.logIn('marina');
  const marina = KovUser.account as AccountRecord;

  // While the bank fails, removeAccount rejects before it deletes anything, so both accounts are
  // still there.
  const recover = sandbox.bank.misbehave(unregisterFromPush, 'fail');
  await expect(removeAccount(marina)).rejects.toThrow();
  expect(accounts.getAllAccounts()).toHaveLength(2);
  recover();
  await removeAccount(marina);
  // The failed attempt left no call here, so the one call belongs to the attempt that succeeded.
  expect(stopped).toHaveBeenCalledExactlyOnceWith([expect.objectContaining({ agencia: '1234-5', conta: '45678-9' })]);
  expect(accounts.getAllAccounts().map(({ nickname }) => nickname)).toEqual(['Rafael Moreira Dias']);
  // The removed account was in use, so removing it also ends the login.
  expect(KovUser.isUserLoggedIn()).toBe(false);
});

test('if the bank refuses to stop the messages of an account, the customer decides whether to remove it all the same', async () => {
  pretendKit();
  render(<OverlayHost />);
  // Read anew at each request, so the test can change it below: 401 makes the removal fail without
  // a question, 422 makes it ask the customer.
  let status = 401;
  const refused = answerAnyone(unregisterFromPush, () => {
    throw refuse(status, 'Não foi possível agora. Tente mais tarde.');
  });
  await startSandbox({ answers: [refused] }).logIn('marina');
  await expect(removeAccount(KovUser.account as AccountRecord)).rejects.toThrow();
  status = 422;
  // Closing the question counts as keeping the account, just like CANCELAR.
  for (const keep of [() => press('CANCELAR'), () => pressLabel('Fechar')]) {
    // Not awaited yet, because the promise settles only once the question is answered; awaiting it
    // here would block the test before the press.
    const kept = removeAccount(KovUser.account as AccountRecord);
    await keep();
    expect(await kept).toBe(false);
  }
  expect(accounts.getAllAccounts()).toHaveLength(1);
  const removed = removeAccount(KovUser.account as AccountRecord);
  await press('Remover mesmo assim');
  await removed;
  expect(accounts.getAllAccounts()).toEqual([]);
});

test('an account can be removed from a phone without secure storage', async () => {
  const { phone, logIn } = startSandbox();
  // Taken away before the login, so both the login and the removal have to manage without it.
  Object.assign(phone, { KovRNSecureStorage: undefined });
  await logIn('marina');
  await removeAccount(KovUser.account as AccountRecord);
  expect(accounts.getAllAccounts().some(({ nickname }) => nickname === 'Marina Duarte Alves')).toBe(false);
});

test("if a company's account is added again, the fingerprint login is offered again", async () => {
  await startSandbox().logIn('aurora');
  // Read before the removal, which logs the customer out; the number is still needed for the last
  // check.
  const mci = customerNumber(KovUser.currentClient);
  await BiometryManager.stopBiometricAuthorizationRequests();
  // Makes sure that there is a count to clear, as the 0 at the end would otherwise prove nothing.
  expect(await BiometryManager.getNumberOfBiometricAuthorizationRequests(mci)).toBeGreaterThan(0);
  await removeAccount(KovUser.account as AccountRecord);
  expect(await BiometryManager.getNumberOfBiometricAuthorizationRequests(mci)).toBe(0);
});

// The customers differ in what identifies their account: branch and number, a key, or a CPF. With
// toMatch a string needs to occur somewhere in the description, while the pattern for "aurora"
// covers it from start to end and leaves the nickname open.
test.each([
  ['marina', 'Marina Duarte Alves - Agência: 1234. Dígito 5. Conta-corrente: 45678. Dígito 9'],
  ['aurora', /^.+ - Chave: KE100001$/],
  ['rafael', 'Rafael Moreira Dias - CPF: 22255588846'],
  ['helena', 'Helena Prado Costa - Chave: KA100001'],
] as const)("a screen reader's description of the account of %s", async (name, expected) => {
  await startSandbox().logIn(name);
  expect(getAccountAccessibilityText(accounts.getAllAccounts()[0])).toMatch(expected);
});
