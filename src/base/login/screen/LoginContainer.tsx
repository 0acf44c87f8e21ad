import { useEffect, useState } from 'react';
import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { start } from '../flow/start';
import { BrandScreen } from './BrandScreen';
import { LoginScreen } from './LoginScreen';

interface Props {
  /** With `quickLogin` the password can be typed at once. */
  route: { params?: { quickLogin?: boolean } };
}

/** The application's first screen. */
export default function LoginContainer({ route: { params } }: Props) {
  const [state, setState] = useState<'starting' | 'ready' | Error>('starting');
  useEffect(() => {
    start().then(() => setState('ready'), setState);
  }, []);
  if (state instanceof Error) throw state; // the screen then offers to try again
  if (state === 'starting') return <BrandScreen />;
  return <LoginScreen accounts={accounts.getAllAccounts()} autoFocus={params?.quickLogin} />;
}
