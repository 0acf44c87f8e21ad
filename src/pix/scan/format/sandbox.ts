import { withoutAccents } from '@/core/text';

// A Pix code is a list of fields, each with number, length and text. Fields can contain other fields. Static codes contain the
// recipient's key. Dynamic ones contain the address of a charge, whose content only the bank knows.

const field = (id: string, text: string) => `${id}${String(text.length).padStart(2, '0')}${text}`;

function fieldsOf(text: string): Record<string, string> {
  const fields: Record<string, string> = {};
  for (let place = 0; place + 4 <= text.length; ) {
    const length = Number(text.slice(place + 2, place + 4));
    if (Number.isNaN(length)) break;
    fields[text.slice(place, place + 2)] = text.slice(place + 4, place + 4 + length);
    place += 4 + length;
  }
  return fields;
}

/** The last field of every code is a checksum. */
function checksum(text: string): string {
  let sum = 0xffff;
  for (const byte of new TextEncoder().encode(text)) {
    sum ^= byte << 8;
    for (let bit = 0; bit < 8; bit += 1) sum = (sum & 0x8000 ? (sum << 1) ^ 0x1021 : sum << 1) & 0xffff;
  }
  return sum.toString(16).toUpperCase().padStart(4, '0');
}

interface Code {
  address?: string;
  key?: string;
  /** "12.50" */
  amount?: string;
}

const plain = (text: string, length: number) => withoutAccents(text).slice(0, length);

export function writeCode({ key = '', address, amount }: Code, payee: string): string {
  const target = field('00', 'br.gov.bcb.pix') + (address ? field('25', address) : field('01', key));
  const text = [
    field('00', '01') + field('26', target) + field('52', '0000') + field('53', '986'),
    amount ? field('54', amount) : '',
    field('58', 'BR') + field('59', plain(payee, 25)) + field('60', 'BRASILIA') + field('62', field('05', '***')),
    '6304',
  ].join('');
  return text + checksum(text);
}

/** Undefined if the code is damaged. */
export function readCode(text: string): Code | undefined {
  const code = text.trim();
  if (checksum(code.slice(0, -4)) !== code.slice(-4).toUpperCase()) return undefined;
  const { 26: target = '', 54: amount } = fieldsOf(code);
  const { 25: address, '01': key } = fieldsOf(target);
  return { address, key, amount };
}
