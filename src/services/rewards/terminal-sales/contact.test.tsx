/*
 * Tests two steps of the order against the sandbox while some of its answers fail. The helper
 * begins the real flow with a mocked navigation, takes the parameters it would have navigated with
 * and renders the wanted screen from them. The tests then press and type as a customer would, and
 * check the alerts, the requests, the balance and the navigation.
 */
import { render, waitFor } from '@testing-library/react';
import type { ComponentType } from 'react';
import { expect, test, vi } from 'vitest';
import { requestClientAddresses } from '@/cards';
import type { Navigation } from '@/core/navigation';
import { Money } from '@/core/text';
import { OverlayHost } from '@/design-system/overlay';
import type { FlowProps } from '@/journeys/flow/flow';
import { prepareStage, press, pressEnter, see, type } from '@/journeys/flow/testing';
import { answering, lostAfter, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import ChooseContact from './ChooseContact';
import ConfirmTerminal from './ConfirmTerminal';
import { type TerminalDraft, terminalFlow } from './flow';
import { loadCustomerPersonalData, loadCustomerSummary, loadPendingAgreements, orderTerminal } from './operations';

prepareStage(new Date(2027, 0, 12, 12));

/** Alerts wait until the loader has gone, so a second one would come a little later. */
const aMoment = () => new Promise((resolve) => setTimeout(resolve, 500));

/**
 * The first day is the one after the stage's date, a Wednesday, so it agrees with the chosen days.
 */
const contact = { email: 'padaria@exemplo.com.br', days: ['Wed'], hours: '8h às 12h', firstDay: '2027-01-13' };

/** Opens a step of the journey. */
function enter(Screen: ComponentType<FlowProps>, step: number, draft: TerminalDraft) {
  // Kept as a mock because the flow's parameters are read back from its last call.
  const navigate = vi.fn();
  const methods = { navigate, dispatch: vi.fn(), addListener: () => () => {}, getState: () => ({ routes: [] }) };
  const navigation = methods as unknown as Navigation;
  // The given draft comes last, so a test can override the deal or the contact.
  terminalFlow.begin({ valueGetMachine: 'buy', contact, ...draft }, navigation);
  const [{ params }] = navigate.mock.lastCall ?? [];
  // The step is the zero-based place in the flow's list, which includes both model screens.
  // ConfirmTerminal is therefore 5, and ChooseContact is 1.
  render(<Screen navigation={navigation} route={{ name: Screen.name, params: { ...params, step } }} />);
  render(<OverlayHost />);
  return methods;
}

test("a failure to load the customer's addresses is told once, and the customer can go on when the bank sends them, even without the names, but not without the agreements", async () => {
  const sandbox = startSandbox();
  const gateway = standBefore(sandbox.bank);
  await sandbox.logIn('aurora');
  for (const operation of [requestClientAddresses, loadCustomerSummary, loadCustomerPersonalData]) {
    gateway.at(operation, answering(503));
  }
  // The agreements fail with a status and text of their own, so that this refusal can be told
  // apart from the 503 answers.
  gateway.at(loadPendingAgreements, answering(422, { error: 'Consulta de acordos recusada' }));
  const told = vi.spyOn(KovAlert, 'alert');
  const { navigate } = enter(ChooseContact, 1, {});

  // This alert comes from opening the screen; the next one comes from trying to continue while the
  // addresses still fail.
  await press('OK');
  await press('Continuar');
  await press('OK');
  await aMoment();
  // Three operations fail, yet there is one alert on opening and one on continuing. The pause
  // before this gives a surplus alert time to appear.
  expect(told).toHaveBeenCalledTimes(2);
  // Without a second argument the operation answers normally again. The two operations for names
  // keep failing until the end, which shows that they don't hold the customer back.
  gateway.at(requestClientAddresses);
  await press('Continuar');
  await see(/Consulta de acordos recusada/);
  await press('OK');
  gateway.at(loadPendingAgreements);
  await press('Continuar');
  await waitFor(() => expect(navigate).toHaveBeenLastCalledWith(expect.objectContaining({ name: 'ChooseAddress' })));
});

test('customers sign the price that is taken from their account, and see the order even if its answer got lost', async () => {
  const sandbox = startSandbox();
  const gateway = standBefore(sandbox.bank);
  const aurora = await sandbox.logIn('aurora');
  const [account] = aurora.accounts;
  const before = account.balance;
  // The bank carries out the order, but its answer never arrives.
  gateway.at(orderTerminal, lostAfter);
  const { dispatch } = enter(ConfirmTerminal, 5, {
    selectedAddress: { codigoSequencialEndereco: 1, textoLogradouro: 'Rua das Flores' },
    product: { code: 2, name: 'Zolt V2', price: Money.cents(238.8) },
    listaTermo: [701, 702].map((codigoTermo) => ({ codigoTermo, textoTermo: `Termo ${codigoTermo}` })),
  });
  // Both agreements have to be ticked, or the form's validation stops the order.
  await press('Termo 701');
  await press('Termo 702');
  await press('Pedir por R$ 238,80');
  await type(/^Senha de/, '112233');
  await pressEnter();
  // One request in total: the order isn't sent again when its answer is lost, which could charge
  // the customer twice.
  await waitFor(() => expect(gateway.sent(orderTerminal)).toBe(1));
  // Balances are in cents, so R$ 238,80 is 23,880. The account is the sandbox's live object, which
  // is why its balance is read anew on each try.
  await waitFor(() => expect(before - account.balance).toBe(23_880));
  // Waits longer than usual, because the order has to be found in the list of orders first.
  await waitFor(() => expect(JSON.stringify(dispatch.mock.lastCall)).toContain('TerminalOrdered'), { timeout: 5000 });
});
