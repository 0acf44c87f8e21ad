import { KovBundleNavigation } from '@/core/bundles';
import type { ScreenProps } from '@/core/navigation';
import { StringUtil } from '@/core/text';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { accountDetails } from '../ending/account';
import { logInWith } from '../guided/logInWith';

export default function GuardixUserInfoList({ navigation, route: { params } }: ScreenProps<{ agencia: string; conta: string }>) {
  const [agencia, conta] = [params.agencia, params.conta].map((each) => StringUtil.adjustBranchOrAccountDigitVerifier(each));
  return (
    <ResultScreen
      navigation={navigation}
      title="Sua poupança social está aberta"
      text="Para entrar, use estes números e a senha de 8 números."
      details={accountDetails({ agencia, conta })}
      next={{ label: 'Acessar minha poupança', onPress: () => logInWith({ agencia, conta }) }}
      onClose={() => KovBundleNavigation.closeBundle()}
    />
  );
}
