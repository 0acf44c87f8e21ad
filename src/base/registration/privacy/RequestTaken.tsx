/*
 * Confirms that a request was received and shows its protocol; the button to the list replaces
 * this screen, so going back from there doesn't return to the confirmation.
 */
import type { Navigation } from '@/core/navigation';
import { fact } from '@/journeys/pages/Details';
import { ResultScreen } from '@/journeys/pages/ResultScreen';

export function RequestTaken({ navigation, protocol }: { navigation: Navigation; protocol: string }) {
  return (
    <ResultScreen
      onClose={() => navigation.navigate('MyPrivacyScreen')}
      title="Recebemos seu pedido"
      text="A resposta aparece em Meus pedidos."
      details={fact('Protocolo', protocol)}
      next={{ label: 'Ver meus pedidos', onPress: () => navigation.replace('PrivacyRequests') }}
    />
  );
}
