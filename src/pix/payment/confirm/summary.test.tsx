/*
 * Renders the summary against a sandbox bank and follows what comes after an error or a lack of
 * money: another try, borrowing, handing the error to another journey or going back to the amount.
 * A small fake object takes the place of the navigation. Where a test begins a flow, the route for
 * render is the one that pixFlow.begin gave to navigate, so begin has to run first.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { KovBundleNavigation } from '@/core/bundles';
import type { Navigation } from '@/core/navigation';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { answering, pretendKit, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { PAYMENT_ORIGIN } from '../../shared/tables';
import CdcPixConfirmation from '../credit/CdcPixConfirmation';
import { instalmentSource, withFirstPlan } from '../credit/plans';
import { pixFlow } from '../flow';
import { remitCDCPayment, verificationDictPayment } from '../operations';
import { consultIdentifier } from '../payee/consultIdentifier';
import PixPaymentSummary from './PixPaymentSummary';

/**
 * Signs as the customer does. findByLabelText waits, because the password field may not be on the
 * screen yet.
 */
async function confirm() {
  const password = await screen.findByLabelText('Senha de 8 dígitos');
  fireEvent.change(password, { target: { value: '11223344' } });
  fireEvent.keyDown(password, { key: 'Enter' });
}

it("after a refusal requests the bank's data again, and asks the customer before borrowing money", async () => {
  const customer = pretendKit();
  const { bank, logIn } = startSandbox();
  const { accounts, investments } = await logIn('marina');
  // The pilot is written into the data of the signed-in user, so this has to follow logIn.
  Object.assign(KovUser.account ?? {}, { pilotList: ['PIX_BANK_LIMIT'] });
  investments.length = 0; // the bank would redeem them for her
  bank.move({ from: accounts[0], amount: accounts[0].balance, description: 'Saque' });

  const stack = { navigate: vi.fn(), dispatch: vi.fn(), addListener: () => () => {}, getState: () => ({ routes: [] }) };
  const navigation = stack as unknown as Navigation;
  const found = await consultIdentifier('paulo@exemplo.com.br', PAYMENT_ORIGIN.KEY);
  // Money.cents takes reais: 50 becomes 5000 centavos, which is what the account owes at the end.
  pixFlow.begin({ ...found, amount: Money.cents(50), source: { kind: 'saldoDisponivel', name: 'Conta corrente' } }, navigation);
  render(<PixPaymentSummary navigation={navigation} route={stack.navigate.mock.lastCall?.[0]} />);

  // misbehave returns a function that ends the fault. It is called once the first try has failed.
  const reachable = bank.misbehave(verificationDictPayment, 'nonsense');
  await confirm();
  await vi.waitFor(() => expect(customer.saw.at(-1)).toMatch(/^Nada foi enviado, porque o banco/));
  reachable();
  await confirm();
  // The second try meets new terms, because with a balance of 0 the overdraft has to pay. The
  // customer gets a notice and the balance stays untouched; the third password is what sends the
  // Pix.
  await vi.waitFor(() => expect(customer.saw.at(-1)).toMatch(/condições deste Pix mudaram/));
  expect(screen.getByText('Cheque especial (suj. a juros)')).toBeTruthy();
  expect(accounts[0].balance).toBe(0);
  await confirm();
  await vi.waitFor(() => expect(stack.dispatch).toHaveBeenCalled());
  expect(accounts[0].balance).toBe(-5000);
});

it('promises no redemption for an amount that the account can never pay', async () => {
  const { logIn } = startSandbox();
  await logIn('marina');
  const stack = { navigate: vi.fn(), addListener: () => () => {}, getState: () => ({ routes: [] }) };
  const navigation = stack as unknown as Navigation;
  const found = await consultIdentifier('paulo@exemplo.com.br', PAYMENT_ORIGIN.KEY);
  pixFlow.begin(
    { ...found, amount: Money.cents(45_000), source: { kind: 'saldoDisponivel', name: 'Conta corrente' } },
    navigation,
  );
  render(<PixPaymentSummary navigation={navigation} route={stack.navigate.mock.lastCall?.[0]} />);
  // findByText rejects if the text does not appear, so waiting for it is the check.
  await screen.findByText('Falta saldo na conta. Este valor passa do que você pode usar agora.');
});

it('passes an error to the journey for which Pix is one of several payment methods', async () => {
  const customer = pretendKit();
  const { bank, logIn } = startSandbox();
  // Added to the bank's record before logIn, so that the login already finds the pilot there.
  bank.customers.marina.pilots.push('PIX_ALTERNATIVE_METHODS');
  await logIn('marina');
  const onFailPayment = vi.fn();
  const navigation = {
    dispatch: vi.fn(),
    addListener: () => () => {},
    getState: () => ({ routes: [] }),
  } as unknown as Navigation;
  const params = { name: 'Paulo', bacenIdentifier: 'paulo@exemplo.com.br', valor: 'R$ 60.000,00', onFailPayment };
  // No flow has begun here: the route carries plain parameters, and the screen makes its draft
  // from them with draftOfSummary.
  render(<PixPaymentSummary navigation={navigation} route={{ name: 'PixPaymentSummary', params }} />);
  await confirm();
  await vi.waitFor(() => expect(customer.saw.at(-1)).toMatch(/acima do seu limite/));
  fireEvent.click(screen.getByLabelText('Fechar'));
  // The summary calls onPaymentFail without an argument, so an error that arrives here has come
  // through handBack.
  expect(onFailPayment.mock.lastCall?.[0].message).toMatch(/acima do seu limite/);
});

it('after a refused loan, closing leads back to the amount instead of leaving Pix', async () => {
  const customer = pretendKit();
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  const leave = vi.spyOn(KovBundleNavigation, 'closeBundle').mockImplementation(() => {});
  // navigate fills this list and getState returns it, so the summary can find the amount screen in
  // it when it closes.
  const routes: any[] = [];
  const stack = { navigate: (route: object) => routes.push(route), pop: vi.fn(), addListener: () => () => {} };
  const navigation = { ...stack, getState: () => ({ routes }) } as unknown as Navigation;
  const found = await consultIdentifier('paulo@exemplo.com.br', PAYMENT_ORIGIN.KEY);
  pixFlow.begin(await withFirstPlan({ ...found, amount: Money.cents(120), source: instalmentSource }), navigation);
  // Puts a second screen on top with the parameters of the first, so both share one flow.
  routes.push({ ...routes[0], name: 'CdcPixConfirmation' });
  render(<CdcPixConfirmation navigation={navigation} route={routes[1]} />);

  await screen.findByText('Termos do contrato');
  standBefore(bank).at(remitCDCPayment, answering(422, { error: 'Crédito indisponível' }));
  await confirm();
  await vi.waitFor(() => expect(customer.saw.at(-1)).toBe('Crédito indisponível'));
  fireEvent.click(screen.getByLabelText('Fechar'));
  // One screen back from routes[1] is routes[0]. closeBundle, replaced above, must stay uncalled.
  expect(stack.pop).toHaveBeenCalledWith(1);
  expect(leave).not.toHaveBeenCalled();
});
