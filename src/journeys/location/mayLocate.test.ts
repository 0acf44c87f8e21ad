import { expect, test, vi } from 'vitest';
import { installShell } from '@/core/shell';
import { mayLocate, openLocationSettings } from './mayLocate.android.ts';

const { FINE, COARSE, phone } = vi.hoisted(() => ({
  FINE: 'exact',
  COARSE: 'approximate',
  phone: { answer: {}, isGranted: false, sendIntent: vi.fn(async (_: string) => {}) },
}));

/** Like Android 12, it only asks the customer if both permissions are requested. */
vi.mock('react-native', async (original) => ({
  ...(await original<object>()),
  Linking: { sendIntent: phone.sendIntent },
  PermissionsAndroid: {
    PERMISSIONS: { ACCESS_FINE_LOCATION: FINE, ACCESS_COARSE_LOCATION: COARSE },
    check: async () => phone.isGranted,
    request: async () => 'denied',
    requestMultiple: async (asked: string[]) => (asked.includes(FINE) && asked.includes(COARSE) ? phone.answer : {}),
  },
}));

test.each([
  ['exact', { [FINE]: 'granted', [COARSE]: 'granted' }, true],
  ['approximate', { [FINE]: 'denied', [COARSE]: 'granted' }, false],
])('Android asks customers for their location, and the %s one is enough: %s', async (_, answer, isEnough) => {
  phone.answer = answer;
  expect(await mayLocate()).toBe(isEnough);
});

test('customers come to the settings in which they can change what is missing', async () => {
  const openAppSettings = vi.fn();
  installShell({ KovRNCameraManagerWithResult: { openAppSettings } });
  await openLocationSettings();
  expect([openAppSettings.mock.calls.length, phone.sendIntent.mock.calls.length]).toEqual([1, 0]);
  phone.isGranted = true;
  await openLocationSettings();
  expect([openAppSettings.mock.calls.length, phone.sendIntent.mock.calls.length]).toEqual([1, 1]);
  phone.sendIntent.mockRejectedValueOnce(new Error('Could not launch Intent'));
  await openLocationSettings();
  expect(openAppSettings).toHaveBeenCalledTimes(2);
});
