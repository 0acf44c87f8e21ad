/*
 * Opens the main screens one after another while the bank's answers are damaged in one way, and
 * collects the signs of breakage that a customer would read. A wrapper around the sandbox bank's
 * handle sends JSON replies through spoil, which applies one of the FAULTS to the whole tree. The
 * screens run in a login bundle defined here, which contains all scene tables and an empty start
 * screen.
 */
import { cleanup, render, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { BUNDLES, joinScreens, KovBundleNavigation, type Scenes } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { BundleStage, KovNavigation, NavigationTypes, type Route } from '@/core/navigation';
import { open } from '@/core/open';
import { dropAnswers } from '@/core/query/testing';
import { prepareStage } from '@/journeys/flow/testing';
import { journeyScreens } from '@/journeys/screens';
import { prepareBank, sandbox } from '@/journeys/testing';
import '@/ui-kit/register';
import * as tables from './screens';

const Start = { screen: () => <p>Início</p> };
defineBundle({
  name: BUNDLES.LOGIN,
  scenes: joinScreens({ Start }, ...(Object.values(tables) as Scenes[])),
  shared: journeyScreens,
});
prepareStage();
prepareBank();
// React and the application report all errors that they catch.
beforeEach(() => void vi.spyOn(console, 'error').mockImplementation(() => {}));

const SCREENS = `HomeTabContainer Balance AccountStatementEntry PixInitial PixStatement PixPeriodicTransactions
  ConsultLimits PixReceivedRequests PaymentCentral BillSchedule CardTimeline Invoice MyLoans InvestmentsTabsScreen HomeTV
  InsuranceCentral`.split(/\s+/);

/** Changes every value of the bank's answers in one way. `undefined` removes a member. */
const FAULTS: Record<string, (value: unknown) => unknown> = {
  'texts are missing': (value) => (typeof value === 'string' ? undefined : value),
  'texts are numbers': (value) => (typeof value === 'string' ? 7 : value),
  'lists are null': (value) => (Array.isArray(value) ? null : value),
  'lists contain null': (value) => (Array.isArray(value) ? [null, ...value] : value),
};

/**
 * Changes a value first and then the members of the result, so members that the fault adds pass
 * through it too. With missing texts, { nome: 'Ana', valor: 5 } ends up as { valor: 5 }, because
 * JSON.stringify drops undefined members.
 */
function spoil(value: unknown, fault: (value: unknown) => unknown): unknown {
  const spoiled = fault(value);
  if (typeof spoiled !== 'object' || spoiled === null) return spoiled;
  const members = Object.entries(spoiled).map(([name, each]) => [name, spoil(each, fault)]);
  return Array.isArray(spoiled) ? members.map(([, each]) => each) : Object.fromEntries(members);
}

test.each(Object.keys(FAULTS))('no main screen breaks if %s', async (kind) => {
  // The login bundle's own entry is left out, because this test defines a bundle for it above.
  for (const start of Object.values(import.meta.glob(['../*.ts', '!../qel-react-native-login.ts']))) await start();
  // Comes before the bank is wrapped, so that the login itself gets intact answers.
  await sandbox.logIn('marina');
  const { handle } = sandbox.bank;
  // Number of requests without a reply. The finally below also lowers it after a failure;
  // otherwise the wait for 0 would run out of time.
  let pending = 0;
  sandbox.bank.handle = async (letter) => {
    pending += 1;
    const reply = await handle(letter).finally(() => {
      pending -= 1;
    });
    // Replies that don't begin like a JSON object or list pass unchanged, since parsing them could
    // throw.
    return /^[[{]/.test(reply.text) ? { ...reply, text: JSON.stringify(spoil(JSON.parse(reply.text), FAULTS[kind])) } : reply;
  };
  // Collected over all screens, so that one run names every broken one.
  const broken: string[] = [];
  for (const target of SCREENS) {
    cleanup();
    // Answers kept from the screen before would spare this one its own requests.
    dropAnswers();
    KovBundleNavigation.goBackToLoginBundle();
    render(<BundleStage />);
    KovNavigation.reset(0, [{ name: 'Start' } as Route]);
    await open({ type: NavigationTypes.SCREEN, target }, KovNavigation.navigation as never);
    // A screen whose code is still loading has no request pending yet and would look finished.
    await vi.dynamicImportSettled();
    await waitFor(() => expect([pending, document.querySelector('[aria-label=Carregando]')]).toEqual([0, null]));
    // Takes up to 20 characters before the suspicious word along, which helps to find the place in
    // the screen.
    const faults = document.body.textContent?.match(/Esta tela não abriu|.{0,20}(undefined|NaN|\[object)/g) ?? [];
    broken.push(...faults.map((text) => `${target}: ${text}`));
  }
  expect(broken).toEqual([]);
});
