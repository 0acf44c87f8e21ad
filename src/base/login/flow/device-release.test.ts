/*
 * Runs a company's login against the sandbox up to the release of the phone, and checks when
 * `releaseDevice` opens the native journey and when it lets the login finish. The first test holds
 * the journey open until the phone reports `OnResume`; the second expects that it never opens for
 * a customer abroad.
 */
import { expect, test, vi } from 'vitest';
import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { AuthorizedBundleNavigation } from '@/core/authorisation';
import { DeviceUtils } from '@/core/device/DeviceUtils';
import { KovNavigation } from '@/core/navigation';
import { QelParametersPersistenceAS as parameters } from '@/core/storage';
import { KovUser, keepSecret } from '@/core/user';
import { pretendKit } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { chooseCompanyAccount, type EnterPasswordParams, enterCompanyAccount, loginCompany } from '../company/company';
import { releaseDevice } from './device-release';

test("a company's employee has to release the phone before the home opens, if the bank requires it", async () => {
  await accounts.loadClients();
  pretendKit();
  const { bank, phone } = startSandbox();
  bank.customers.aurora.device = 'NAO_AUTORIZADO';
  const rendered = vi.spyOn(phone.KovRNRenderer, 'execute').mockImplementation(() => {});
  const navigate = vi.fn();
  vi.spyOn(KovNavigation, 'navigation', 'get').mockReturnValue({ navigate } as any);
  const user = await loginCompany({ mode: 'PJ', enterpriseKey: 'KE100001' }, keepSecret('11223344'));
  if (!user) throw new Error('The company was not let in');
  // Asks at the moment of the call whether the phone counts as authorised, so its return value
  // shows that the release came before the callback.
  const onLoginSuccess = vi.fn(DeviceUtils.isAuthorizedDevice);
  chooseCompanyAccount(user, { navigateToHome: false, onLoginSuccess }, false);
  // No screen is rendered here. The test takes the parameters from the navigation and does the
  // screen's work itself: it enters the account, then calls `onLoginPJSucceeded`.
  const params: EnterPasswordParams = navigate.mock.lastCall?.[1];
  const entry = await enterCompanyAccount(params, params.accounts[0], keepSecret('112233'));
  if (!entry) throw new Error('The account was not opened');

  Object.assign(AuthorizedBundleNavigation, { deviceId: 'phone', vskSessionId: 'session' });
  parameters.qelParameters = { EXIGE_HABILITACAO_DISPOSITIVO: 'true' };
  params.onLoginPJSucceeded?.(entry, params.accounts[0]);
  await vi.waitFor(() => expect(rendered).toHaveBeenCalledOnce());
  // The journey is open but the phone hasn't resumed, so the callback must still be waiting.
  expect([KovUser.isPJ(), onLoginSuccess.mock.calls]).toEqual([true, []]);
  // The bank has to change its answer before `OnResume`, which is what lets the waiting login go
  // on.
  bank.customers.aurora.device = 'AUTORIZADO';
  phone.emit('OnResume', {});
  await vi.waitFor(() => expect(onLoginSuccess).toHaveBeenCalledOnce());
  expect(onLoginSuccess).toHaveReturnedWith(true);

  // Next time the login doesn't tell that the phone is released.
  KovUser.statusAuthorizationFinancialTransactions = 'SEM_CONSULTA';
  params.onLoginPJSucceeded?.(entry, params.accounts[0]);
  await vi.waitFor(() => expect(onLoginSuccess).toHaveBeenCalledTimes(2));
  // Still one call in total: the second login finished without opening the journey again.
  expect(rendered).toHaveBeenCalledOnce();
});

test("customers abroad aren't sent to the release for accounts in Brazil", async () => {
  const { bank, phone, logIn } = startSandbox();
  bank.customers.helena.device = 'NAO_AUTORIZADO';
  await logIn('helena');
  Object.assign(AuthorizedBundleNavigation, { deviceId: 'phone', vskSessionId: 'session' });
  parameters.qelParameters = { EXIGE_HABILITACAO_DISPOSITIVO: 'true' };
  // Resumes at once, so if the journey did open, the test would fail at the expectation below
  // instead of waiting for a return.
  const rendered = vi.spyOn(phone.KovRNRenderer, 'execute').mockImplementation(() => phone.emit('OnResume', {}));
  await releaseDevice();
  expect(rendered).not.toHaveBeenCalled();
});
