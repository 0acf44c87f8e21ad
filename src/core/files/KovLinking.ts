import { Linking, Platform } from 'react-native';
import { KovError } from '@/core/errors';
import { openDialer } from '@/core/shell';

// Each application on the phone has its own scheme, for example the wallets and banks with which customers can pay. Addresses also
// come from servers, so these are never handed to the phone: they run scripts, read files, or start any part of an application.
const REFUSED = ['javascript', 'vbscript', 'data', 'blob', 'file', 'content', 'about', 'intent', 'android-app', 'view-source'];

export const KovLinking = {
  async openURL(url: string): Promise<void> {
    const address = String(url ?? '').trim();
    const scheme = /^([a-z][a-z\d+.-]*):/i.exec(address)?.[1].toLowerCase() ?? '';
    if (!scheme || REFUSED.includes(scheme)) throw new KovError('Não foi possível abrir este endereço.');
    try {
      if (scheme === 'tel') await openDialer(telephone(address));
      else await Linking.openURL(Platform.OS === 'web' ? pageOf(address) : address);
    } catch {
      // The phone's own message is in English.
      throw new KovError(
        scheme === 'tel'
          ? `Este aparelho não faz ligações. Ligue de outro para ${address.replace(/^tel:\/*/i, '')}.`
          : 'Nenhum aplicativo deste aparelho abre este endereço.',
      );
    }
  },
};

/** A browser opens an empty page for links to WhatsApp's app, and doesn't report that as a failure. */
const pageOf = (address: string) => address.replace(/^whatsapp:\/\//i, 'https://api.whatsapp.com/');

/** Keeps only digits, because "*" and "#" can be commands to the phone. */
function telephone(address: string): string {
  const number = address.replace(/^tel:\/*/i, '').replace(/(?!^\+)\D/g, '');
  if (!/\d/.test(number)) throw new KovError('Não há um número para ligar.');
  return `tel:${number}`;
}
