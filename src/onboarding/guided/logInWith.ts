import { KovBundleNavigation } from '@/core/bundles';
import { KovNavigation } from '@/core/navigation';
import type { OpenedAccount } from '../ending/account';

/** The login screen belongs to the base bundle, so close this bundle first. The customer then only has to enter the password. */
export function logInWith({ agencia, conta }: OpenedAccount): void {
  KovBundleNavigation.goBackToLoginBundle();
  KovNavigation.navigation?.navigate('NewAccount', {
    tipoPessoaSelectedOption: 'pf',
    formParameters: { branch: agencia, account: conta },
  });
}
