import { Linking } from 'react-native';
import { kit } from '@/core/ports';

/** Opens the phone's dialer with the number of `params.url`. */
export class OpenDialerAction {
  constructor(readonly params: { url: string }) {}

  async execute(): Promise<void> {
    try {
      const number = String(this.params.url)
        .trim()
        .replace(/(?!^\+)\D/g, '');
      await Linking.openURL(`tel://${number}`);
    } catch {
      kit().KovAlert.alert('Erro ao tentar realizar ação de Abrir Discador', 'ERROR');
    }
  }
}
