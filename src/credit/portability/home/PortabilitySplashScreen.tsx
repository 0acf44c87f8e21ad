/*
 * Introduces loan transfers in three pages. Finishing them records the dismissal and opens the
 * home screen, while closing them records nothing.
 */
import { KovBundleNavigation } from '@/core/bundles';
import type { ScreenProps } from '@/core/navigation';
import { TutorialScreen } from '@/journeys/pages/TutorialScreen';
import { dismissSplash } from '../operations';

const pages = [
  {
    illustration: 'PortabilitySplashScreen_1',
    text: 'Traga seu empréstimo',
    description: 'Quitamos a dívida no outro banco, e você passa a pagar as parcelas aqui.',
  },
  {
    illustration: 'PortabilitySplashScreen_2',
    text: 'Compare antes de decidir',
    description: 'Você vê a nova parcela ao lado da que paga hoje. Pedir não custa nada.',
  },
  {
    illustration: 'PortabilitySplashScreen_3',
    text: 'Nós cuidamos do resto',
    description: 'Tenha em mãos o número do contrato e o saldo devedor.',
  },
];

export default function PortabilitySplashScreen({ navigation }: ScreenProps) {
  // Navigation doesn't wait for the request, so a slow network can't hold the customer here.
  function begin() {
    // If this request fails, the customer simply sees these pages once more.
    dismissSplash().catch(() => {});
    // Replacing keeps the introduction out of the back history. The home screen reads its
    // parameters, so the empty object is needed.
    navigation.replace('PortabilityHome', {});
  }
  // When this is the only route there is nothing to go back to, so the whole bundle closes.
  const close = () => (navigation.getState().routes.length > 1 ? navigation.goBack() : KovBundleNavigation.closeBundle());
  return <TutorialScreen pages={pages} end={{ label: 'Começar', onPress: begin }} onClose={close} />;
}
