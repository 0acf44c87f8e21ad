import { KovError } from '@/core/errors';
import { drawReceipt } from './operations';

export const ReceiptTypeFile = { PDF: 'pdf', PNG: 'png' } as const;
export type ReceiptTypeFile = (typeof ReceiptTypeFile)[keyof typeof ReceiptTypeFile];

interface Wanted {
  type: ReceiptTypeFile;
  token?: string;
  /** The receipt's text. Needed if there is no token. */
  receipt?: string;
}

const types: string[] = Object.values(ReceiptTypeFile);

/**
 * Puts lines into a single one, as servers do, with "/n" between them. An invisible character keeps what people have written, such as
 * "out/nov", from breaking a line.
 */
export const joinReceiptLines = (lines: string[]) =>
  lines.map((line) => line.replace(/\s/g, ' ').replaceAll('/n', '/\u2060n')).join('/n');

/** Resolves to the receipt as a picture or PDF, in Base64. */
export async function fetchReceiptFile({ type, token, receipt }: Wanted): Promise<string> {
  if (!types.includes(type)) throw new KovError('Este comprovante só pode ser uma imagem ou um PDF.');
  // The text is sent in a header, which can't contain line breaks.
  const content = token || joinReceiptLines((receipt ?? '').split(/\r\n?|\n/));
  if (/\p{Cc}/u.test(content)) throw new KovError('Este comprovante não pode virar um arquivo.');
  const document = token || !receipt ? `${type}PixBacen` : type;
  return drawReceipt({ document, content });
}
