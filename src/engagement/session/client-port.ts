import { BUNDLES } from '@/core/bundles';
import { bringCode } from '@/core/bundles/BundleManager';

type Client = typeof import('./broker');

let load: (() => Promise<Client>) | undefined;

export function registerClient(given: () => Promise<Client>): void {
  load = given;
}

/** The MQTT client is large and the base bundle is loaded at every start, so the client has a bundle of its own. */
export async function bringClient(): Promise<Client> {
  if (!load) await bringCode(BUNDLES.MQTT);
  if (!load) throw new Error('The MQTT client is not on this phone');
  return load();
}
