/*
 * Shows the bare brand surface after mounting while `start()` runs, and the login screen when its
 * promise resolves.
 */
import { useEffect, useState } from 'react';
import { BrandScreen } from './BrandScreen';
import { LoginScreen } from './LoginScreen';
import { start } from './start';

/** The application's first screen. */
export default function LoginContainer() {
  const [ready, setReady] = useState(false);
  useEffect(() => {
    start().then(() => setReady(true));
  }, []);
  return ready ? <LoginScreen /> : <BrandScreen />;
}
