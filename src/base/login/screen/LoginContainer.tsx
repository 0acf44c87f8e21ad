import { useEffect, useState } from 'react';
import { AccountManagerPersistenceAS as accounts, modeOf } from '@/core/accounts';
import { FeatureFlag } from '@/core/features';
import { start } from '../flow/start';
import { BrandScreen } from './BrandScreen';
import { LoginScreen } from './LoginScreen';

interface Props {
  /** With `quickLogin` the password can be typed at once. */
  route: { params?: { quickLogin?: boolean; safeMode?: boolean } };
}

/** The application's first screen. */
export default function LoginContainer({ route: { params } }: Props) {
  const [state, setState] = useState<'starting' | 'ready' | Error>('starting');
  useEffect(() => {
    start().then(() => setState('ready'), setState);
  }, []);
  useEffect(() => {
    if (state === 'ready') import('../flow/afterStart').then(({ afterStart }) => afterStart());
  }, [state]);
  if (state instanceof Error) throw state; // the screen then offers to try again
  if (state === 'starting') return <BrandScreen />;

  const known = accounts.getAllAccounts();
  if (params?.safeMode || FeatureFlag.isFeatureEnabled('SAFE_MODE')) {
    return <LoginScreen accounts={known.filter((account) => modeOf(account) === 'PF')} ending={{ safeMode: true }} />;
  }
  return <LoginScreen accounts={known} autoFocus={params?.quickLogin} />;
}
