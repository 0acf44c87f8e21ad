/*
 * Checks which settings each customer gets and what happens when storing one of them fails. Most
 * tests open the whole screen in a sandbox with a pretended bank and phone, use it as a customer
 * would, and then look at the screen, at the stored values and at the events. The helpers open and
 * choose do the steps that several tests share.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { EventBus } from '@/core/events';
import { QelParametersPersistenceAS as parameters } from '@/core/storage';
import { KovUser } from '@/core/user';
import { OverlayHost } from '@/design-system/overlay';
import { getFinancialDay } from '@/journeys/balances';
import { saveFinancialDay } from '@/journeys/balances/operations';
import { pretendKit } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import GeneralSettingsScreen from './GeneralSettingsScreen';
import { getClientSections } from './sections';

// KovUser is shared by all tests in this file, so an account left by one would change the sections
// that the next one sees.
beforeEach(() => KovUser.clear());

test.each([
  ['marina', false, 'adjustments home financialPeriod access about'],
  ['marina', true, 'adjustments financialPeriod access about'],
  ['lia', false, 'adjustments financialPeriod access about'],
  ['aurora', false, 'adjustments access about'],
  ['rafael', false, 'adjustments access about'],
] as const)('%s with a screen reader (%s) can set up %s', async (name, usesScreenReader, sections) => {
  await startSandbox().logIn(name);
  expect(getClientSections(KovUser.account, usesScreenReader).join(' ')).toBe(sections);
});

/**
 * Logs in as marina, who gets all sections, and draws the screen only afterwards, because it reads
 * the account while drawing. OverlayHost is drawn beside it for what appears above the screen.
 */
async function open(switches = {}) {
  const customer = pretendKit();
  const { bank, phone, logIn } = startSandbox();
  await logIn('marina');
  await parameters.persistParameters(switches);
  const navigation: any = { goBack: vi.fn(), addListener: () => () => {} };
  render(
    <>
      <GeneralSettingsScreen navigation={navigation} />
      <OverlayHost />
    </>,
  );
  return { bank, customer, phone };
}

/**
 * The label is matched by its beginning only, so the picker is found whichever day it shows.
 */
async function choose(day: string) {
  fireEvent.click(await screen.findByLabelText(/^Data de referência/));
  fireEvent.click(await screen.findByRole('radio', { name: day }));
}

test('the financial month starts on the chosen day, or still on the previous one if saving failed', async () => {
  const { bank, customer, phone } = await open();
  const told = vi.fn();
  EventBus.subscribe('UPDATE_APP_DATA', 'test', told);
  const store = vi.spyOn(phone.KovRNTesvar, 'changeUserDate');

  await choose('5');
  await waitFor(() => expect(told).toHaveBeenCalledOnce());
  // The phone receives the day as text, while the bank's record below holds the number 5.
  expect(store).toHaveBeenCalledExactlyOnceWith('5');
  // Others who use the same phone have a day of their own.
  expect([bank.customers.marina.financialDay, bank.customers.bento.financialDay]).toEqual([5, undefined]);

  // Only the next call fails. Day 5 is stored by now, so it is the one that has to come back after
  // 20 is refused.
  store.mockRejectedValueOnce(new Error());
  await choose('20');
  await waitFor(() => expect(customer.saw).toContain('Não foi possível alterar a data de referência'));
  expect(screen.getByLabelText(/^Data de referência/).textContent).toContain('5');
  // Still the one call from day 5: a day that wasn't stored must not make others reload.
  expect(told).toHaveBeenCalledOnce();
});

test("if the bank stores the day, the phone isn't asked", async () => {
  const { bank, customer, phone } = await open({ NAO_CONSULTA_DADOS_V3: 'true' });
  const store = vi.spyOn(phone.KovRNTesvar, 'changeUserDate');
  await choose('7');
  await waitFor(async () => expect(await getFinancialDay(1)).toBe(7));
  expect(bank.customers.marina.financialDay).toBe(7);

  // The bank fails only now, after 7 has been stored, so the picker has a previous day other than
  // the initial one to return to.
  bank.misbehave(saveFinancialDay, 'fail');
  await choose('20');
  await waitFor(() => expect(screen.getByLabelText(/^Data de referência/).textContent).toContain('7'));
  expect(store).not.toHaveBeenCalled();
  // In this mode a refusal is shown only by the old day coming back, without a message.
  expect(customer.saw.join()).not.toContain('Não foi possível');
});

test('amounts can be hidden and shown even if the phone fails to store the setting', async () => {
  await open();
  const told = vi.fn();
  EventBus.subscribe('SHOW_BALANCED_STATUS', 'test', told);
  // The phone answers false instead of throwing, which has to count as a failure as well.
  const store = vi.spyOn(accounts, 'setPreferenceForAccount').mockResolvedValue(false);
  onTestFinished(() => store.mockRestore());
  // Amounts are shown at the start, so the first tap hides them and the second shows them again.
  // Both times the change takes effect although it wasn't stored.
  for (const isShown of [false, true]) {
    fireEvent.click(screen.getByLabelText('Mostrar valores no início'));
    await waitFor(() => expect(told).toHaveBeenLastCalledWith(isShown));
    await screen.findByText(/não guardou a escolha. Ela vale até você sair/);
  }
});

test.each(['Início simplificado', 'Imagem na entrada'])(
  '"%s" is turned off again if the phone has no storage left',
  async (title) => {
    await open();
    const isOn = () => screen.getByLabelText<HTMLInputElement>(new RegExp(`^${title}`)).checked;
    const setItem = () => {
      throw new Error('The quota has been exceeded');
    };
    // Storage is replaced only after open, so that logging in still works with the real one.
    vi.stubGlobal('localStorage', { getItem: () => null, setItem });
    onTestFinished(() => void vi.unstubAllGlobals());
    const before = isOn();
    fireEvent.click(screen.getByLabelText(new RegExp(`^${title}`)));
    // The switch moves at once, before the storing has failed. The last line then waits for it to
    // move back.
    expect(isOn()).toBe(!before);
    await screen.findByText(/não guardou a escolha/);
    await waitFor(() => expect(isOn()).toBe(before));
  },
);

test('notifications are turned on after the phone has allowed them', async () => {
  const { phone } = await open();
  const turn = () => fireEvent.click(screen.getByLabelText('Receber notificações'));
  const isKept = (on: boolean) => waitFor(() => expect(KovUser.account?.notification).toBe(on));
  // Notifications are on at the start, so the first tap turns them off.
  turn();
  await isKept(false);

  // From here on the phone refuses permission, so turning the switch on leads to a question
  // instead of a stored setting.
  phone.KovRNNotificationManager.requestNotificationPermission = async () => false;
  // waitFor repeats the tap until the switch is found, as getByLabelText throws while it isn't
  // there.
  await waitFor(turn);
  const refuse = await screen.findByText('CANCELAR');
  expect(screen.queryByLabelText('Fechar')).toBeNull(); // the customer has to choose
  fireEvent.click(refuse);
  await waitFor(() => expect(screen.queryByText('Hmm, quase lá.')).toBeNull());
  expect(KovUser.account?.notification).toBe(false);

  await waitFor(turn);
  fireEvent.click(await screen.findByText('AVANÇAR'));
  await isKept(true);
});
