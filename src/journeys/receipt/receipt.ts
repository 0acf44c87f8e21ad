import { DateUtil } from '@/core/date';
import { hasLetter, upperFirst } from '@/core/text';
import { KovUser } from '@/core/user';
import { sentenceCase } from '@/design-system/writing/sentenceCase';
import { fetchReceiptFile, ReceiptTypeFile } from './fetchReceiptFile';

export interface Receipt {
  /** The original text, with its line breaks. */
  text: string;
  /** Identifies the receipt when the bank creates a file of it. */
  token?: string;
  /** Set it to false if the receipt must not be shared. */
  canShare?: boolean;
  /** Loads the file in Base64, for receipts whose files come from another system. */
  file?(type: ReceiptTypeFile): Promise<string>;
}

/** Shown if the bank answers without the receipt's text. */
export const NOT_READY = 'O comprovante ainda não está pronto. Tente de novo em instantes.';

/** Servers write "/n" for line breaks. A text with real line breaks has already been converted. */
export const withLineBreaks = (text: string) => (text.includes('\n') ? text : text.replaceAll('/n', '\n'));

export const receiptFile = ({ text, token, file }: Receipt, type: ReceiptTypeFile) =>
  file ? file(type) : fetchReceiptFile({ type, token, receipt: text });

const mimetypes = { [ReceiptTypeFile.PDF]: 'application/pdf', [ReceiptTypeFile.PNG]: 'image/png' };

/** The file with the name under which customers find it again. */
export const namedFile = async (receipt: Receipt, type: ReceiptTypeFile, name = 'comprovante') => ({
  base64Content: await receiptFile(receipt, type),
  fileName: `${upperFirst(name)}_${DateUtil.format(KovUser.serverNow(), 'YYYYMMDDHHmmss')}.${type}`,
  mimetype: mimetypes[type],
});

/**
 * A part of a receipt: a group of labels with values, or a text. That may be information in a frame, or the end of the group above it, such
 * as a list of payees. Any other text before a group is its heading.
 */
type ReceiptBlock = { facts: { label: string; value: string }[] } | { text: string; isFramed?: true; endsFacts?: true };

/** In a receipt, a line such as "| O valor continua no plano." is a paragraph in a frame. */
export const framedLine = (paragraph: string) => `| ${paragraph}`;

/** Matches lines such as "Valor: R$ 120,00", but not a time of day. */
const fact = /^\s*([^:]*?)\s*:\s+(\S.*?)\s*$/;
const isRule = (line: string) => /^[\s\-=_*.]*$/.test(line);

/** Receipts are written for printers. This finds out what their lines mean, so that we can format them for a phone. */
export function receiptBlocks(text: string): ReceiptBlock[] {
  const blocks: ReceiptBlock[] = [];
  let isOpen = false;
  /** The text that directly follows a group. */
  let below: ReceiptBlock | undefined;
  for (const line of text.split('\n')) {
    const last = isOpen ? blocks.at(-1) : undefined;
    isOpen = !isRule(line);
    if (last && last === below && !isOpen) Object.assign(last, { endsFacts: true });
    if (!isOpen) continue;
    if (line.startsWith(framedLine(''))) {
      const paragraph = line.slice(framedLine('').length).trim();
      if (last && 'isFramed' in last) last.text += `\n${paragraph}`;
      else blocks.push({ text: paragraph, isFramed: true });
      continue;
    }
    const [, label = '', value] = fact.exec(line) ?? [];
    if (!hasLetter(label)) {
      if (last && 'text' in last && !last.isFramed) last.text += `\n${line.trim()}`;
      else {
        blocks.push({ text: line.trim() });
        below = last && blocks.at(-1);
      }
    } else if (last && 'facts' in last && !last.facts.some((other) => other.label === label)) {
      last.facts.push({ label, value });
    } else {
      blocks.push({ facts: [{ label, value }] });
    }
  }
  return blocks;
}

const PAYEE = /^(para|favorecido|benefici[áa]rio|conv[êe]nio|recebedor)$/i;

/** What a receipt begins with, and the rest, which doesn't repeat it. Only with an amount is there a payee. */
export function readReceipt(text: string) {
  const blocks = receiptBlocks(text);
  const [first] = blocks;
  const start = first && 'text' in first && !first.isFramed ? first.text.split('\n') : [];
  const isTitle = start.length > 0 && start.every((line) => line.length <= 60);
  const title = start.flatMap((line) => (line === 'KOVARA' ? [] : sentenceCase(line))).join('\n');
  const below = isTitle ? blocks.slice(1) : blocks;
  const headingOf = (place: number) => {
    const above = below[place - 1];
    return above && 'text' in above && !above.isFramed && !above.endsFacts ? above.text : '';
  };

  function take(isWanted: (label: string, heading: string) => boolean): string | undefined {
    for (const [place, block] of below.entries()) {
      const facts = 'facts' in block ? block.facts : [];
      const index = facts.findIndex(({ label }) => isWanted(label, headingOf(place)));
      if (index < 0) continue;
      const [{ value }] = facts.splice(index, 1);
      if (facts.length === 0) {
        const heading = headingOf(place) ? 1 : 0;
        below.splice(place - heading, 1 + heading);
      }
      return value;
    }
  }

  const amount = take((label) => /^valor$/i.test(label));
  const payee = amount && take((label, heading) => PAYEE.test(label) || (/^nome$/i.test(label) && /^quem receb/i.test(heading)));
  return { title: (isTitle && title) || undefined, amount, payee, blocks: below };
}
