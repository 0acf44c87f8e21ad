import { Linking, Platform } from 'react-native';
import { KovError } from '@/core/errors';

// Addresses also come from servers, so only these schemes are handed to the phone: web pages, calls, messages, and the stores
// that our screens link to.
const OPENED = ['https', 'http', 'tel', 'mailto', 'whatsapp', 'market', 'itms-apps'];

export const KovLinking = {
  async openURL(url: string): Promise<void> {
    const address = String(url ?? '').trim();
    const scheme = /^([a-z][a-z\d+.-]*):/i.exec(address)?.[1].toLowerCase() ?? '';
    if (!OPENED.includes(scheme)) throw new KovError('Não foi possível abrir este endereço.');
    await Linking.openURL(scheme === 'tel' ? telephone(address) : Platform.OS === 'web' ? pageOf(address) : address);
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
