import { FeatureFlag } from '@/core/features';
import { getFirstNewsTextByTitle, parsePublished } from '@/core/publisher';
import type { KovAsyncStorage } from '@/core/storage';

interface Options<T> {
  storage: KovAsyncStorage;
  /** The feature whose value is the version in force, and where the version of the stored text is kept. */
  versionKey: { featureFlag: string; storage: string };
  /** The title of the published text, and where it is kept. */
  dataKey: { publisher: string; storage: string };
  /** Serves until the bank has published something. */
  fallback: T;
}

/**
 * Gives what is stored, at once: nobody waits for the publisher. A new version is fetched meanwhile and counts from the
 * next time, so that nothing on a screen changes its place under a finger.
 */
export async function VersionedConfigLoader<T extends object>(options: Options<T>): Promise<T> {
  const { storage, versionKey, dataKey, fallback } = options;
  const [version, text] = await Promise.all([storage.get(versionKey.storage), storage.get(dataKey.storage)]).catch(() => []);
  const wanted = FeatureFlag.getFeatureValue(versionKey.featureFlag);
  if (wanted && wanted !== version) void fetchVersion(wanted, options);
  return parsePublished(text ?? undefined, fallback);
}

async function fetchVersion<T>(version: string, { storage, versionKey, dataKey }: Options<T>): Promise<void> {
  const text = await getFirstNewsTextByTitle({ titulo: dataKey.publisher, ...PLACE }).catch(() => undefined);
  if (!text) return; // the next start asks again
  await storage.put(dataKey.storage, text);
  await storage.put(versionKey.storage, version);
}

const PLACE = { diretorio: 505208, localizacao: 7 };
