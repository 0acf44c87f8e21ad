/**
 * Declares what screens can learn from the device: its safe area, screen reader, platform, size
 * and location, along with the device-risk services. Most of it is read synchronously and shows
 * what is known at that moment, while the calls in `KovUtils` that return promises have to be
 * awaited.
 */
export const KovDeviceInfo: {
  readonly safeAreaInsets: { top: number; bottom: number; left: number; right: number };  // everywhere
  readonly needsSafeArea: boolean;  // everywhere: there is a bottom inset
  readonly isIphoneX: boolean;  // face recognition in place of a fingerprint
};
/**
 * `sharedInstance` can be called or used directly as an object, with the same methods.
 */
export const AccessibilityUtil: ScreenReader & { sharedInstance: (() => ScreenReader) & ScreenReader };  // everywhere
interface ScreenReader {
  isScreenReaderEnabled(): boolean;  // everywhere
  focusOnView(view: unknown, waitMs?: number): void;  // everywhere
}
export const IS_ANDROID: boolean; export const IS_IOS: boolean; export const PlatformUtil: { isIPAD: boolean };
export function getDeviceDimensions(): { width: number; height: number };
export const KovUtils: { getTouchType(): Promise<string>; restartTouchTypeCapture(): void; initializeVskSdk(): Promise<void>;
  getIdSessionVsk(): Promise<string>; generateTokenForDeviceLogin(): Promise<void>; initializaVskIncognia(): Promise<void>;
  clearIncogniaAccountId(): void };
export const DeviceRiskSettings: { isEnabled(): boolean; isFallbackEnable(): boolean; BlockTMX(): boolean;
  isIncogniaEnabled(): boolean; storeVskSessionId(id?: string): void };  // VskDeviceRisk is the same object
export const PhoneLocation: { getLatitude(): number | undefined; getLongitude(): number | undefined };

/**
 * Keeps `ScreenReader` local, since a declaration file would otherwise export it too.
 */
export {};
