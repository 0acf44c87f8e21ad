import { BundleManager } from '@/core/bundles';
import { deviceStatus } from '@/core/device';
import type { Navigate } from '@/core/navigation';
import type { UncheckedNavigate } from '@/core/records';
import {
  alertWithoutConsult,
  MSG_ERROR_QUERY_FINANCIAL_TRANSACTION_STATUS,
  proceedAfterAsking,
  proceedIfAuthorized,
  proceedNow,
} from './gate';
import { chooseRelease, isReleasedHere, startEmergencyRelease, startRelease } from './release';
import { askStatus, isAuthorized, isWithoutConsult, readReleaseChannels, statuses } from './status';

interface BundleOptions {
  screen?: string;
  params?: object;
}

function openScreen(screen?: string, navigate?: Navigate, params?: object) {
  if (screen) (navigate as UncheckedNavigate | undefined)?.(screen, params);
}
const openBundle = (bundle: string, screen?: string, options?: BundleOptions) =>
  BundleManager.openBundle(bundle, options, screen);

/** Guards every screen that moves money: opens it only on a device that the bank has released. */
export const AuthorizedBundleNavigation = {
  ...statuses,
  MSG_ERROR_QUERY_FINANCIAL_TRANSACTION_STATUS,

  // The ids that the device-risk services gave to this device and session.
  get deviceId() {
    return deviceStatus.deviceId;
  },
  set deviceId(id) {
    deviceStatus.deviceId = id;
  },
  get vskSessionId() {
    return deviceStatus.vskSessionId;
  },
  set vskSessionId(id) {
    deviceStatus.vskSessionId = id;
  },

  isAuthorized,
  isNotAuthorized: () => !isAuthorized(),
  isWithoutConsult,
  alertWithoutConsult,

  /** Refreshes the status before it calls back. The callback must read the status itself. */
  async checkAuthorization(callback: () => void): Promise<void> {
    void askStatus().then(() => callback());
  },

  proceedIfAuthorized,
  /** True if the screen opened at once. If the bank has to be asked first, the result is false and the screen opens later. */
  navigate: (screen: string, navigate: Navigate, params?: object) =>
    proceedNow(() => openScreen(screen, navigate, params), navigate),
  navigateBundle: (bundle: string, screen?: string, options?: BundleOptions, navigate?: Navigate) =>
    proceedNow(() => openBundle(bundle, screen, options), navigate),

  /** Always asks the bank, even if the status is known. Without a target it only refreshes the status. */
  actionCheckAuthorization(target?: string | (() => void), navigate?: Navigate, params?: object): void {
    const open = typeof target === 'function' ? target : () => openScreen(target, navigate, params);
    void proceedAfterAsking(open, navigate);
  },
  actionCheckAuthorizationBundleNavigation: (bundle: string, screen?: string, options?: BundleOptions, navigate?: Navigate) =>
    proceedAfterAsking(() => openBundle(bundle, screen, options), navigate),
  actionAuthorized: openScreen,
  actionBundleNavigationAuthorized: openBundle,
  actionNotAuthorized: (navigate?: Navigate, _params?: object): void => startRelease(navigate),

  _isNewDigitalReleaseFlow: isReleasedHere,
  requestComputerIndicator: readReleaseChannels,
  actionNewEmergencialLogin: startEmergencyRelease,
  actionProceedExecutionNewEmergencialLogin: chooseRelease,
};
