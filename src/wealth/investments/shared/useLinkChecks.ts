import { useEffect, useState } from 'react';
import { passGate } from '@/core/authorisation';
import { BUNDLES } from '@/core/bundles';
import { KovNavigation, type Navigation } from '@/core/navigation';
import { open } from '@/core/open';
import { NavigationTypes } from '@/core/records';
import { KovUser } from '@/core/user';

/**
 * Whoever writes a link may leave out login and device check, which the way from the home has. The screen makes up for them,
 * and shows nothing until it gets true.
 */
export function useLinkChecks(isLink: unknown, route: { name: string; params?: object }, navigation: Navigation): boolean {
  const [mayShow, setMayShow] = useState(!isLink);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the link has opened the screen
  useEffect(() => {
    if (mayShow) return;
    if (KovUser.isUserLoggedIn()) {
      void passGate(navigation.navigate).then((passes) => (passes ? setMayShow(true) : leaveIfInFront()));
      return;
    }
    KovNavigation.goBackOrCloseBundle();
    const checks = { loginRequired: true, checkAuthorization: true };
    void open({
      type: NavigationTypes.SCREEN,
      targetBundle: BUNDLES.INVESTIMENTO,
      target: route.name,
      params: route.params,
      ...checks,
    });

    /** The release of the device may have opened above it. */
    function leaveIfInFront() {
      if (navigation.getState().routes.at(-1)?.name === route.name) KovNavigation.goBackOrCloseBundle();
    }
  }, []);
  return mayShow;
}
