import { FeatureFlag } from '@/core/features';
import { kit, reportActivity } from '@/core/ports';
import { timeoutPromise } from '@/core/request';
import { KovRNPlatform, NativeShell, type ServerInfos } from '@/core/shell';
import { type CatalogueRecord, CUSTOMER_WAITS_AT_MOST, catalogue, onPhone } from './bundleLists';
import { findBusinessOwner, loadLocalBundles } from './localBundles';
import { BASE_BUNDLE } from './names';
import { afterRules, tellRefusal } from './pilotRules';
import { type Bundle, canShow, findBundle, runCode } from './registry';
import { frontBundle, runBundle } from './running';
import { type Start, startOf, throughModule } from './start';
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
    const { readCatalogue } = await import('./readCatalogue');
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

  /** Forgets the catalogue, and which bundles are on the phone. */
  clear(): void {
    this.clearAppCatalog();
    onPhone.clear();
  }
}

export interface Opening {
  params?: any;
  screen?: string;
  onClosed?: () => void;
}

// Bundles whose code is still loading. If a bundle is asked for several times, only the last request counts.
const openings = new Map<string, Opening>();
const loading = new Map<string, Promise<boolean>>();

/**
 * Opens a bundle on top of the running one, loading its code if needed. If the result is false, the customer has already been
 * told why.
 */
export async function showBundle(name: string, opening: Opening): Promise<boolean> {
  const bundle = findBundle(name);
  if (bundle) return start(bundle, opening);
  openings.set(name, opening);
  const starting = loading.get(name) ?? loadAndStart(name);
  loading.set(name, starting);
  return starting;
}

const SAME_WISH_MS = 500;

function start(bundle: Bundle, opening: Opening): boolean | Promise<boolean> {
  const first = startOf(bundle, opening.params, opening.screen);
  if (!first.screen || canShow(bundle, first.screen)) return run(bundle, first, opening);
  return startInOwner(bundle, first, opening);
}

/** Servers may name a bundle that doesn't have the screen. It opens in its own one, which receives the named one as `begunIn`. */
async function startInOwner(bundle: Bundle, first: Start, opening: Opening): Promise<boolean> {
  const owner = await findBusinessOwner(first.screen ?? '');
  if (!owner || owner === bundle.name) return run(bundle, first, opening);
  return BundleManager.openBundle(owner, { params: { ...first.params, begunIn: bundle.name } }, first.screen, opening.onClosed);
}

function run(bundle: Bundle, first: Start, { onClosed }: Opening): boolean {
  const { name } = bundle;
  const wanted = { name: first.screen ?? Object.keys(bundle.scenes)[0], params: first.params };
  const allowed = afterRules(wanted, name, []);
  if (typeof allowed === 'string') {
    tellRefusal(allowed, name);
    return false;
  }
  // When pilots put another screen in its place, that one is on the bundle's own stack, even if the wanted screen was inside a
  // module.
  const place = allowed.name === wanted.name ? throughModule(bundle, first) : { screen: allowed.name, params: allowed.params };
  // Two taps may both have waited for the same answer, and would open the bundle twice.
  const front = frontBundle();
  if (front?.name === name && front.screen === place.screen && performance.now() - front.openedAt < SAME_WISH_MS) return true;
  runBundle({ name, onClosed, ...place });
  reportActivity({ kind: 'bundle', name });
  return true;
}

async function loadAndStart(name: string): Promise<boolean> {
  const { KovLoaderIndicator } = kit();
  KovLoaderIndicator.show();
  await timeoutPromise(bringCode(name), CUSTOMER_WAITS_AT_MOST).catch(() => {});
  KovLoaderIndicator.hide();
  const bundle = findBundle(name);
  const opening = openings.get(name) ?? {};
  openings.delete(name);
  loading.delete(name);
  if (bundle) return start(bundle, opening);
  tellNotOpened();
  return false;
}

const tellNotOpened = () =>
  kit().KovAlert.alert('Não foi possível abrir esta área agora. Confira sua conexão e tente de novo.', 'ERROR');

/** Loads the code from the phone, or downloads it if the phone doesn't have the bundle. */
export async function bringCode(name: string) {
  try {
    await runCode(name);
  } catch {
    if (!catalogue.size) await new BundleManager().init();
    const record = catalogue.get(name);
    if (!record) throw new Error('MissingBundleOnRemoteCatalog');
    await (await import('./downloads')).install(record);
    await runCode(name);
  }
}
