import { ANY, answer, type Bank, type BankDocument, drawPdf, drawPng, refuse } from '@/sandbox';
import { joinReceiptLines } from './fetchReceiptFile';
import { drawReceipt } from './operations';
import { readReceipt, withLineBreaks } from './receipt';

const texts = (bank: Bank) => bank.records('receipts', () => new Map<string, string>());

/** Creates a receipt as the bank's servers do: the text in a single line, and a token for its files. */
export function issueReceipt(bank: Bank, lines: string[]): { comprovante: string; tokenPgr: string } {
  const comprovante = joinReceiptLines(lines);
  const tokenPgr = crypto.randomUUID();
  texts(bank).set(tokenPgr, comprovante);
  return { comprovante, tokenPgr };
}

/** Formats a receipt as a document, with the same beginning as on the screen. A single line before facts is their heading. */
function documentOf(text: string, issuedAt: Date): BankDocument {
  const { title = 'Comprovante', blocks, ...head } = readReceipt(text);
  return {
    ...head,
    title,
    blocks: blocks.map((block, index) => {
      const isHeading = 'text' in block && !block.isFramed && !block.text.includes('\n') && 'facts' in (blocks[index + 1] ?? {});
      return isHeading ? { heading: block.text } : block;
    }),
    issuedAt,
  };
}

/** Creates the file of a receipt in Base64. */
export const drawReceiptOf = (bank: Bank, text: string, type: string) =>
  (type.startsWith('png') ? drawPng : drawPdf)(documentOf(withLineBreaks(text), bank.clock.now()));

export const answers = [
  answer(
    drawReceipt,
    async ({ body: { document, content }, bank }) => {
      const text = document.endsWith('PixBacen') ? texts(bank).get(content) : content;
      if (!text) throw refuse(404, 'Comprovante não localizado', { providencia: 'Abra o comprovante de novo.' });
      const file = await drawReceiptOf(bank, text, document);
      // Real servers insert line breaks too.
      return { arquivoBase64: file.replace(/.{76}/g, '$&\r\n') };
    },
    { headers: { 'X-QOR-CONTEUDO-COMPROVANTE': ANY } },
  ),
];
