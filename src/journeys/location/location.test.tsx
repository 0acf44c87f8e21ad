import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { visitAnotherApp } from '@/core/device/testing';
import { OverlayHost } from '@/design-system/overlay';
import { startSandbox } from '@/sandbox';
import { proceedToActionWithLocationEnabled } from './proceedToActionWithLocationEnabled';

test('if something needs the location, it waits until that is turned on', async () => {
  const { phone } = startSandbox();
  let isOn = false;
  phone.KovRNLocationManagerWithResult.isLocationRelatedInfoAreAvailable = (callback) => callback(isOn);
  const action = vi.fn();
  render(<OverlayHost />);
  await proceedToActionWithLocationEnabled(action);

  fireEvent.click(await screen.findByText('Abrir ajustes'));
  await screen.findByText('Abrir ajustes');
  expect(action).not.toHaveBeenCalled();

  isOn = true;
  for (const _ of [1, 2]) visitAnotherApp(); // a return can be reported twice
  await waitFor(() => expect(action).toHaveBeenCalledOnce());
  await waitFor(() => expect(screen.queryByText('Abrir ajustes')).toBeNull());
  await proceedToActionWithLocationEnabled(action);
  expect(action).toHaveBeenCalledTimes(2);
});

test('an iPhone asks for the location when it is first read, and then the customer goes on at once', async () => {
  const { phone } = startSandbox();
  const manager = phone.KovRNLocationManagerWithResult;
  manager.isLocationRelatedInfoAreAvailable = (callback) => callback(false);
  manager.getLocation = async () => {
    manager.isLocationRelatedInfoAreAvailable = (callback) => callback(true);
    return { latitude: 0, longitude: 0 };
  };
  const action = vi.fn();
  await proceedToActionWithLocationEnabled(action);
  expect(action).toHaveBeenCalledOnce();
});
