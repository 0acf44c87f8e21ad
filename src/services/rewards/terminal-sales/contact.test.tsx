import { render, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { Navigation } from '@/core/navigation';
import { OverlayHost } from '@/design-system/overlay';
import { prepareStage, press } from '@/journeys/flow/testing';
import { answering, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import ChooseContact from './ChooseContact';
import { terminalFlow } from './flow';
import { loadCustomerPersonalData, loadCustomerSummary } from './operations';

prepareStage(new Date(2027, 0, 12, 12));

/** Alerts wait until the loader has gone, so a second one would come a little later. */
const aMoment = () => new Promise((resolve) => setTimeout(resolve, 500));

test("a failure to load the customer's addresses is told once, and the customer can go on when the bank sends them, even without the customer's name", async () => {
  const sandbox = startSandbox();
  const gateway = standBefore(sandbox.bank);
  await sandbox.logIn('aurora');
  gateway.at(loadCustomerSummary, answering(503));
  gateway.at(loadCustomerPersonalData, answering(503));
  const told = vi.spyOn(KovAlert, 'alert');
  const navigate = vi.fn();
  const navigation = { navigate, addListener: () => () => {}, getState: () => ({ routes: [] }) } as unknown as Navigation;
  const contact = { email: 'padaria@exemplo.com.br', days: ['Wed'], hours: '8h às 12h', firstDay: '2027-01-13' };
  terminalFlow.begin({ valueGetMachine: 'buy', contact }, navigation);
  const [{ params }] = navigate.mock.lastCall ?? [];
  render(<ChooseContact navigation={navigation} route={{ name: 'ChooseContact', params: { ...params, step: 1 } }} />);
  render(<OverlayHost />);

  await press('OK');
  await press('Continuar');
  await press('OK');
  await aMoment();
  expect(told).toHaveBeenCalledTimes(2);
  gateway.at(loadCustomerSummary);
  await press('Continuar');
  await waitFor(() => expect(navigate).toHaveBeenLastCalledWith(expect.objectContaining({ name: 'ChooseAddress' })));
});
