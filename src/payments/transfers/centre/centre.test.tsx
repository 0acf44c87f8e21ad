/*
 * Opens the transfers' home for a sandbox customer whose phone is in quarantine, follows the
 * notice to the device status screen, and checks that the notice is gone after going back with an
 * authorized status.
 */
import { act, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { KovNavigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { press, see } from '@/journeys/flow/testing';
import { enterScreen, prepareHome } from '@/journeys/flow/testing-bundles';
import { sandbox } from '@/journeys/testing';
import TransferCentralScreen from './TransferCentralScreen';

prepareHome(undefined, {
  TransferCentralScreen: { screen: TransferCentralScreen },
  DeviceStatus: { screen: () => <p>Status deste dispositivo</p> },
});

test('the notice about lower limits is gone once the customer has read that the phone is fully released', async () => {
  await enterScreen(() => {
    sandbox.bank.customers.marina.device = 'QUARENTENA';
    return sandbox.logIn('marina');
  }, 'TransferCentralScreen');
  await press(/^Período de carência/);
  await see('Status deste dispositivo');
  KovUser.statusAuthorizationFinancialTransactions = 'AUTORIZADO'; // that screen asks the bank again
  // Going back happens outside any press, so act lets React process the resulting updates before
  // the polling below starts.
  act(() => KovNavigation.navigation?.goBack());
  await waitFor(() => expect(screen.queryByText(/^Período de carência/)).toBeNull());
});
