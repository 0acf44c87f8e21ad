import { useEffect, useState } from 'react';
import { KovNavigation } from '@/core/navigation';
import type { Ending } from './ending';

/** What callers give to a login screen that they open. */
export interface EndingParams extends Ending {
  /** Both are called when the customer left without logging in. */
  onDismiss?(): void;
  onLoginFail?(): void;
}

/** The ending that the caller of a login screen asked for. Who leaves the screen otherwise has dismissed it. */
export function useEnding(
  { onDismiss, onLoginFail, onLoginSuccess, closeLogin, ...rest }: EndingParams,
  routeKey: string,
): Ending {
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

/** The login may have opened screens above itself. */
function closeFrom(routeKey: string) {
  const { navigation } = KovNavigation;
  const routes = (navigation?.getState().routes ?? []) as { key?: string }[];
  navigation?.pop(routes.length - routes.findIndex(({ key }) => key === routeKey));
}
