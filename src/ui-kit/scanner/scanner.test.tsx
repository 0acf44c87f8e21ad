/*
 * Tests the scanner with its camera replaced, so that codes and permission answers come from the
 * tests. Two mocks keep the props they were last drawn with: `camera` for the reader's camera
 * component and `phone` for the camera library's. Tests play the camera by calling the callbacks
 * in these props, which are only there after a render. Time is faked too, so pauses and repeated
 * permission checks only elapse when a test advances the clock. The platform is Android unless a
 * test changes it.
 */
import { act, render, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { type PermissionStatus, Platform } from 'react-native';
import type { Camera, CodeFormat } from 'react-native-camera-kit';
import { afterEach, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { OverlayHost } from '@/design-system/overlay';
import { CodeCamera as CameraOfPhone } from './CodeCamera.tsx';
import type { CodeCameraProps } from './camera';
import type { CodeRead } from './code-read';
import { KovCameraReader, type KovCameraReaderProps } from './KovCameraReader';
import { readerRectangle } from './modes';
import { useCameraPermission } from './useCameraPermission';

/**
 * Vitest moves `vi.mock` calls above the imports, so a plain constant wouldn't exist yet when the
 * factory below needs it. `vi.hoisted` creates it early enough.
 */
const android = vi.hoisted(() => ({ request: vi.fn(), check: vi.fn(), PERMISSIONS: { CAMERA: 'camera' } }));
// `Platform` is copied into a new object, which the iPhone test can change in place without
// touching the real one.
vi.mock('react-native', async (load) => {
  const platform = (await load()) as typeof import('react-native');
  return { ...platform, PermissionsAndroid: android, Platform: { ...platform.Platform, OS: 'android' } };
});

let camera: CodeCameraProps;
vi.mock('./CodeCamera', () => ({
  CodeCamera(props: CodeCameraProps) {
    camera = props;
    return null;
  },
}));

type PhoneCameraProps = ComponentProps<typeof Camera>;
let phone: PhoneCameraProps;
vi.mock('react-native-camera-kit', () => ({
  CameraType: {},
  Camera(props: PhoneCameraProps) {
    phone = props;
    return null;
  },
}));

/** Like Android: after each picture with a code, whether it's allowed or not, the next ones are ignored for a while. */
function showToAndroid(pictures: CodeFormat[][]) {
  // If the component sets no delay, 2000 applies. In the bill test below, the `qr` at 0 ms would
  // then suppress the picture with the `itf` at 200 ms.
  const { scanThrottleDelay = 2000, allowedBarcodeTypes, onReadCode } = phone;
  let last = Number.NEGATIVE_INFINITY;
  for (const [index, codes] of pictures.entries()) {
    const now = index * 100;
    if (codes.length === 0 || (scanThrottleDelay > 0 && now - last < scanThrottleDelay)) continue;
    // Set before the formats are compared, so even a code that isn't allowed starts the delay.
    last = now;
    const codeFormat = codes.find((code) => allowedBarcodeTypes?.includes(code));
    if (codeFormat) onReadCode?.({ nativeEvent: { codeFormat, codeStringValue: codeFormat } } as any);
  }
}

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

/**
 * The asynchronous `act` also lets promises settle and state updates finish, even when `ms` is 0.
 */
const see = (code: CodeRead, ms = 0) =>
  act(async () => {
    camera.onRead(code);
    await vi.advanceTimersByTimeAsync(ms);
  });
const pix: CodeRead = { type: 'qr', data: 'pix' };
const bill: CodeRead = { type: 'itf', data: '23791' };

describe('KovCameraReader', () => {
  const start = (props: KovCameraReaderProps) => {
    render(
      <>
        <KovCameraReader {...props} />
        <OverlayHost />
      </>,
    );
  };

  it.each([pix, bill, { type: 'code128', data: '99' }, { data: 'unknown' }] as CodeRead[])(
    'passes %o on once, while the screen processes it and while it stays visible',
    async (code) => {
      // Each call of the mock replaces `finish`, so the screen's promise stays open until the test
      // settles it.
      let finish = () => {};
      const onReceivedData = vi.fn(() => new Promise<void>((resolve) => (finish = resolve)));
      start({ onReceivedData });
      await see(code, 10_000);
      await see(code);
      // Dropped, not queued: the count is still 1 after `finish`.
      await see({ ...code, data: 'other' });
      expect(onReceivedData.mock.calls.map(([text]: any) => text)).toEqual([code.data]);

      await act(async () => finish());
      // No time has passed since `finish`, so the code is still within the gate's pause of 2500
      // ms.
      await see(code);
      expect(onReceivedData).toHaveBeenCalledTimes(1);
      await see({ ...code, data: 'other' });
      expect(onReceivedData).toHaveBeenCalledTimes(2);
    },
  );

  it.each([
    [{}, ['qr', 'itf', 'code128']],
    [{ onlyQrcode: true }, ['qr']],
    [{ selectorData: [{ itemName: 'Código de barras', type: 'barCode' }] }, ['itf', 'code128']],
  ])('with %o looks for %o', (props, codes) => {
    start(props);
    expect(camera.codes).toEqual(codes);
  });

  it('continues after a failure, but not while its alert is open', async () => {
    const onReceivedData = vi.fn().mockRejectedValueOnce(new Error('no')).mockResolvedValue(undefined);
    start({ onReceivedData });
    await see(pix, 10);
    expect(screen.getByText(/Não foi possível usar este código/)).toBeTruthy();
    // This isn't the code that failed, so only the open alert can hold it back, not the pause for
    // repeated codes.
    await see(bill, 5000);
    expect(onReceivedData).toHaveBeenCalledTimes(1);
    act(() => screen.getByText('OK').click());
    await see(bill);
    expect(onReceivedData).toHaveBeenCalledTimes(2);
  });

  it('explains what to do without a camera, and tries again', async () => {
    start({});
    const first = camera;
    act(() => camera.onState('refused', true));
    expect(screen.queryByText('Lanterna')).toBeNull();
    act(() => screen.getByText('Permitir a câmera').click());
    expect(camera).not.toBe(first);
    act(() => camera.onState('ready', true));
    expect(screen.queryByText('Permitir a câmera')).toBeNull();
    expect(screen.getByText('Lanterna')).toBeTruthy();
  });
});

// For the QR code, 0.8 * 400 = 320 is smaller than 0.6 * 800 = 480, so the side is 320. The cheque
// gets 400 / 4 = 100 by 0.8 * 800 = 640.
it.each([
  ['qrCode', { width: 400, height: 800 }, { width: 320, height: 320 }],
  ['checkDeposit', { width: 400, height: 800 }, { width: 100, height: 640 }],
] as const)('the frame for %s in a window of %o is %o', (type, window, frame) => {
  expect(readerRectangle(type, window)).toEqual(frame);
});

it("Android finds a bar code in a single picture, although it sees the bill's QR code all the time", async () => {
  android.request.mockResolvedValue('granted');
  const onRead = vi.fn();
  render(<CameraOfPhone codes={['itf']} torch={false} onRead={onRead} onState={() => {}} />);
  // Lets the permission's promise settle, because `phone` is only set once the library's camera is
  // drawn.
  await wait();
  showToAndroid([['qr'], ['qr'], ['qr', 'itf'], ['qr']]);
  expect(onRead).toHaveBeenCalledExactlyOnceWith({ type: 'itf', data: 'itf' });
});

const checkDeviceCameraAuthorizationStatus = vi.fn();
/**
 * Shows the hook's result as text. It is undefined until Android has answered, which appears as
 * "asking".
 */
const Shown = () => <>{useCameraPermission({ current: { checkDeviceCameraAuthorizationStatus } }) ?? 'asking'}</>;
const wait = (ms = 0) => act(() => vi.advanceTimersByTimeAsync(ms));

it.each([
  [true, 'granted'],
  [false, 'blocked'],
])('an iPhone shows its camera at once, and after the answer %s the permission is %s', async (answer, shown) => {
  // The hook reads `Platform.OS` while it runs, so this must come before the render. The next line
  // restores Android even if the test fails.
  Object.assign(Platform, { OS: 'ios' });
  onTestFinished(() => void Object.assign(Platform, { OS: 'android' }));
  // The reset removes the calls and answers of the previous case, so that the count below starts
  // at 0.
  checkDeviceCameraAuthorizationStatus.mockReset().mockResolvedValueOnce(-1).mockResolvedValue(answer);
  const { container } = render(<Shown />);
  await wait(1500);
  expect(container.textContent).toBe('granted');
  // The check at 1000 ms got -1 and went on. The one at 2000 ms gets a boolean and stops the
  // timer, so there are 2 calls in all.
  await wait(10_000);
  expect([container.textContent, checkDeviceCameraAuthorizationStatus.mock.calls.length]).toEqual([shown, 2]);
});

describe('the permission on Android', () => {
  it.each<[PermissionStatus, string]>([
    ['granted', 'granted'],
    ['denied', 'refused'],
    ['never_ask_again', 'blocked'],
  ])('"%s" is %s', async (answer, shown) => {
    android.request.mockResolvedValue(answer);
    const { container } = render(<Shown />);
    await wait();
    expect(container.textContent).toBe(shown);
  });

  it('is checked again until the customer has given it or the reader closes', async () => {
    android.request.mockResolvedValue('denied');
    android.check.mockResolvedValue(false);
    const { container, unmount } = render(<Shown />);
    // Enough for two checks, 5000 ms apart, which both find no permission. The third one below
    // finds it.
    await wait(10_000);
    expect(container.textContent).toBe('refused');
    android.check.mockResolvedValue(true);
    await wait(5000);
    expect(container.textContent).toBe('granted');
    unmount();

    const other = render(<Shown />);
    await wait();
    // Only forgets the calls so far. The request still answers "denied", so this second reader is
    // checking regularly too when it closes.
    android.check.mockClear();
    other.unmount();
    await wait(60_000);
    expect(android.check).not.toHaveBeenCalled();
  });
});
