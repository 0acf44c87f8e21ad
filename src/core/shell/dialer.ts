import { Linking, Platform } from 'react-native';
import { kit } from '@/core/ports';

/**
 * Opens a "tel:" address. iPhones first ask whether to call, and "Cancelar" counts as a failure. As they can always call, that is the
 * only one.
 */
export async function openDialer(address: string): Promise<void> {
  try {
    await Linking.openURL(address);
  } catch (failure) {
    if (Platform.OS !== 'ios' || Platform.isPad) throw failure;
  }
}

/** Opens the phone's dialer with the number of `params.url`. */
export class OpenDialerAction {
  constructor(readonly params: { url: string }) {}

  async execute(): Promise<void> {
    try {
      const number = String(this.params.url)
        .trim()
        .replace(/(?!^\+)\D/g, '');
      await openDialer(`tel://${number}`);
    } catch {
      kit().KovAlert.alert('Erro ao tentar realizar ação de Abrir Discador', 'ERROR');
    }
  }
}
