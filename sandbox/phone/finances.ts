import type { NativeModules } from '@/core/shell';
import { FINANCES_PATH, HOSTS } from '../hosts';

/** The phone's finance manager asks the bank itself, because each customer's month begins on another day. */
export function createFinances(fetch: typeof globalThis.fetch): NativeModules['KovRNTesvar'] {
  async function ask(message?: RequestInit): Promise<string> {
    const reply = await fetch(`https://${HOSTS.CENTRALIZADOR_SERVER}${FINANCES_PATH}`, message);
    if (!reply.ok) throw new Error(await reply.text());
    return reply.text();
  }
  return {
    getClientData: (callback) => void ask().then((text) => callback(null, text), callback),
    async changeUserDate(day) {
      await ask({ method: 'POST', headers: { 'Content-Type': 'application/json' }, body: JSON.stringify({ day }) });
    },
  };
}
