import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '@/core/events';
import { KovUser } from '@/core/user';
import { OverlayHost } from '@/design-system/overlay';
import { pretendKit } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import GeneralSettingsScreen from './GeneralSettingsScreen';
import { getClientSections } from './sections';

// The overlays move by themselves here.
beforeAll(() => void Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false }));
beforeEach(() => KovUser.clear());

test.each([
  ['marina', false, 'adjustments home financialPeriod access about'],
  ['marina', true, 'adjustments financialPeriod access about'],
  ['lia', false, 'adjustments financialPeriod access about'],
  ['aurora', false, 'adjustments access about'],
  ['rafael', false, 'adjustments access about'],
] as const)('%s, with a screen reader: %s, sets up %s', async (name, usesScreenReader, sections) => {
  await startSandbox().logIn(name);
  expect(getClientSections(KovUser.account, usesScreenReader).join(' ')).toBe(sections);
});

async function open() {
  const customer = pretendKit();
  const { phone, logIn } = startSandbox();
  await logIn('marina');
  const navigation: any = { goBack: vi.fn(), addListener: () => () => {} };
  render(
    <>
      <GeneralSettingsScreen navigation={navigation} />
      <OverlayHost />
    </>,
  );
  return { customer, phone };
}

test('the financial month begins on the chosen day, and on the former one when that could not be kept', async () => {
  const { customer, phone } = await open();
  const told = vi.fn();
  EventBus.subscribe('UPDATE_APP_DATA', 'test', told);
  const store = vi.spyOn(phone.KovRNTesvar, 'changeUserDate');
  const choose = async (day: string) => {
    fireEvent.click(await screen.findByLabelText(/^Data de referência/));
    fireEvent.click(await screen.findByRole('radio', { name: day }));
  };

  await choose('5');
  await waitFor(() => expect(told).toHaveBeenCalledOnce());
  expect(store).toHaveBeenCalledExactlyOnceWith('5');

  store.mockRejectedValueOnce(new Error());
  await choose('20');
  await waitFor(() => expect(customer.saw).toContain('Não foi possível alterar a data de referência'));
  expect(screen.getByLabelText(/^Data de referência/).textContent).toContain('5');
  expect(told).toHaveBeenCalledOnce();
});

test('notifications are on once the phone allows them', async () => {
  const { phone } = await open();
  const turn = () => fireEvent.click(screen.getByLabelText('Receber notificações'));
  const isKept = (on: boolean) => waitFor(() => expect(KovUser.account?.notification).toBe(on));
  turn();
  await isKept(false);

  phone.KovRNNotificationManager.requestNotificationPermission = async () => false;
  await waitFor(turn);
  fireEvent.click(await screen.findByText('CANCELAR'));
  await waitFor(() => expect(screen.queryByText('Hmm, quase lá.')).toBeNull());
  expect(KovUser.account?.notification).toBe(false);

  await waitFor(turn);
  fireEvent.click(await screen.findByText('AVANÇAR'));
  await isKept(true);
});
