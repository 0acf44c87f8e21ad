import { useState } from 'react';
import { KovBundleNavigation } from '@/core/bundles';
import type { ScreenProps } from '@/core/navigation';
import { KovRNEventEmitter } from '@/core/shell';
import { LOGIN_MODE, type LoginModalParams } from '../flow/login-mode';
import { useEnding } from '../flow/useEnding';
import { BrandHeader } from './BrandHeader';
import { LoginScreen } from './LoginScreen';
import { accountsFor, formLimits } from './wanted-account';

/** The login, opened above the screen that needs it. */
export default function LoginModal({ navigation, route: { key = '', params } }: ScreenProps<LoginModalParams>) {
  const ending = useEnding({ ...params, ...formLimits(params) }, key);
  const [accounts] = useState(() => accountsFor(params));

  function leave() {
    if (navigation.canGoBack()) return navigation.goBack();
    // A native screen has opened the login.
    KovRNEventEmitter.closeNativeAppsFromConteiner();
    KovBundleNavigation.closeBundle();
  }

  return (
    <LoginScreen
      accounts={accounts}
      ending={ending}
      only={params.loginMode === LOGIN_MODE.LOGIN_WITH_ACCOUNT_MODE}
      selection={params.loginMode === LOGIN_MODE.SELECT_ACCOUNT_MODE ? (params.loginModeParameters ?? {}) : undefined}
      header={<BrandHeader isModal title={params.navigationHeaderTitle} onLeave={leave} />}
    />
  );
}
