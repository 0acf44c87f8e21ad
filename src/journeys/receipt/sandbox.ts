import { answer, type Bank, refuse } from '@/sandbox';
import { drawPdf, drawPng } from './draw';
import { drawReceipt } from './operations';

const texts = (bank: Bank) => bank.records('receipts', () => new Map<string, string>());

/** As the bank's servers send a receipt: in one line, with a token for its files. */
export function issueReceipt(bank: Bank, lines: string[]): { comprovante: string; tokenPgr: string } {
  const comprovante = lines.join('/n');
  const tokenPgr = crypto.randomUUID();
  texts(bank).set(tokenPgr, comprovante);
  return { comprovante, tokenPgr };
}

export const answers = [
  answer(drawReceipt, ({ body: { document, content }, bank }) => {
    const draw = document.startsWith('png') ? drawPng : drawPdf;
    const text = document.endsWith('PixBacen') ? texts(bank).get(content) : content;
    if (!text) throw refuse(404, 'Comprovante não localizado', { providencia: 'Abra o comprovante de novo.' });
    // Servers break the file into lines.
    const arquivoBase64 = draw(text.replaceAll('/n', '\n')).toString('base64').replace(/.{76}/g, '$&\r\n');
    return { arquivoBase64 };
  }),
];
