import { KovBundleNavigation } from '@/core/bundles';
import { KovNavigation } from '@/core/navigation';
import type { OpenedAccount } from '../ending/account';

/** The login is the base bundle's, so the journey's own closes first. Only the password is left to type. */
export function logInWith({ agencia, conta }: OpenedAccount): void {
  KovBundleNavigation.goBackToLoginBundle();
  KovNavigation.navigation?.navigate('NewAccount', {
    tipoPessoaSelectedOption: 'pf',
    formParameters: { branch: agencia, account: conta },
  });
}
