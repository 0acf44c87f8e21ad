import { createServer, runnerImport } from 'vite';
import { root, source, writeBundles } from '../phone/bundles.mjs';
import { startMetro } from '../phone/metro.mjs';
import { startRuntime } from '../phone/runtime.mjs';
import { devicesOf } from './devices.mjs';
import { readMenu } from './menu.mjs';
import { startPhone } from './phone.mjs';

// Campaigns appear over the home after a while.
process.env.KOV_CAMPAIGNS = 'off';

const sandbox = async (file) => (await runnerImport(`${root}sandbox/${file}`)).module;

/** Returns where the bank of a server answers. */
export async function bankAt(server) {
  const { BANK_PATH } = await sandbox('hosts.ts');
  return new URL(BANK_PATH, server.resolvedUrls.local[0]).href;
}

export async function startBank() {
  const { sandboxBank } = await sandbox('server.ts');
  const bank = sandboxBank();
  const server = await createServer({
    configFile: false,
    root,
    appType: 'custom',
    plugins: [bank],
    optimizeDeps: { noDiscovery: true },
    server: { host: '127.0.0.1', port: 0, watch: null, hmr: false },
  });
  await server.listen();
  // Otherwise, the first answer could take longer than customers wait.
  await bank.api.whenLoaded();
  return bankAt(server);
}

async function buildApp(platform) {
  const { scripts, idOf } = await writeBundles(await startMetro(root), platform);
  const runtime = startRuntime();
  for (const [name, script] of Object.entries(scripts)) runtime.run(script, name);
  return { scripts, idOf, routes: runtime.load(idOf(source('core/bundles/index.ts'))).bundleRoutes };
}

/** Builds the app, and starts it on simulated phones of all sizes, which share a bank. */
export async function startPhones(platform, bank = startBank()) {
  const [address, { idOf, ...app }] = await Promise.all([bank, buildApp(platform)]);
  const { HOSTS: hosts } = await sandbox('hosts.ts');
  const addressOf = (url) => url.replace('https://', address);
  return devicesOf(platform).map((device) => {
    const phone = startPhone({ device, ...app, hosts, addressOf });
    const load = (file) => phone.load(idOf(source(file)));
    return { ...phone, name: device.name, load, readMenu: () => readMenu(load) };
  });
}
