/*
 * Ends the social savings journey with the details of the new account, taken from the route
 * params. The same params serve to log in. Closing ends the whole bundle, because the terms screen
 * left no earlier route to return to.
 */
import { KovBundleNavigation } from '@/core/bundles';
import type { ScreenProps } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { accountDetails, type OpenedAccount } from '../ending/account';
import { logInWith } from '../guided/logInWith';

export default function GuardixUserInfoList({ route: { params } }: ScreenProps<OpenedAccount>) {
  return (
    <ResultScreen
      title="Sua poupança social está aberta"
      text="Para entrar, use estes números e a senha de 8 números."
      details={accountDetails(params)}
      next={{ label: 'Acessar minha poupança', onPress: () => logInWith(params) }}
      onClose={() => KovBundleNavigation.closeBundle()}
    />
  );
}
