import ReactNativeBlobUtil from 'react-native-blob-util';

/** The shell reads bills from files, but delivers the chosen PDF as Base64. The file is deleted after `read`. */
export async function withPdfFile(base64: string, read: (uri: string) => Promise<string>): Promise<string> {
  const { dirs, writeFile, unlink } = ReactNativeBlobUtil.fs;
  const path = `${dirs.CacheDir}/boleto.pdf`;
  try {
    await writeFile(path, base64, 'base64');
    return await read(`file://${path}`);
  } finally {
    unlink(path).catch(() => {});
  }
}
