import type { NativeModules } from '@/core/shell';

export const APP_VERSION = '9.4.0';

const folder = '../../src/bundles/';
const manifests = import.meta.glob('../../src/bundles/*.ts');
export const bundleNames = Object.keys(manifests).map((path) => path.slice(folder.length, -'.ts'.length));

/** All bundles count as installed. Their code is only loaded when they are opened. */
export function createNativeShell(): NativeModules['NativeShell'] {
  const versions = new Map(bundleNames.map((name) => [name, APP_VERSION]));
  return {
    bundleServerInfos: async () => ({ versaoApp: APP_VERSION }),
    installedBundles: async () => [...versions].map(([name, version]) => ({ name, version, bundleLocation: 'LOCAL' as const })),
    async readBundleFile(bundle, path) {
      throw new Error(`${bundle} has no file ${path}`);
    },
    async installApp(record) {
      const { name, version } = JSON.parse(record);
      if (!versions.has(name)) throw new Error('MissingBundleOnRemoteCatalog');
      versions.set(name, version);
    },
    onFinishLoad() {},
    async openBundle(name) {
      const load = manifests[`${folder}${name}.ts`];
      if (!load) throw new Error(`There is no bundle ${name}`);
      await load();
    },
    async resetLogin() {
      window.location.reload();
    },
  };
}
