import { useLayoutEffect } from 'react';
import { KovUser } from '@/core/user';
import { checkConnection } from '../engine';
import { engineSettings } from '../pilot';
import { currentSession, useSession } from '../session';

/**
 * The session, for a screen that needs it. A link or a shortcut leads there right after the login, while the engine still gives
 * way to the home: then it starts now. Nothing for a customer who has none.
 */
export function useEngine() {
  useLayoutEffect(() => {
    if (!currentSession() && KovUser.isUserLoggedIn()) checkConnection(engineSettings(), true);
  }, []);
  return useSession();
}
