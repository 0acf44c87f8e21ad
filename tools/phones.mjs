// Builds the app for Android and iOS and uses it on simulated phones, with the sandbox bank. The walks run in a browser, so only this
// shows what differs on phones.
import { createServer, runnerImport } from 'vite';
import { root, source, writeBundles } from './phone/bundles.mjs';
import { startMetro } from './phone/metro.mjs';
import { startRuntime } from './phone/runtime.mjs';
import { startPhone } from './phones/phone.mjs';
import { walk } from './phones/walk.mjs';

// Campaigns appear over the home after a while.
process.env.KOV_CAMPAIGNS = 'off';

const sandbox = async (file) => (await runnerImport(`${root}sandbox/${file}`)).module;
const { sandboxBank } = await sandbox('server.ts');
const { HOSTS, BANK_PATH } = await sandbox('hosts.ts');

const bank = sandboxBank();
const server = await createServer({
  configFile: false,
  root,
  appType: 'custom',
  plugins: [bank],
  optimizeDeps: { noDiscovery: true },
  server: { host: '127.0.0.1', port: Number(process.env.PORT || 0), watch: null, hmr: false },
});

async function tryPlatform(platform) {
  // Errors then name the app's functions.
  const { scripts, idOf } = await writeBundles(metro, platform, { minify: false });
  const runtime = startRuntime();
  for (const [name, script] of Object.entries(scripts)) runtime.run(script, name);
  const { bundleRoutes } = runtime.load(idOf(source('core/bundles/index.ts')));
  bank.api.startAnew();
  const address = new URL(BANK_PATH, server.resolvedUrls.local[0]).href;
  const addressOf = (url) => url.replace('https://', address);
  const phone = startPhone({ platform, scripts, routes: bundleRoutes, hosts: HOSTS, addressOf });
  try {
    const { findings, entries } = await walk(phone, idOf);
    if (findings.length > 0) throw new Error(findings.join('\n'));
    console.log(`✓ ${platform}: logged in, sent a Pix and opened ${entries} entries of the menu`);
  } catch (problem) {
    throw new Error([problem.message, ...phone.takeProblems()].join('\n'));
  } finally {
    phone.stop();
  }
}

const metro = await startMetro(root);
await server.listen();
let failed = false;
for (const platform of ['android', 'ios']) {
  try {
    await tryPlatform(platform);
  } catch (problem) {
    failed = true;
    console.error(`✗ ${platform}: ${problem.message}`);
  }
}
// The app keeps timers and connections, which would keep this process alive.
process.exit(failed ? 1 : 0);
