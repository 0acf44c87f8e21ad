/*
 * Builds the rows of the version list and decides which of them can be installed. Rows merge the
 * phone's bundles with the catalogue by name, and isUpdatable judges one row at a time, with the
 * developer's choice passed in as maySelect.
 */
import { type BundleManager, VersionUtil } from '@/core/bundles';
import { catalogue, onPhone } from '@/core/bundles/bundleLists';
import { FeatureFlag } from '@/core/features';
import { json, persisted } from '@/core/storage';

export interface BundleRow {
  name: string;
  reducedName: string;
  versaoLocal?: string;
  versaoRemoto?: string;
  minRequiredVersion?: string;
}

/** Whether the developer can also install older versions. */
const selection = persisted('@BUNDLE_SELECTION', json(false), 'device');
export const isBundleSelectionEnabled = selection.get;
export const setBundleSelectionFlag = selection.set;

/** All bundles that are on the phone or offered by the server. */
export async function getBundlesList(bundleManager: BundleManager): Promise<BundleRow[]> {
  await bundleManager.init();
  const names = new Set([...onPhone.keys(), ...catalogue.keys()]);
  // Cuts both ends of a name: "qel-react-native-pix" becomes "pix", "qel-extrato-qelapp" becomes
  // "extrato".
  return [...names].sort().map((name) => ({
    name,
    reducedName: name.replace(/^qel-(react-native-)?|-qelapp$/g, ''),
    versaoLocal: onPhone.get(name),
    versaoRemoto: catalogue.get(name)?.version,
    minRequiredVersion: catalogue.get(name)?.minRequiredVersion,
  }));
}

/**
 * A bundle that isn't on the phone counts as updatable, equal versions don't. Going from 9.4.0 to
 * 9.3.0 needs maySelect, and DISABLE_DOWNGRADE_BUNDLES must be off.
 */
export function isUpdatable({ versaoLocal, versaoRemoto }: BundleRow, maySelect: boolean): boolean {
  if (!versaoRemoto) return false;
  if (!versaoLocal || VersionUtil.lt(versaoLocal, versaoRemoto)) return true;
  const isOlder = VersionUtil.lt(versaoRemoto, versaoLocal);
  return isOlder && maySelect && !FeatureFlag.isFeatureEnabled('DISABLE_DOWNGRADE_BUNDLES');
}
