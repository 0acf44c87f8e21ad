import { timeoutPromise } from '@/core/request';
import { type InstalledBundle, NativeShell, type ServerInfos, shellFetch } from '@/core/shell';
import { onPhone } from './bundleLists';
import { DynamicRoutes } from './DynamicRoutes';
import { isProduction } from './environment';
import { findBundle, knownBundles } from './registry';
import { runCode } from './showBundle';

let loading: Promise<void> | undefined;

/** Learns which bundles are on the phone and which screens they have. */
export async function loadLocalBundles(infos?: ServerInfos): Promise<void> {
  if (onPhone.size) return;
  loading ??= load(infos).finally(() => {
    loading = undefined;
  });
  await loading;
}

async function load(given?: ServerInfos) {
  const infos = given ?? (await NativeShell.bundleServerInfos());
  const embedded = knownBundles().map((name): InstalledBundle => ({ name, version: infos.versaoApp }));
  const [installed, served] = await Promise.all([NativeShell.installedBundles(), servedByPackager(infos)]);
  const bundles = [...embedded, ...installed, ...served];
  await learnRoutes(bundles.filter(({ name }) => !findBundle(name)));
  for (const { name, version } of bundles) onPhone.set(name, version);
}

/** A developer's machine may serve a bundle. In production nothing is ever loaded from there. */
async function servedByPackager({ packager }: ServerInfos): Promise<InstalledBundle[]> {
  if (!packager || (await isProduction())) return [];
  try {
    const answer = await timeoutPromise(shellFetch(`http://${packager}/package.json`), 1000);
    const { name, version } = await answer.json();
    return [{ name, version, bundleLocation: 'LOCAL' }];
  } catch {
    return []; // it doesn't run today
  }
}

async function learnRoutes(bundles: InstalledBundle[]) {
  const maps = await Promise.all(
    bundles.map(async ({ name, bundleLocation }) => {
      if (bundleLocation === 'LOCAL') {
        // Its routes are in its code, which registers them.
        await runCode(name).catch(() => {
          DynamicRoutes.bundlesNotLoaded += `${name};`;
        });
        return undefined;
      }
      const readFile = (path: string) => NativeShell.readBundleFile(name, path);
      const existsFile = (path: string) => readFile(path).then(() => true);
      return DynamicRoutes.__persistBundleRoutesIfExists({ name, readFile, existsFile });
    }),
  );
  DynamicRoutes.routes = DynamicRoutes.joinMultipleRouteMaps([DynamicRoutes.routes, ...maps]);
}
