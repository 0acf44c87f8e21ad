/*
 * Final screen of the account opening: it shows the branch and account number from the route's
 * parameters and offers to log in with them. Closing it instead closes the whole bundle.
 */
import { KovBundleNavigation } from '@/core/bundles';
import type { ScreenProps } from '@/core/navigation';
import { Note } from '@/journeys/pages/Note';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import type { OpenedAccount } from '../ending/account';
import { logInWith } from '../guided/logInWith';

export default function AccountDataInput({ route }: ScreenProps<OpenedAccount>) {
  // Both are joined into one detail, so "1234" and "56789" read "1234 / 56789". `logInWith` gets
  // the complete parameters, not just these two.
  const { agencia, conta } = route.params;
  return (
    <ResultScreen
      lead="Pronto! Cadastro concluído."
      title="Agora é só acessar o app e concluir a contratação."
      text="Já aprovamos o seu cadastro e criamos uma conta digital pra você acessar o app Kov."
      details={[{ label: 'Agência / Conta corrente', value: `${agencia} / ${conta}` }]}
      next={{ label: 'Acessar', onPress: () => logInWith(route.params) }}
      onClose={() => KovBundleNavigation.closeBundle()}
    >
      <Note>Acesse o app Kov com sua agência, conta e a senha de 8 números.</Note>
    </ResultScreen>
  );
}
