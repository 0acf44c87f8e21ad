/** Many receipts have the same name, and none may replace another one. So the second "Pix.pdf" becomes "Pix (1).pdf". */
export async function freePath(folder: string, fileName: string): Promise<string> {
  const { exists } = (await import('react-native-blob-util')).default.fs;
  let path = `${folder}/${fileName}`;
  for (let copy = 1; await exists(path); copy += 1) path = `${folder}/${fileName.replace(/(\.\w+)?$/, ` (${copy})$1`)}`;
  return path;
}
