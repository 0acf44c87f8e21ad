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

/** What the server offers in place of the older version on the phone. */
function updateOf(name: string): { record: CatalogueRecord; isNeeded: boolean } | undefined {
  const installed = onPhone.get(name);
  const record = catalogue.get(name);
  if (!installed || !record || !isForThisPhone(record) || !lt(installed, record.version)) return undefined;
  return { record, isNeeded: lt(installed, record.minRequiredVersion ?? '0') };
}

/** Bundles whose running code the bank no longer serves. Installing doesn't replace that code: only a restart does. */
const tooOld = new Set<string>();

const downloadMeanwhile = (record: CatalogueRecord) =>
  import('./downloads').then(({ installMeanwhile }) => installMeanwhile(record)).catch(() => {}); // reported there

/** Opens bundles, and brings those on the phone up to what the server offers. */
export class BundleManager {
  private serverInfos?: ServerInfos;

  /** Opens a bundle above the running one. True when it opened; if not, the customer has been told why. */
  static async openBundle(name: string, params?: any, screen?: string, onClosed?: () => void): Promise<boolean> {
    if (tooOld.has(name)) {
      (await import('./downloads')).askToRestart();
      return false;
    }
    const opening = { params, screen, onClosed };
    const update = updateOf(name);
    if (!update) return showBundle(name, opening);
    if (!update.isNeeded) return new BundleManager()._installOrUpdateNotBlocking(update.record, opening);
    await new BundleManager().forceInstall(name, true).then(
      () => findBundle(name) && tooOld.add(name),
      () => {},
    );
    return false; // the new version counts from the next start
  }

  /** Learns what is on the phone and what the server offers; gives the latter. */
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

  /** Installs while the customer waits, who then has to restart. A refusal is thrown at once, before anything shows. */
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

  /** The customer works with the installed version while the new one downloads. */
  _installOrUpdateNotBlocking(record: CatalogueRecord, opening: Opening = {}): Promise<boolean> {
    if (!isForThisPhone(record)) throw new Error('WrongPlatformUrl');
    void downloadMeanwhile(record);
    return showBundle(record.name, opening);
  }

  /** Brings the base bundle's new version to the phone, where it counts from the next start. Nobody waits for the download. */
  async updateBundleLogin(force: boolean): Promise<void> {
    if (force || !catalogue.size) await this.init().catch(() => {}); // what the customer does next works without it
    const update = updateOf(BASE_BUNDLE);
    if (update) void downloadMeanwhile(update.record);
  }

  /** Forgets what the server offers, so that it is read again. */
  clearAppCatalog(): void {
    catalogue.clear();
  }

  /** Forgets also what is on the phone. */
  clear(): void {
    this.clearAppCatalog();
    onPhone.clear();
  }
}
