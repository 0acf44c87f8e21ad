/*
 * Drives the real Pix screens against the sandbox bank, starting from a base bundle that stands
 * for the calling area. `start` logs in and renders the stage, then each test opens the payment
 * through one of the public entries and acts as the customer would. The bundles are shared by all
 * tests, so those opened on top of the base are closed after each one.
 */
import { CommonActions } from '@react-navigation/native';
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Button } from 'react-native';
import { afterEach, expect, it, test, vi } from 'vitest';
import { BASE_BUNDLE, BUNDLES, closeBundles, frontBundle } from '@/core/bundles';
import { DateUtil } from '@/core/date';
import { defineBundle } from '@/core/define-bundle';
import { BundleStage, KovNavigation, type Navigation, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { prepareStage, press } from '@/journeys/flow/testing';
import { bankDay } from '@/journeys/source/bankDay';
import { standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { sampleCodes } from '../../scan/sandbox';
import { pixScreens } from '../../screens';
import { pixProfile } from '../../shared/profile';
import { verificationQRCodePayment } from '../operations';
import { choosePixPayee, initNewPayment, openPixPayment } from './initNewPayment';
import type { PaymentParameters } from './PaymentParameters';

// Tests the payment as other areas use it, from a different bundle.

function CategoryEvent({ route: { params } }: { route: { params: { date: string; value: number; callback(): void } } }) {
  // The title shows the parameters as they arrive, so that a test can check them by finding the
  // button. Pressing it reports the classification as finished.
  return <Button title={`Classificar ${params.value} de ${params.date}`} onPress={params.callback} />;
}
// The base and the two other areas need only names and placeholder screens. Only the Pix bundle
// has its real ones.
defineBundle({ name: BASE_BUNDLE, scenes: { Start: { screen: () => null } } });
defineBundle({ name: BUNDLES.PIX, isBusiness: true, scenes: pixScreens });
defineBundle({ name: BUNDLES.SEGUROS, isBusiness: true, scenes: { CentralSeguros: { screen: () => null } } });
defineBundle({ name: BUNDLES.INVESTIMENTO, isBusiness: true, scenes: { CategoryEvent: { screen: CategoryEvent } } });

prepareStage();

// `start` expects "Start" to be the only route, so nothing may stay open for the next test.
afterEach(() => void closeBundles(({ name }) => name !== BASE_BUNDLE));

async function typePassword() {
  // Waits for the field, since the summary appears only after the previous step has finished.
  const password = await screen.findByLabelText('Senha de 8 dígitos');
  fireEvent.change(password, { target: { value: '11223344' } });
  fireEvent.keyDown(password, { key: 'Enter' });
}

async function start() {
  const { bank, logIn } = startSandbox();
  // Done before the login, so that the session begins with this pilot.
  bank.customers.marina.pilots.push('PIX_ALTERNATIVE_METHODS');
  const { accounts } = await logIn('marina');
  render(<BundleStage />);
  // The navigation exists only once the stage is mounted. This wait is what makes the cast below
  // valid.
  await waitFor(() => expect(KovNavigation.navigation?.getState().routes.map(({ name }) => name)).toEqual(['Start']));
  return { bank, accounts, navigation: KovNavigation.navigation as Navigation };
}

it('pays a key from savings, which the finance manager leaves out', async () => {
  const { accounts, navigation } = await start();
  // Copies the numbers, because the sandbox changes the balances in these same account objects.
  const before = accounts.map(({ balance }) => balance);
  // The calling screen was opened for another payment.
  navigation.dispatch(CommonActions.setParams({ paymentIdentifier: 'joana@exemplo.com.br' }));
  await initNewPayment(navigation, '(61) 98812-3344', { value: '12.50' });
  await screen.findByText('Paulo Menezes');
  await press('Transferir com');
  await press(/^Variação 51/);
  // The list of accounts has to be closed before the next press, which is meant for the screen
  // beneath it.
  await waitFor(() => expect(screen.queryByText(/^Variação 51/)).toBeNull());
  await press('Continuar');
  await screen.findByText('Poupança variação 51');
  await typePassword();

  // Wait for the result first. Otherwise the next check would pass simply because the screen
  // hasn't appeared yet.
  await screen.findByText('Abrir comprovante');
  expect(screen.queryByText('Classifique este pagamento')).toBeNull();
  // Balance before minus balance after, in cents: "12.50" leaves only the second account, as 1250.
  expect(accounts.map(({ balance }, place) => before[place] - balance)).toEqual([0, 1250, 0]);
});

it('returns from the classification of a payment', async () => {
  const { navigation } = await start();
  await initNewPayment(navigation, '(61) 98812-3344', { value: '12.50' });
  await press('Continuar');
  await typePassword();
  await press('Classifique este pagamento');
  // The amount arrives as a number in reais, so "12.50" is shown as 12.5, and the date in a
  // different format from the draft's "DD/MM/YYYY".
  await press(`Classificar 12.5 de ${DateUtil.format(bankDay(), 'YYYY-MM-DD')}`);
  await waitFor(() => expect(frontBundle()?.name).toBe(BUNDLES.PIX));
});

it('in safe mode, offers nothing after the payment that needs the other services', async () => {
  const { navigation } = await start();
  await initNewPayment(navigation, '(61) 98812-3344', { value: '12.50', safeMode: true });
  await press('Continuar');
  await typePassword();
  await screen.findByText('Abrir comprovante');
  expect(screen.queryByText('Classifique este pagamento')).toBeNull();
});

it('opens with the differences of the insurance bundle if a server names that one', async () => {
  const { navigation } = await start();
  const record = screenRecord('PixPaymentValue', { name: 'Paulo Menezes', bacenIdentifier: 'paulo@exemplo.com.br' });
  // The record names a Pix screen, and only its target is replaced by the insurance bundle.
  expect(await open({ ...record, targetBundle: BUNDLES.SEGUROS }, navigation)).toBe(true);
  await screen.findByText('Paulo Menezes');
  // The Pix bundle is still the one in front, but its profile has the differences of the insurance
  // area.
  expect([frontBundle()?.name, pixProfile().hasOlderServices, pixProfile().hasHub]).toEqual([BUNDLES.PIX, true, true]);
});

it('can be used just to choose a recipient', async () => {
  const { navigation } = await start();
  const onChosen = vi.fn();
  await choosePixPayee(onChosen, navigation);
  await press('Paulo Menezes');
  // Only the key is compared, so the recipient may carry other members too.
  await waitFor(() => expect(onChosen).toHaveBeenCalledWith(expect.objectContaining({ identificadorBacen: '30448291789' })));
});

// The parameters are functions, so that `bankDay(-1)` is computed when the test runs and not when
// the table is built. In the first case the last day lies before the payment date, which makes
// `isTooLate` true. In the second no `withdrawalValue` is given, so the draft has no `withdrawal`.
test.each<[string, () => PaymentParameters]>([
  ['A data passou do prazo', () => ({ requestType: 'WITH_DUE_DATE', value: 10, terminationDate: bankDay(-1) })],
  ['Falta o valor do saque', () => ({ type: 'REQUEST_WITHDRAWAL_QR_CODE' })],
])('says "%s" without contacting the bank, and tells the caller if the customer gives up', async (notice, params) => {
  const { bank, navigation } = await start();
  // Placed before the payment is opened, so that the count below starts at the beginning.
  const gateway = standBefore(bank);
  const onFailPayment = vi.fn();
  // The row's parameters come last and are added to those that both cases share.
  await openPixPayment({ name: 'Mercado', qrcode: sampleCodes.dueLater, onFailPayment, ...params() }, navigation);
  await press('Continuar');
  await screen.findByText(notice);
  expect(gateway.sent(verificationQRCodePayment)).toBe(0);
  await press(/^entendi$/i);
  await waitFor(() => expect(screen.queryByText(notice)).toBeNull());
  fireEvent.click(screen.getByLabelText('Fechar'));
  // Exactly one call: closing the notice mustn't report a failure in addition to giving up.
  expect(onFailPayment).toHaveBeenCalledOnce();
});
