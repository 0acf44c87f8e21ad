/*
 * Plays the loss and the return of the connection on the device status screen, with the sandbox as
 * the bank.
 */
import { act, render, screen } from '@testing-library/react';
import { expect, onTestFinished, test } from 'vitest';
import { hurry, layOutAtOnce, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import DeviceStatus from './DeviceStatus';

layOutAtOnce();

test('without a connection, nobody is told to release a phone that may be released, and its status comes once the connection is back', async () => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  onTestFinished(hurry());
  // The screen hands over its focus listener through `addListener`, so calling this later stands
  // for coming back to the screen.
  let comeBack = () => {};
  const addListener = (_: 'focus', listener: () => void) => {
    comeBack = listener;
    return () => {};
  };
  render(<DeviceStatus navigation={{ addListener } as never} route={{ name: 'DeviceStatus', params: {} }} />);
  await screen.findByText('Bloquear este celular');
  // Cut only after the first status has arrived, so that it is the reload on focus that fails.
  const mendLine = standBefore(bank).cutLine();
  act(() => comeBack());
  await screen.findByText('Tentar de novo');
  expect(screen.queryByText('Liberar este celular')).toBeNull();
  mendLine();
  await screen.findByText('Bloquear este celular');
});
