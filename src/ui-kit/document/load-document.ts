import { KovError } from '@/core/errors';
import { shellFetch } from '@/core/shell';
import { dataUri } from '@/design-system/pictures';

/** Downloads the document and returns it as Base64. */
export async function loadDocument(address: string): Promise<string> {
  if (!/^https:\/\//i.test(address)) throw new KovError('Este endereço não pode ser aberto.');
  const answer = await shellFetch(address);
  if (!answer.ok) throw new KovError('O documento não está disponível agora.');
  return (await dataUri(await answer.blob())).replace(/^[^,]*,/, '');
}
