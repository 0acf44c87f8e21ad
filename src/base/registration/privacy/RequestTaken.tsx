import type { Navigation } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';

export function RequestTaken({ navigation, protocol }: { navigation: Navigation; protocol: string }) {
  return (
    <ResultScreen
      navigation={navigation}
      onClose={() => navigation.navigate('MyPrivacyScreen')}
      title="Recebemos seu pedido"
      text="A resposta aparece em Meus pedidos."
      details={[{ label: 'Protocolo', value: protocol }]}
      next={{ label: 'Ver meus pedidos', onPress: () => navigation.replace('PrivacyRequests') }}
    />
  );
}
