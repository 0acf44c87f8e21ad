import { expect, test, vi } from 'vitest';
import { mayLocate } from './mayLocate.android.ts';

const { FINE, COARSE, phone } = vi.hoisted(() => ({ FINE: 'exact', COARSE: 'approximate', phone: { answer: {} } }));

/** Like Android 12, it only asks the customer if both permissions are requested. */
vi.mock('react-native', () => ({
  PermissionsAndroid: {
    PERMISSIONS: { ACCESS_FINE_LOCATION: FINE, ACCESS_COARSE_LOCATION: COARSE },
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
