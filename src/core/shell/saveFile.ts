import { freePath } from './freePath';
import type { FileToSave } from './port';

/** Customers find these files among their iPhone's documents. */
export async function saveFile({ base64Content, fileName }: FileToSave): Promise<void> {
  const { dirs, writeFile } = (await import('react-native-blob-util')).default.fs;
  await writeFile(await freePath(dirs.DocumentDir, fileName), base64Content, 'base64');
}
