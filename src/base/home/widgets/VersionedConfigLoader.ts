import { FeatureFlag } from '@/core/features';
import { getFirstNewsTextByTitle, parsePublished } from '@/core/publisher';
import type { KovAsyncStorage } from '@/core/storage';

interface Options<T> {
  storage: KovAsyncStorage;
  /** A feature flag whose value is the current version, and the storage key of the version that we have. */
  versionKey: { featureFlag: string; storage: string };
  /** The title of the published text, and its storage key. */
  dataKey: { publisher: string; storage: string };
  /** Used until the bank publishes something. */
  fallback: T;
}

/**
 * What is being downloaded now, by its storage key. The home may ask for it again before it has arrived. This survives the logout,
 * because downloads go on.
 */
const running = new Set<string>();

/**
 * Returns the stored configuration without waiting. If there is a new version, it is downloaded in the background and used next
 * time, so that nothing moves while the customer is looking at it.
 */
export async function VersionedConfigLoader<T extends object>(options: Options<T>): Promise<T> {
  const { storage, versionKey, dataKey, fallback } = options;
  const [version, text] = await Promise.all([storage.get(versionKey.storage), storage.get(dataKey.storage)]).catch(() => []);
  const wanted = FeatureFlag.getFeatureValue(versionKey.featureFlag);
  if (wanted && wanted !== version && !running.has(dataKey.storage)) {
    running.add(dataKey.storage);
    void fetchVersion(wanted, options).finally(() => running.delete(dataKey.storage));
  }
  return parsePublished(text ?? undefined, fallback);
}

async function fetchVersion<T>(version: string, { storage, versionKey, dataKey }: Options<T>): Promise<void> {
  const text = await getFirstNewsTextByTitle({ titulo: dataKey.publisher, ...PLACE }).catch(() => undefined);
  if (!text) return; // the next start tries again
  await storage.put(dataKey.storage, text);
  await storage.put(versionKey.storage, version);
}

const PLACE = { diretorio: 505208, localizacao: 7 };
