import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { readDeviceStatus } from '@/core/authorisation/status';
import { answering, layOutAtOnce, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import DeviceStatus from './DeviceStatus';

layOutAtOnce();

test("whoever doesn't get the phone's status can ask again, and isn't told to release a phone that may already be released", async () => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  const gateway = standBefore(bank);
  gateway.at(readDeviceStatus, answering(503));
  const navigation = { addListener: () => () => {} } as never;
  render(<DeviceStatus navigation={navigation} route={{ name: 'DeviceStatus', params: {} }} />);
  const again = await screen.findByText('Consultar de novo');
  expect(screen.queryByText('Liberar este celular')).toBeNull();
  gateway.at(readDeviceStatus);
  fireEvent.click(again);
  await screen.findByText('Bloquear este celular');
});
