import { KovError } from '@/core/errors';
import { KovFileSelector, KovPaymentPdf } from '@/core/shell';
import { currentLogin } from '@/core/user';
import { alertError, run } from '@/journeys/task/run';
import { withPdfFile } from './pdf-file';

const unreadable = () => new KovError('Não foi possível ler o código de barras do arquivo.');

/**
 * Lets the customer choose a PDF and reads the bill's code from it. If the result is undefined, the customer has already been
 * told why.
 */
export async function readCodeOfPdf(): Promise<string | undefined> {
  const login = currentLogin();
  const base64 = await new Promise<string>((resolve) => {
    KovFileSelector.fileSelector(KovFileSelector.FROM_PDF, {}, resolve);
  }).catch(() => alertError(unreadable()));
  if (!base64 || login.isOver) return undefined;
  return run(async () => {
    const read = (uri: string) => new Promise<string>((resolve) => KovPaymentPdf.read(uri, resolve));
    const code = await withPdfFile(base64, read).catch(() => 'error');
    if (!code || code === 'error') throw unreadable();
    return code;
  });
}
