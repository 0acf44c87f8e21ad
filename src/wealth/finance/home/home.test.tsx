/*
 * Runs the first screen against the sandbox: first the tutorial and its flag, then a failing
 * widget next to working ones, and a day of the week that opens the agenda.
 */
import { cleanup, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { KovNavigation } from '@/core/navigation';
import { press, pressLabel, see, stack } from '@/journeys/flow/testing';
import { startSandbox } from '@/sandbox';
import { financeScreens } from '../screens';
import { fetchGroupConsumption } from '../spending/operations';
import { enter, gone, prepareManager } from '../testing';
import { tutorialScreens } from '../tutorial/screens';
import { tutorialShown } from '../tutorial/useFirstVisit';

prepareManager({ ...financeScreens, ...tutorialScreens });

test("the tutorial appears until it's skipped", async () => {
  await startSandbox().logIn('marina');
  await enter('HomeTV');
  await press('Começar');
  await see('Um extrato só');
  // Moving on inside the tutorial doesn't set the flag yet.
  expect(await tutorialShown.isSet()).toBe(false);
  await press('Pular');
  await waitFor(() => expect(stack()).toEqual(['Start', 'HomeTV']));

  // Unmounts the first run, so that entering again shows whether the skip was remembered.
  cleanup();
  await enter('HomeTV');
  await see('Planejei gastar');
  expect(stack()).toEqual(['Start', 'HomeTV']);
});

test('a widget can fail and recover without the others, and the week opens the agenda on a certain day', async () => {
  const { bank, phone, logIn } = startSandbox();
  await logIn('marina');
  // Set beforehand, or the tutorial would come up over the widgets.
  await tutorialShown.set();
  // Requests keep failing until recover() is called, so the retry has to come after it.
  const recover = bank.misbehave(fetchGroupConsumption, 'fail');
  await enter('HomeTV');
  await see('Já utilizei');
  await see('Tentar de novo');
  recover();
  await press('Tentar de novo');
  await see('Moradia');
  await gone('Tentar de novo');

  await pressLabel(/^19 de maio de 2026/);
  await see('Agenda diária');
  expect(KovNavigation.navigation?.getState().routes.at(-1)?.params).toMatchObject({ selectedDate: '2026-05-19' });
  expect(phone.reported.flat()).toContain('VER_AGENDA_FINANCEIRA_DATA');
});
