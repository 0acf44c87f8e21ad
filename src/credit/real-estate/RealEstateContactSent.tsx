import type { ScreenProps } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';

export default function RealEstateContactSent({ navigation }: ScreenProps) {
  const close = () => navigation.popToTop();
  return (
    <ResultScreen
      title="Pedido de contato enviado"
      text="Nossa equipe de crédito imobiliário vai ligar para você."
      onClose={close}
      next={{ label: 'Voltar ao crédito imobiliário', onPress: close }}
    />
  );
}
