import { Suspense, useEffect, useState } from 'react';
import { View } from 'react-native';
import { accountAtStart, type Start } from '@/base/shared/accountAtStart';
import { type AccountRecord, allAccounts } from '@/core/accounts';
import { KovPerformance } from '@/core/analytics';
import { FeatureFlag } from '@/core/features';
import type { ScreenProps } from '@/core/navigation';
import { late, untilLoaded } from '@/core/state';
import { useTokens } from '@/design-system/theme';
import { start } from '../flow/start';
import { LoginScreen } from './LoginScreen';

/** Wait until the login is visible before doing other work. */
const CUSTOMER_COMES_FIRST = 300;

const SafeModeLogin = late(() => import('../safe-mode/SafeModeLogin'));

/** `quickLogin` starts the login at once, `chooseAccess` first lets the customer choose an account. */
type Props = ScreenProps<Start & { quickLogin?: boolean; chooseAccess?: boolean; safeMode?: boolean }>;

/** Starts with the account that the phone has named. */
function orderedAccounts(start: Start = {}) {
  const stored = allAccounts();
  const named = start.number && accountAtStart(start)?.idAccount;
  const isNamed = ({ idAccount }: AccountRecord) => idAccount === named;
  return [...stored.filter(isNamed), ...stored.filter((account) => !isNamed(account))];
}

/** The application's first screen. */
export default function LoginContainer({ navigation, route: { params } }: Props) {
  const { ColorBackgroundHighlightDefault } = useTokens();
  const [state, setState] = useState<'starting' | 'ready' | Error>('starting');
  useEffect(() => {
    start().then(() => setState('ready'), setState);
  }, []);
  // An account may have been removed in the meantime.
  const [, redraw] = useState({});
  useEffect(() => navigation.addListener('focus', () => redraw({})), [navigation]);
  useEffect(() => {
    if (state !== 'ready') return;
    // At once or, without a connection, only before the next login. Later it would end what a visitor has begun, such as a new password.
    import('../flow/session').then(({ sessionEnded }) => sessionEnded()).catch(() => {});
    KovPerformance.getInstance().stopTrace('BUNDLE_LOGIN_OPEN');
    setTimeout(async () => {
      const [{ afterStart }, { refreshParameters }] = await untilLoaded(() =>
        Promise.all([import('../flow/afterStart'), import('../flow/parameters')]),
      );
      afterStart();
      await refreshParameters();
      redraw({}); // the new parameters may start or end the safe mode
    }, CUSTOMER_COMES_FIRST);
  }, [state]);
  if (state instanceof Error) throw state; // the screen then offers to try again
  const empty = <View style={{ flex: 1, backgroundColor: ColorBackgroundHighlightDefault }} />;
  if (state === 'starting') return empty;
  if (params?.safeMode || FeatureFlag.isFeatureEnabled('SAFE_MODE')) {
    return (
      <Suspense fallback={empty}>
        <SafeModeLogin />
      </Suspense>
    );
  }
  return <LoginScreen accounts={orderedAccounts(params)} quickLogin={params?.quickLogin} asksForAccount={params?.chooseAccess} />;
}
