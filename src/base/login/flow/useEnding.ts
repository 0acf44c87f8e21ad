import { useEffect, useState } from 'react';
import { KovNavigation } from '@/core/navigation';
import type { LoginEnding } from './ending';

/** Parameters that callers pass when they open a login screen. */
export interface EndingParams extends LoginEnding {
  /** If the customer leaves without logging in, `onDismiss` and `onLoginFail` are called. */
  onDismiss?(): void;
  onLoginFail?(): void;
}

/** Prepares the ending that the caller wants. Closing the screen without a login counts as dismissed. */
export function useEnding(
  { onDismiss, onLoginFail, onLoginSuccess, closeLogin, ...rest }: EndingParams,
  routeKey: string,
): LoginEnding {
  const [ending] = useState(() => {
    let loggedIn = false;
    return {
      ...rest,
      closeLogin: closeLogin ?? (() => closeFrom(routeKey)),
      onLoginSuccess(home: object) {
        loggedIn = true;
        onLoginSuccess?.(home);
      },
      leave() {
        if (loggedIn) return;
        onDismiss?.();
        onLoginFail?.();
      },
    };
  });
  useEffect(() => ending.leave, [ending]);
  return ending;
}

/** Closes a login screen, and those that were opened above it. */
function closeFrom(routeKey: string) {
  const { navigation } = KovNavigation;
  const routes = (navigation?.getState().routes ?? []) as { key?: string }[];
  navigation?.pop(routes.length - routes.findIndex(({ key }) => key === routeKey));
}
