import { type ReactNode, useEffect } from 'react';
import { initialWindowMetrics, SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';
import { watchScreenReader } from './AccessibilityUtil';
import { followMotionSetting } from './motion';
import { getDeviceDimensions, IS_IOS, PlatformUtil } from './platform';

const NONE = { top: 0, bottom: 0, left: 0, right: 0 };
let insets = initialWindowMetrics?.insets ?? NONE;

export const KovDeviceInfo = {
  /** They follow rotation: read them while drawing. */
  get safeAreaInsets() {
    return insets;
  },
  /** There is a bottom inset that screens must fill. */
  get needsSafeArea(): boolean {
    return insets.bottom > 0;
  },
  /** The phone knows its owner by the face, not by a finger: no home button, so there is a bottom inset. */
  get isIphoneX(): boolean {
    return IS_IOS && !PlatformUtil.isIPAD && insets.bottom > 0;
  },
};

/** Stands around all screens and keeps what is known about the device up to date. */
export function DeviceFrame({ children }: { children: ReactNode }) {
  useEffect(watchScreenReader, []);
  useEffect(followMotionSetting, []);
  // Without first measures nothing would be drawn until the phone has told its own.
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
