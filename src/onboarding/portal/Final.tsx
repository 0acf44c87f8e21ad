import { switchToCompanyOpening } from '@/base';
import { KovBundleNavigation } from '@/core/bundles';
import { routeTo, type ScreenProps } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';

const close = () => KovBundleNavigation.closeBundle();

/** The next screen saves the company's key on this phone and opens the login. */
export default function Final({ route: { params } }: ScreenProps<{ cnpj?: string }>) {
  return (
    <ResultScreen
      title="Pedido concluído"
      text="Para entrar, use a chave que vem para este celular e as senhas que você criou ao fazer o pedido."
      next={{ label: 'Acessar a conta', onPress: () => void switchToCompanyOpening(routeTo('Tracking', params)) }}
      onClose={close}
    />
  );
}
