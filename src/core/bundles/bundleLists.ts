/** A bundle that the server offers. The shell gets the record whole. */
export interface CatalogueRecord {
  name: string;
  version: string;
  /** Older ones no longer work with the bank's servers. */
  minRequiredVersion?: string;
  /** The phones for which the download is made. */
  platform?: string;
  url?: string;
}

// What is known so far. `BundleManager.init` fills both.
/** The versions of the bundles on this phone. */
export const onPhone = new Map<string, string>();
export const catalogue = new Map<string, CatalogueRecord>();
