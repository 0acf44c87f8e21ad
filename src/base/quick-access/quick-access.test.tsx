/*
 * Plays the choice of shortcuts through the real screens: log in, switch favourites, save, then
 * log in again and look at the row. One test covers the limit and the separation of customers, the
 * other a phone that can't store the choice.
 */
import { fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { fullPhone } from '@/core/accounts/testing';
import { press, see, seeScreen } from '@/journeys/flow/testing';
import { enterScreen, prepareHome } from '@/journeys/flow/testing-bundles';
import { sandbox } from '@/journeys/testing';
import { Favourites } from './Favourites';
import QuickAccessScreen from './QuickAccessScreen';

/**
 * Stands in for the targets of shortcuts, which are never opened here.
 */
const empty = { screen: () => null };
prepareHome(undefined, {
  Shortcuts: { screen: Favourites },
  QuickAccess: { screen: QuickAccessScreen },
  ...{ PaymentCentral: empty, TransferCentralScreen: empty, PendingSignatures: empty },
  ...{ CustomerServiceListScreen: empty, ProfileMenu: empty, GeneralSettings: empty },
});

const toggle = async (name: string) => fireEvent.click(await screen.findByRole('switch', { name }));
async function shortcutsOf(who: 'marina' | 'bento') {
  await enterScreen(() => sandbox.logIn(who), 'Shortcuts');
  // The shortcuts appear together, so once this one is there the others can be read without
  // waiting.
  await see('Transferir');
  // The result follows this list's order, not the order on the screen.
  return ['Pix', 'Pagar', 'Transferir', 'Cartões', 'Cadastro', 'Ajuda', 'Ajustes'].filter((text) => screen.queryByText(text));
}

test('customers choose up to five shortcuts, which stay after the next login and belong to them alone', async () => {
  await enterScreen(() => sandbox.logIn('marina'), 'QuickAccess');
  await see('Pix'); // the phone knows the screens of all bundles
  // Pagar goes and Ajuda comes, so there are still four.
  for (const name of ['Pagar', 'Ajuda']) await toggle(name);
  // Cadastro makes five. Ajustes would be the sixth and is refused.
  for (const name of ['Cadastro', 'Ajustes']) await toggle(name);
  await see('Você já tem 5 favoritos');
  await press(/^ok$/i);
  await press('Salvar favoritos');
  await seeScreen('HomeTabContainer');

  expect(await shortcutsOf('marina')).toEqual(['Pix', 'Transferir', 'Cartões', 'Cadastro', 'Ajuda']);
  expect(await shortcutsOf('bento')).toEqual(['Pix', 'Pagar', 'Transferir', 'Cartões']);
});

test("if the phone can't store the choice, the customer is told and keeps the former one", async () => {
  await enterScreen(() => sandbox.logIn('bento'), 'QuickAccess');
  await toggle('Pagar');
  const recover = fullPhone();
  await press('Salvar favoritos');
  await see('Seu celular não guardou a escolha. Tente de novo.');
  recover();
  await seeScreen('QuickAccess');
  // Pagar was switched off above, so seeing it proves that the change wasn't kept.
  expect(await shortcutsOf('bento')).toContain('Pagar');
});
