import { KovError } from '@/core/errors';
import { timeoutPromise } from '@/core/request';
import { type InstalledBundle, KovLoggingUtil, NativeShell, type ServerInfos, shellFetch } from '@/core/shell';
import { onPhone } from './bundleLists';
import { isProduction } from './environment';
import { findBundle, knownBundles, runCode } from './registry';
import { businessOwner, joinRouteMaps, known, readRoutes } from './routes';

let loading: Promise<void> | undefined;

/** Reads the routes of all installed bundles, once. */
export async function loadLocalBundles(infos?: ServerInfos): Promise<void> {
  if (onPhone.size) return;
  loading ??= load(infos).finally(() => {
    loading = undefined;
  });
  await loading;
}

/** Loads the routes of all installed bundles. A bundle whose routes can't be read is skipped. */
export const askBundles = () => loadLocalBundles().catch(() => {});

export const areBundlesAsked = () => onPhone.size > 0;

/** The business bundle that owns the screen, if any. Loads the bundles' routes first if that hasn't happened yet. */
export async function findBusinessOwner(screen: string): Promise<string | undefined> {
  const known = businessOwner(screen);
  if (known) return known;
  await askBundles();
  return businessOwner(screen);
}

async function load(given?: ServerInfos) {
  // Customers could only use the home if nobody knew the bundles' screens, so that doesn't depend on the version.
  const infos = given ?? (await NativeShell.bundleServerInfos().catch((): ServerInfos => ({ versaoApp: '' })));
  const embedded = knownBundles().map((name): InstalledBundle => ({ name, version: infos.versaoApp }));
  const [installed, served] = await Promise.all([NativeShell.installedBundles(), servedByPackager(infos)]);
  const bundles = [...embedded, ...installed, ...served];
  await learnRoutes(bundles.filter(({ name }) => !findBundle(name)));
  for (const { name, version } of bundles) onPhone.set(name, version);
}

async function servedByPackager({ packager }: ServerInfos): Promise<InstalledBundle[]> {
  if (!packager) return [];
  return findServedBundle(`${packager}`).then(
    (bundle) => [bundle],
    () => [], // the developer's machine isn't serving a bundle now
  );
}

/** The bundle that a developer's machine offers. Production must never load code from there. */
export async function findServedBundle(server: string): Promise<InstalledBundle> {
  if (await isProduction()) throw new KovError('Em produção, só o banco fornece módulos.');
  const address = `http://${server}/package.json`;
  try {
    const answer = shellFetch(address).then((response) => response.json());
    const { name, version } = await timeoutPromise(answer, 1000);
    return { name, version, bundleLocation: 'LOCAL' };
  } catch {
    throw new KovError(
      `Não foi possível se conectar com o servidor localizado em ${address}. Por favor, verifique se o servidor realmente está rodando. Se estiver, verifique as condições de rede e proxy. Caso tudo esteja dentro dos conformes e essa mensagem persistir, favor entrar em contato conosco.`,
      { title: 'Erro ao tentar se conectar ao servidor' },
    );
  }
}

async function learnRoutes(bundles: InstalledBundle[]) {
  const maps = await Promise.all(
    bundles.map(async ({ name, bundleLocation }) => {
      if (bundleLocation === 'LOCAL') {
        // The routes of a "LOCAL" bundle are in its code, which registers them when it runs.
        await runCode(name).catch(() => {
          known.bundlesNotLoaded += `${name};`;
        });
        return undefined;
      }
      const readFile = (path: string) => NativeShell.readBundleFile(name, path);
      const existsFile = (path: string) => readFile(path).then(() => true);
      return readRoutes({ name, readFile, existsFile });
    }),
  );
  known.routes = joinRouteMaps([known.routes, ...maps]);
  const { bundlesNotLoaded, routesOutOfJsonFormat } = known;
  if (bundlesNotLoaded) KovLoggingUtil.logEntry('routes', `Bundles without routes: ${bundlesNotLoaded}`);
  if (routesOutOfJsonFormat) KovLoggingUtil.logEntry('routes', `Bundles with unreadable routes: ${routesOutOfJsonFormat}`);
}
