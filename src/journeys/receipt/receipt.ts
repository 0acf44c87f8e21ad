import { fetchReceiptFile, type ReceiptTypeFile } from './fetchReceiptFile';

export interface Receipt {
  /** As the bank has written it, line by line. */
  text: string;
  /** Stands for the receipt when the bank draws it as a file. */
  token?: string;
  /** False: the receipt is only shown. */
  canShare?: boolean;
  /** Gives the file in Base64, where it comes from elsewhere. */
  file?(type: ReceiptTypeFile): Promise<string>;
}

/** Servers write line breaks as "/n". A text that has real ones has been through here. */
export const withLineBreaks = (text: string) => (text.includes('\n') ? text : text.replaceAll('/n', '\n'));

export const receiptFile = ({ text, token, file }: Receipt, type: ReceiptTypeFile) =>
  file ? file(type) : fetchReceiptFile({ type, token, receipt: text });

/** Lines that belong together: facts with their labels, or text. */
type ReceiptBlock = { facts: { label: string; value: string }[] } | { text: string };

/** "Valor: R$ 120,00". A time of day is no label. */
const fact = /^\s*([^:]*\p{L}[^:]*?)\s*:\s+(\S.*?)\s*$/u;
const isRule = (line: string) => /^[\s\-=_*.]*$/.test(line);

/** Receipts are written for printers: what their lines mean decides how a phone shows them. */
export function receiptBlocks(text: string): ReceiptBlock[] {
  const blocks: ReceiptBlock[] = [];
  let isOpen = false;
  for (const line of text.split('\n')) {
    const last = isOpen ? blocks.at(-1) : undefined;
    isOpen = !isRule(line);
    if (!isOpen) continue;
    const [, label, value] = fact.exec(line) ?? [];
    if (!label) {
      if (last && 'text' in last) last.text += `\n${line.trim()}`;
      else blocks.push({ text: line.trim() });
    } else if (last && 'facts' in last && !last.facts.some((other) => other.label === label)) {
      last.facts.push({ label, value });
    } else {
      blocks.push({ facts: [{ label, value }] });
    }
  }
  return blocks;
}
