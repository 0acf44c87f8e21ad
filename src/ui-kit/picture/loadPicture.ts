import { track } from '@/core/analytics';
import { KovRNPlatform, KovRNUtils, shellHas } from '@/core/shell';
import { KovAsyncStorage, PICTURES } from '@/core/storage';
import { type Img, type Picture, remoteAddress, SourceController } from '@/design-system/pictures';

/** Larger pictures aren't stored, to leave space for other data. */
const LONGEST_KEPT = 300_000;

const pictures = new KovAsyncStorage(PICTURES);

const report = (action: string, failure: unknown) =>
  track({ category: 'KovImage', action, name: (failure as Error | undefined)?.message || 'failed' });

const isIphone = () => KovRNPlatform.OS === 'ios';

/** The address of a picture that has to be downloaded. On iPhones, the shell adds the bank's host to addresses without one. */
export function addressOf(source?: Img): string | undefined {
  const { uri } = (source ?? {}) as { uri?: string };
  const isShort = uri && !/^[a-z][a-z\d+.-]*:/i.test(uri);
  return isShort && isIphone() ? uri : remoteAddress(source);
}

const completeAddress = (address: string) =>
  isIphone() ? new Promise<string>((resolve) => KovRNUtils.getCompleteURL(address, resolve)) : address;

async function keep(key: string, uri: string) {
  if (uri.length > LONGEST_KEPT) return;
  try {
    if (shellHas('KovRNUtils', 'isImageValid')) await KovRNUtils.isImageValid(uri.slice(uri.indexOf(',') + 1));
    await pictures.put(key, uri);
  } catch (failure) {
    report('not_stored', failure);
  }
}

async function download(address: string): Promise<Picture> {
  try {
    return await SourceController.singleFetch(await completeAddress(address));
  } catch (failure) {
    report('fetch_blob', failure);
    throw failure;
  }
}

/** Returns the picture as a data address, from storage if possible. With a key, a downloaded picture is stored. */
export async function loadPicture(address: string, key?: string): Promise<string> {
  const kept = key && (await pictures.get(key).catch(() => null));
  if (kept) return kept;
  const { status, uri } = await download(address);
  // With an error status some servers send a picture that says so, which is fine to show. Anything else isn't a picture.
  if (status !== 200 && !uri.startsWith('data:image/')) throw new Error(`The address gives no picture: ${status}`);
  if (status === 200 && key) void keep(key, uri);
  return uri;
}

export const forgetPicture = (key?: string): Promise<void> => (key ? pictures.remove(key).catch(() => {}) : Promise.resolve());
