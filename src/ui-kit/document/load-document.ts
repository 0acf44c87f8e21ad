import { KovError, TIMEOUT_ERROR_MESSAGE } from '@/core/errors';
import { timeoutPromise } from '@/core/request';
import { shellFetch } from '@/core/shell';
import { dataUri } from '@/design-system/pictures';

/** Android never reports a connection that has broken off, and the loader would stay for ever. */
const DOWNLOADS_AT_MOST = 60_000;

/** Downloads the document and returns it as Base64. */
export const loadDocument = (address: string): Promise<string> =>
  timeoutPromise(download(address), DOWNLOADS_AT_MOST, TIMEOUT_ERROR_MESSAGE);

async function download(address: string): Promise<string> {
  if (!/^https:\/\//i.test(address)) throw new KovError('Este endereço não pode ser aberto.');
  const answer = await shellFetch(address);
  if (!answer.ok) throw new KovError('O documento não está disponível agora.');
  return (await dataUri(await answer.blob())).replace(/^[^,]*,/, '');
}
