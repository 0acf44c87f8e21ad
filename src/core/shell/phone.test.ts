import { expect, test, vi } from 'vitest';

const native = vi.hoisted(() => ({
  started: [] as string[],
  openAppSettings: vi.fn(),
  listeners: {} as Record<string, (data: unknown) => void>,
}));

vi.mock('react-native', () => ({
  NativeModules: {
    get KovRNNativeConstants() {
      native.started.push('KovRNNativeConstants');
      return { getConstants: () => ({ DRAXEL_SERVER: 'gateway.example' }) };
    },
    KovRNSettings: { getAppVersion: async () => '9.1.0' },
    KovRNCameraManagerWithResult: { openAppSettings: native.openAppSettings },
    KovRNNotificationManager: { addListener: () => {}, removeListeners: () => {} },
    Clipboard: { getString: async () => 'copied' },
  },
  NativeEventEmitter: class {
    addListener(event: string, callback: (data: unknown) => void) {
      native.listeners[event] = callback;
      return { remove: () => delete native.listeners[event] };
    }
  },
  Platform: { OS: 'ios' },
  Share: { share: vi.fn() },
  Linking: { openURL: vi.fn(async () => {}), openSettings: vi.fn(async () => {}) },
}));

vi.mock('./phone', () => import('./phone.ts')); // not the browser's

import { Linking } from 'react-native';
import {
  KovNativeConstants,
  KovPermissionSettings,
  KovRNClipboard,
  KovRNNotificationManager,
  KovRNPlatform,
  KovSettings,
  OpenDialerAction,
} from '.';

test("by default the phone's native modules are used, and each starts when it's first needed", async () => {
  expect(await KovSettings.getAppVersion()).toBe('9.1.0');
  expect(native.started).toEqual([]);
  expect(KovNativeConstants.DRAXEL_SERVER).toBe('gateway.example');
  expect(KovRNPlatform.getPlatform()).toBe('ios');
  expect(await KovRNClipboard.getString()).toBe('copied');

  const heard = vi.fn();
  const subscription = KovRNNotificationManager.addListener('AtoSmsReceived', heard);
  native.listeners.AtoSmsReceived({ smsToken: '123456' });
  subscription.remove();
  expect(heard).toHaveBeenCalledWith({ smsToken: '123456' });
  expect(native.listeners).toEqual({});
});

test('the settings open for callers without a callback too, although phones insist on one', () => {
  KovPermissionSettings.openAppSettings();
  expect(native.openAppSettings).toHaveBeenCalledExactlyOnceWith(expect.any(Function));
  KovSettings.openSettings(); // this shell can't
  expect(Linking.openSettings).toHaveBeenCalledOnce();
});

test('the dialler only receives a phone number, whatever else the text contains', async () => {
  const opened = vi.mocked(Linking.openURL);
  for (const url of ['0800 729 0722', ' +55 (61) 3004-0001', '*21*61999#;alert', '61+3004'])
    await new OpenDialerAction({ url }).execute();
  expect(opened.mock.calls.flat()).toEqual(['tel://08007290722', 'tel://+556130040001', 'tel://2161999', 'tel://613004']);
});
