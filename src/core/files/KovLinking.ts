import { Linking } from 'react-native';
import { KovError } from '@/core/errors';

// Pages, calls and messages, and the apps that the bank's own screens lead to. Addresses come from
// servers too, so nothing else is handed to the phone.
const OPENED = ['https', 'http', 'tel', 'mailto', 'whatsapp', 'market', 'itms-apps'];

export const KovLinking = {
  async openURL(url: string): Promise<void> {
    const address = String(url ?? '').trim();
    const scheme = /^([a-z][a-z\d+.-]*):/i.exec(address)?.[1].toLowerCase() ?? '';
    if (!OPENED.includes(scheme)) throw new KovError('Não foi possível abrir este endereço.');
    await Linking.openURL(scheme === 'tel' ? telephone(address) : address);
  },
};

/** Only a number is dialled: "*" and "#" would be commands to the phone. */
function telephone(address: string): string {
  const number = address.replace(/^tel:\/*/i, '').replace(/(?!^\+)\D/g, '');
  if (!/\d/.test(number)) throw new KovError('Não há um número para ligar.');
  return `tel:${number}`;
}
