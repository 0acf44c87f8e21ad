import { KovBundleNavigation } from '@/core/bundles';
import { KovError, LoginEnded } from '@/core/errors';
import { KovNavigation } from '@/core/navigation';
import { alertError } from '@/journeys/task/run';
import { wayOut } from '@/journeys/task/wayOut';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { DEFAULT_ERROR_MESSAGE } from './answers';
import { parseServerErrorText } from './texts';

export const closeBundle = () => KovBundleNavigation.closeBundle();

export function tellFailure(error: Error, then?: () => void, title?: string) {
  if (error instanceof LoginEnded) return;
  if (wayOut(error)) return alertError(error);
  // For other errors, which are our own mistakes, the alert finds the words.
  const told = error instanceof KovError ? parseServerErrorText(error) || DEFAULT_ERROR_MESSAGE : error;
  KovAlert.alert(told, 'ERROR', title, then);
}

/** Where the customer is after an error: outside the bundle, on the previous screen, or on the same one. */
export const exits = {
  close: closeBundle,
  back() {
    const { navigation } = KovNavigation;
    if (navigation && navigation.getState().routes.length > 1) navigation.pop();
    else closeBundle();
  },
  stay: undefined,
};

/** Show an error, and take the customer to one of the `exits`. */
export const PensionExceptions = {
  close: (error: Error) => tellFailure(error, exits.close),
  back: (error: Error) => tellFailure(error, exits.back),
  stay: (error: Error, title?: string) => tellFailure(error, exits.stay, title),
};
