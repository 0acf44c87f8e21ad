import { useLayoutEffect } from 'react';
import { KovUser } from '@/core/user';
import { checkConnection } from '../engine';
import { engineSettings } from '../pilot';
import { currentSession, useSession } from '../session';

/**
 * Returns the session for a screen that needs it. The engine starts a little later than the home screen, but a link or a shortcut
 * can open this screen right after the login, so it's started here if necessary. Undefined if the customer isn't allowed to use
 * the engine.
 */
export function useEngine() {
  useLayoutEffect(() => {
    if (!currentSession() && KovUser.isUserLoggedIn()) checkConnection(engineSettings(), true);
  }, []);
  return useSession();
}
