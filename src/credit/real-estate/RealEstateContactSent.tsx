/*
 * Confirms that the contact request was sent; closing it returns to the first screen of the stack.
 */
import type { ScreenProps } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';

export default function RealEstateContactSent({ navigation }: ScreenProps) {
  return (
    <ResultScreen
      title="Pedido de contato enviado"
      text="Nossa equipe de crédito imobiliário vai ligar para você."
      onClose={() => navigation.popToTop()}
      next={{ label: 'Voltar ao crédito imobiliário' }}
    />
  );
}
