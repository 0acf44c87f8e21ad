import { FeatureFlag } from '@/core/features';
import { kit } from '@/core/ports';
import { KovRNPlatform, NativeShell, type ServerInfos } from '@/core/shell';
import { type CatalogueRecord, catalogue, onPhone } from './bundleLists';
import { BASE_BUNDLE } from './names';
import { findBundle } from './registry';
import { type Opening, showBundle, tellNotOpened } from './showBundle';
import { VersionUtil } from './versions';

const { eq, lt, normalizeVersion } = VersionUtil;

const isForThisPhone = ({ platform }: CatalogueRecord) => !platform || platform.toLowerCase() === KovRNPlatform.getPlatform();

/** The newer version that the server offers for a bundle on the phone, and whether the old one still works. */
function updateOf(name: string): { record: CatalogueRecord; isNeeded: boolean } | undefined {
  const installed = onPhone.get(name);
  const record = catalogue.get(name);
  if (!installed || !record || !isForThisPhone(record) || !lt(installed, record.version)) return undefined;
  return { record, isNeeded: lt(installed, record.minRequiredVersion ?? '0') };
}

/**
 * Bundles whose running code the bank no longer supports. Installing an update isn't enough: the old code runs until the
 * application restarts.
 */
const tooOld = new Set<string>();

const downloadMeanwhile = (record: CatalogueRecord) =>
  import('./downloads').then(({ installMeanwhile }) => installMeanwhile(record)).catch(() => {}); // `installMeanwhile` reports its own failures

/** Opens bundles, and keeps those on the phone up to date. */
export class BundleManager {
  private serverInfos?: ServerInfos;

  /** Opens a bundle on top of the running one. If the result is false, the customer has already been told why. */
  static async openBundle(name: string, params?: any, screen?: string, onClosed?: () => void): Promise<boolean> {
    const opening = { params, screen, onClosed };
    const update = updateOf(name);
    if (update?.isNeeded) {
      // Even if the download only ends after the customer has stopped waiting for it.
      if (findBundle(name)) tooOld.add(name);
      await new BundleManager().forceInstall(name, true).catch(() => {});
      return false; // the new version only runs after a restart
    }
    if (tooOld.has(name)) {
      (await import('./downloads')).askToRestart();
      return false;
    }
    return update ? new BundleManager()._installOrUpdateNotBlocking(update.record, opening) : showBundle(name, opening);
  }

  /** Finds out which bundles the phone has and which the server offers. Returns the latter. */
  async init(): Promise<CatalogueRecord[]> {
    const [{ loadLocalBundles }, { readCatalogue }] = await Promise.all([import('./localBundles'), import('./readCatalogue')]);
    const [offered] = await Promise.all([readCatalogue(), this.loadServerInfos().then(loadLocalBundles)]);
    this.clearAppCatalog();
    for (const record of offered) catalogue.set(record.name, record);
    return offered;
  }

  private async loadServerInfos(): Promise<ServerInfos> {
    if (!this.serverInfos) {
      const infos = await NativeShell.bundleServerInfos();
      this.serverInfos = { ...infos, versaoApp: normalizeVersion(infos.versaoApp) };
    }
    return this.serverInfos;
  }

  /**
   * Installs a bundle while the customer waits and then has to restart. A bundle that can't be installed throws at once, before
   * anything is shown.
   */
  forceInstall(name: string, showLoader = false): Promise<void> {
    const installed = onPhone.get(name);
    const offered = catalogue.get(name);
    const isRefused = ({ version }: CatalogueRecord) =>
      installed &&
      (eq(installed, version) || (FeatureFlag.isFeatureEnabled('DISABLE_DOWNGRADE_BUNDLES') && lt(version, installed)));
    if (!offered || isRefused(offered)) throw new Error('MissingBundleOnRemoteCatalog');
    if (showLoader) kit().KovLoaderIndicator.show();
    return import('./downloads').then(
      ({ installAndRestart }) => installAndRestart(offered),
      (error) => {
        kit().KovLoaderIndicator.hide();
        tellNotOpened();
        throw error;
      },
    );
  }

  /** Opens the installed version at once and downloads the new one in the background. */
  _installOrUpdateNotBlocking(record: CatalogueRecord, opening: Opening = {}): Promise<boolean> {
    if (!isForThisPhone(record)) throw new Error('WrongPlatformUrl');
    void downloadMeanwhile(record);
    return showBundle(record.name, opening);
  }

  /** Downloads the base bundle's new version in the background. It is used from the next start on. */
  async updateBundleLogin(force: boolean): Promise<void> {
    if (force || !catalogue.size) await this.init().catch(() => {}); // if this fails, the customer can go on with the version on the phone
    const update = updateOf(BASE_BUNDLE);
    if (update) void downloadMeanwhile(update.record);
  }

  /** The next caller has to read the server's catalogue again. */
  clearAppCatalog(): void {
    catalogue.clear();
  }

  /** Also forgets which bundles are on the phone. */
  clear(): void {
    this.clearAppCatalog();
    onPhone.clear();
  }
}
