import { useEffect, useState } from 'react';
import { passGate } from '@/core/authorisation';
import { BUNDLES } from '@/core/bundles';
import { KovNavigation, type Navigation } from '@/core/navigation';
import { open } from '@/core/open';
import { NavigationTypes } from '@/core/records';
import { KovUser } from '@/core/user';

/**
 * Links can open a screen without the login and device checks that usually come before it. This hook runs them. The screen must
 * show nothing until it returns true.
 */
export function useLinkChecks(isLink: unknown, route: { name: string; params?: object }, navigation: Navigation): boolean {
  const [mayShow, setMayShow] = useState(!isLink);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, when the link has opened the screen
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
      target: route.name,
      params: route.params,
      targetBundle: BUNDLES.INVESTIMENTO,
      ...checks,
    });

    /** Does nothing if the screen for authorising the phone is now on top. */
    function leaveIfInFront() {
      if (navigation.getState().routes.at(-1)?.name === route.name) KovNavigation.goBackOrCloseBundle();
    }
  }, []);
  return mayShow;
}
