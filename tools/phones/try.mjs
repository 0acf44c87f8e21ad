// Tries the app for one platform. See `tools/phones.mjs`.
import { createServer, runnerImport } from 'vite';
import { root, source, writeBundles } from '../phone/bundles.mjs';
import { startMetro } from '../phone/metro.mjs';
import { startRuntime } from '../phone/runtime.mjs';
import { startPhone } from './phone.mjs';
import { walk } from './walk.mjs';

const [platform] = process.argv.slice(2);
process.on('disconnect', () => process.exit(1)); // nobody waits for the result any more

// Campaigns appear over the home after a while.
process.env.KOV_CAMPAIGNS = 'off';

const sandbox = async (file) => (await runnerImport(`${root}sandbox/${file}`)).module;

/** Returns where the bank answers. */
async function startBank() {
  const { sandboxBank } = await sandbox('server.ts');
  const { BANK_PATH } = await sandbox('hosts.ts');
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
  return new URL(BANK_PATH, server.resolvedUrls.local[0]).href;
}

async function buildApp() {
  const { scripts, idOf } = await writeBundles(await startMetro(root), platform);
  const runtime = startRuntime();
  for (const [name, script] of Object.entries(scripts)) runtime.run(script, name);
  return { scripts, idOf, routes: runtime.load(idOf(source('core/bundles/index.ts'))).bundleRoutes };
}

async function tryApp() {
  const [address, { idOf, ...app }] = await Promise.all([startBank(), buildApp()]);
  const { HOSTS: hosts } = await sandbox('hosts.ts');
  const phone = startPhone({ platform, ...app, hosts, addressOf: (url) => url.replace('https://', address) });
  try {
    const { findings, entries } = await walk(phone, idOf);
    if (findings.length > 0) throw new Error(findings.join('\n'));
    return entries;
  } catch (problem) {
    throw new Error([problem.message, ...phone.takeProblems()].join('\n'));
  }
}

try {
  const entries = await tryApp();
  console.log(`✓ ${platform}: logged in, sent a Pix and opened ${entries} entries of the menu`);
  // The app keeps timers and connections, which would keep this process alive.
  process.exit(0);
} catch (problem) {
  console.error(`✗ ${platform}: ${problem.message}`);
  process.exit(1);
}
