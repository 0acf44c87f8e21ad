/** A bundle that the server offers. The shell gets the whole record, including members that aren't listed here. */
export interface CatalogueRecord {
  name: string;
  version: string;
  /** Older versions no longer work with the bank's servers. */
  minRequiredVersion?: string;
  /** The download only runs on this platform. */
  platform?: string;
  url?: string;
}

// `BundleManager.init` fills `onPhone` and `catalogue`.
/** Installed bundles, by name, with their versions. */
export const onPhone = new Map<string, string>();
export const catalogue = new Map<string, CatalogueRecord>();

/** A download that never ends goes on in the background, so that the customer doesn't have to wait behind the loader. */
export const CUSTOMER_WAITS_AT_MOST = 120_000;
