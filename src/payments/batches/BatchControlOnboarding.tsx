/*
 * Shows the five tutorial pages about payment batches in the order of the array. The closing
 * control and the final button share one handler that goes back to the previous screen; the last
 * page has text but no illustration.
 */
import type { ScreenProps } from '@/core/navigation';
import { TutorialScreen } from '@/journeys/pages/TutorialScreen';

const TUTORIAL_DATA = [
  { illustration: 'tutorial-1', text: 'Acompanhe todos os lotes de pagamento da sua empresa' },
  { illustration: 'tutorial-2', text: 'Busque pelo nome e filtre por período e situação' },
  { illustration: 'tutorial-3', text: 'Veja o que já foi assinado e o que ainda espera' },
  { illustration: 'tutorial-4', text: 'Compartilhe o comprovante de cada lançamento pago' },
  { text: 'Agora é\nsó utilizar!' },
];

export default function BatchControlOnboarding({ navigation }: ScreenProps) {
  const close = () => navigation.goBack();
  return <TutorialScreen onBrand pages={TUTORIAL_DATA} end={{ label: 'VAMOS LÁ', onPress: close }} onClose={close} />;
}
