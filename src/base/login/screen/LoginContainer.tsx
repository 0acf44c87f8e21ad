import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { AccountManagerPersistenceAS as accounts, modeOf } from '@/core/accounts';
import { FeatureFlag } from '@/core/features';
import type { Navigation } from '@/core/navigation';
import { useTokens } from '@/design-system/theme';
import { start } from '../flow/start';
import { LoginScreen } from './LoginScreen';

/** Until then the phone is busy with showing the login. */
const CUSTOMER_COMES_FIRST = 300;

interface Props {
  navigation: Navigation;
  /** With `quickLogin` the password can be typed at once, with `chooseAccess` the customer first chooses an account. */
  route: { params?: { quickLogin?: boolean; chooseAccess?: boolean; safeMode?: boolean } };
}

/** The application's first screen. */
export default function LoginContainer({ navigation, route: { params } }: Props) {
  const { ColorBackgroundHighlightDefault } = useTokens();
  const [state, setState] = useState<'starting' | 'ready' | Error>('starting');
  useEffect(() => {
    start().then(() => setState('ready'), setState);
  }, []);
  // The customer may come back from removing an account.
  const [, redraw] = useState({});
  useEffect(() => navigation.addListener('focus', () => redraw({})), [navigation]);
  useEffect(() => {
    if (state !== 'ready') return;
    setTimeout(() => import('../flow/afterStart').then(({ afterStart }) => afterStart()), CUSTOMER_COMES_FIRST);
  }, [state]);
  if (state instanceof Error) throw state; // the screen then offers to try again
  if (state === 'starting') return <View style={{ flex: 1, backgroundColor: ColorBackgroundHighlightDefault }} />;

  const known = accounts.getAllAccounts();
  if (params?.safeMode || FeatureFlag.isFeatureEnabled('SAFE_MODE')) {
    return <LoginScreen accounts={known.filter((account) => modeOf(account) === 'PF')} ending={{ safeMode: true }} />;
  }
  return <LoginScreen accounts={known} autoFocus={params?.quickLogin} asksForAccount={params?.chooseAccess} />;
}
