import { type ReactNode, useEffect } from 'react';
import { start } from '@/base/login/flow/start';
import { runningBundles } from '@/core/bundles';
import { changeTheme, followCustomer, getInitialTheme } from '../shared/theme';

/** Until then the phone is busy with showing the login. */
const CUSTOMER_COMES_FIRST = 1000;

/** Stands around all screens of the base bundle, from the start of the application to its end. */
export function LoginAppRoot({ children }: { children: ReactNode }) {
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    start().then(
      () => {
        const theme = getInitialTheme(runningBundles()[0]?.params ?? {});
        if (theme) changeTheme(theme);
        timer = setTimeout(() => import('./start-up').then(({ startUp }) => startUp()), CUSTOMER_COMES_FIRST);
      },
      () => {}, // the login tells of it, and tries again
    );
    const stop = followCustomer();
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, []);
  return children;
}
