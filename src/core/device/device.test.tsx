import { render, screen } from '@testing-library/react';
import { AccessibilityInfo, Platform, Text } from 'react-native';
import { expect, it, onTestFinished, vi } from 'vitest';
import { installShell } from '@/core/shell';
import { QelParametersPersistenceAS } from '@/core/storage';
import { AccessibilityUtil, DeviceFrame, DeviceRiskSettings, KovDeviceInfo, PhoneLocation } from '.';

it('draws immediately, before the phone has measured its safe area', () => {
  render(
    <DeviceFrame>
      <Text>Olá</Text>
    </DeviceFrame>,
  );
  expect(screen.getByText('Olá')).toBeTruthy();
  expect(KovDeviceInfo.safeAreaInsets).toMatchObject({ top: 0, bottom: 0 });
});

it("follows the phone's screen reader, through events or requests", async () => {
  expect(AccessibilityUtil.isScreenReaderEnabled()).toBe(false);
  // On the web, the calls so far returned before they subscribed to anything. That is why the next
  // one can still start watching.
  Platform.OS = 'android';
  let tell = (_on: boolean) => {};
  vi.spyOn(AccessibilityInfo, 'addEventListener').mockImplementation(((_event: string, told: typeof tell) => {
    tell = told;
  }) as never);
  vi.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockResolvedValue(true);

  // Returns the old value and only starts the request, whose answer arrives a moment later.
  AccessibilityUtil.isScreenReaderEnabled();
  await Promise.resolve();
  expect(AccessibilityUtil.sharedInstance().isScreenReaderEnabled()).toBe(true);
  tell(false);
  expect(AccessibilityUtil.sharedInstance.isScreenReaderEnabled()).toBe(false);
  // Later tests focus real page elements, which `focus` does only on the web.
  Platform.OS = 'web';
});

it("moves the focus even to a view that isn't focusable", async () => {
  render(<Text testID="title">Extrato</Text>);
  AccessibilityUtil.focusOnView({ current: screen.getByTestId('title') });
  // Runs after the call above and must leave the focus where it is.
  AccessibilityUtil.focusOnView({ current: null });
  await vi.waitFor(() => expect(document.activeElement).toBe(screen.getByTestId('title')));
});

it("remembers the last location, and doesn't ask for one without permission", async () => {
  const getLocation = vi.fn(async () => ({ latitude: -15.8, longitude: -47.9 }));
  let allowed = false;
  installShell({
    KovRNLocationManagerWithResult: { isLocationRelatedInfoAreAvailable: (callback) => callback(allowed), getLocation },
  });
  await PhoneLocation.update();
  expect([getLocation.mock.calls.length, PhoneLocation.getLatitude()]).toEqual([0, undefined]);

  allowed = true;
  await PhoneLocation.update();
  // The second call is needed: `getLatitude()` above has started a look-up without permission, and
  // the first call only joins that one.
  await PhoneLocation.update();
  getLocation.mockRejectedValue(new Error('no signal'));
  // A failed search keeps the location found before.
  await PhoneLocation.update();
  expect([PhoneLocation.getLatitude(), PhoneLocation.getLongitude()]).toEqual([-15.8, -47.9]);

  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  getLocation.mockReturnValue(new Promise(() => {})); // as indoors
  // Expects the rejection before the clock moves, so that it is already handled when it comes.
  const searching = expect(PhoneLocation.find()).rejects.toThrow('perto de uma janela');
  await vi.advanceTimersByTimeAsync(20_000);
  await searching;
});

it("runs a device-risk service unless it's turned off on this platform", () => {
  installShell({ KovRNPlatform: { getPlatform: () => 'ios' } });
  // The Android switch must have no effect on iOS, so only the second service is off.
  QelParametersPersistenceAS.qelParameters = { VSK_DISABLE_ANDROID: 'S', ICGN_DISABLE_IOS: 'S' };
  expect([DeviceRiskSettings.isEnabled(), DeviceRiskSettings.isIncogniaEnabled()]).toEqual([true, false]);
});
