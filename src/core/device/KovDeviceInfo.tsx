import { type ReactNode, useEffect } from 'react';
import { initialWindowMetrics, SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';
import { watchScreenReader } from './AccessibilityUtil';
import { followMotionSetting } from './motion';
import { getDeviceDimensions, IS_IOS, PlatformUtil } from './platform';

const NONE = { top: 0, bottom: 0, left: 0, right: 0 };
let insets = initialWindowMetrics?.insets ?? NONE;

export const KovDeviceInfo = {
  /** Changes when the phone is rotated, so read it while drawing and don't keep it. */
  get safeAreaInsets() {
    return insets;
  },
  get needsSafeArea(): boolean {
    return insets.bottom > 0;
  },
  /** Detects iPhones with face recognition: they have no home button, and so an inset at the bottom. */
  get isIphoneX(): boolean {
    return IS_IOS && !PlatformUtil.isIPAD && insets.bottom > 0;
  },
};

/** Wraps all screens, and keeps the information about the device up to date. */
export function DeviceFrame({ children }: { children: ReactNode }) {
  useEffect(watchScreenReader, []);
  useEffect(followMotionSetting, []);
  // Without initial measures, nothing would be drawn until the phone reports its own.
  const metrics = initialWindowMetrics ?? { insets: NONE, frame: { x: 0, y: 0, ...getDeviceDimensions() } };
  return (
    <SafeAreaProvider initialMetrics={metrics}>
      <Keeper>{children}</Keeper>
    </SafeAreaProvider>
  );
}

function Keeper({ children }: { children: ReactNode }) {
  insets = useSafeAreaInsets();
  return children;
}
