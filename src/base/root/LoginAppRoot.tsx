import { type ReactNode, useEffect } from 'react';
import { start } from '@/base/login/flow/start';
import { runningBundles } from '@/core/bundles';
import { untilLoaded } from '@/core/state';
import { changeTheme, followCustomer, getInitialTheme } from '../shared/theme';
import { followEngagement } from './engagement';

/** Wait until the login is visible before doing other work. */
const CUSTOMER_COMES_FIRST = 1000;

/** Wraps all screens of the base bundle, for as long as the application runs. */
export function LoginAppRoot({ children }: { children: ReactNode }) {
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const showTheme = () => {
      const theme = getInitialTheme(runningBundles()[0]?.params ?? {});
      if (theme) changeTheme(theme);
    };
    void start()
      .then(showTheme, () => {}) // the login shows the error and tries again
      .then(() => {
        timer = setTimeout(() => untilLoaded(() => import('./start-up')).then(({ startUp }) => startUp()), CUSTOMER_COMES_FIRST);
      });
    const stopTheme = followCustomer();
    // From the beginning: whoever logs in quickly may already be on the screen that the service invites them from.
    const stopEngagement = followEngagement();
    return () => {
      clearTimeout(timer);
      stopTheme();
      stopEngagement();
    };
  }, []);
  return children;
}
