import type { NativeModules } from './port';

// Loaded on first use, because most starts of the application don't need them.
const storage = async () => (await import('react-native-blob-util')).default.fs;
const sheet = async () => (await import('react-native-share')).default;

/** Shares and saves files with packages, for shells that have no module for this. */
export const files: Partial<NativeModules['KovRNFiles']> = {
  async shareFile({ base64Content, fileName, mimetype }) {
    const { dirs, mkdir, unlink, writeFile } = await storage();
    const folder = `${dirs.CacheDir}/shared`;
    // The other app may still read the file after the share sheet has closed. So it stays until the next one is shared.
    await unlink(folder).catch(() => {});
    await mkdir(folder);
    await writeFile(`${folder}/${fileName}`, base64Content, 'base64');
    const url = `file://${folder}/${encodeURIComponent(fileName)}`;
    await (await sheet()).open({ url, type: mimetype, useInternalStorage: true, failOnCancel: false });
  },

  async save({ base64Content, fileName }) {
    const { dirs, writeFile } = await storage();
    await writeFile(`${dirs.DocumentDir}/${fileName}`, base64Content, 'base64');
  },
};
