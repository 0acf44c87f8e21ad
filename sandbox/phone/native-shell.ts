import type { NativeModules } from '@/core/shell';
import { untilLoaded } from '@/core/state';

export const APP_VERSION = '9.4.0';

/** Loaded late, because the login can do without the list. */
const allBundles = async () => (await untilLoaded(() => import('./bundles'))).bundles;

/** All bundles count as installed. Their code is only loaded when they are opened. */
export function createNativeShell(): NativeModules['NativeShell'] {
  /** Of the bundles that were installed again. */
  const versions = new Map<string, string>();
  return {
    bundleServerInfos: async () => ({ versaoApp: APP_VERSION }),
    installedBundles: async () =>
      [...(await allBundles()).keys()].map((name) => ({
        name,
        version: versions.get(name) ?? APP_VERSION,
        bundleLocation: 'LOCAL' as const,
      })),
    async readBundleFile(bundle, path) {
      throw new Error(`${bundle} has no file ${path}`);
    },
    async installApp(record) {
      const { name, version } = JSON.parse(record);
      if (!(await allBundles()).has(name)) throw new Error('MissingBundleOnRemoteCatalog');
      versions.set(name, version);
    },
    onFinishLoad() {},
    async openBundle(name) {
      const load = (await allBundles()).get(name);
      if (!load) throw new Error(`There is no bundle ${name}`);
      await untilLoaded(load);
    },
    async resetLogin() {
      window.location.reload();
    },
  };
}
