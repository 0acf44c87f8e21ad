/*
 * Offers the app a card wallet whose registrations are posted to the sandbox's bank.
 */
import type { NativeModules } from '@/core/shell';
import { HOSTS, WALLET_PATH } from '../hosts';

/** The phone's wallet registers cards with the bank itself. */
export function createWallet(fetch: typeof globalThis.fetch, deviceId: string): NativeModules['KovRNGooglePay'] {
  async function register(card: object): Promise<true | string> {
    const message = { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(card) };
    const reply = await fetch(`https://${HOSTS.CENTRALIZADOR_SERVER}${WALLET_PATH}`, message);
    // True on success, otherwise the error text from the reply's body.
    return reply.ok || (await reply.json()).error;
  }
  return {
    // The caller gets no promise, so a failed request also has to end in the callback.
    addGooglePay: (card, callback) => void register(card).then(callback, () => callback('')),
    canAddCard: (callback) => callback(true),
    retrieveDeviceIdentifier: async () => `carteira-${deviceId}`,
  };
}
