import { PermissionsAndroid, Platform } from 'react-native';
import { freePath } from './freePath';
import type { FileToSave } from './port';

/** Since this version, applications may add files to the downloads without asking. */
const ANDROID_10 = 29;

/** On Android, customers can't see the application's own folders. So the file goes to their downloads. */
export async function saveFile({ base64Content, fileName }: FileToSave): Promise<void> {
  const { fs, MediaCollection } = (await import('react-native-blob-util')).default;
  if (Number(Platform.Version) < ANDROID_10) {
    await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.WRITE_EXTERNAL_STORAGE);
    // Before Android 10, the media store would leave the file empty, and put its content into another one with "%20" for spaces.
    await fs.writeFile(await freePath(fs.dirs.LegacyDownloadDir, fileName), base64Content, 'base64');
    return;
  }
  const path = `${fs.dirs.CacheDir}/${fileName}`;
  await fs.writeFile(path, base64Content, 'base64');
  try {
    // Without a type, the file keeps its name and Android recognises the type from that.
    await MediaCollection.copyToMediaStore({ name: fileName, parentFolder: '', mimeType: '' }, 'Download', path);
  } finally {
    await fs.unlink(path);
  }
}
