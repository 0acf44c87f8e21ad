import { plainText } from '@/ui-kit/basics/markup';
import type { ShownMessage } from './message';

const ESCAPED = /\\u([\da-f]{4})/gi;
const EMOJI = /\[e-([\da-f]+)\]|&#x([\da-f]+);/gi;
const LAST_CHARACTER = 0x10ffff;

/** The attendants' software sends emoji and accented letters as codes. */
export const convertEmoji = (text: string) =>
  text
    .replace(ESCAPED, (_, unit) => String.fromCharCode(Number.parseInt(unit, 16)))
    .replace(EMOJI, (code, ofDesk, ofPage) => {
      const character = Number.parseInt(ofDesk ?? ofPage, 16);
      return character <= LAST_CHARACTER ? String.fromCodePoint(character) : code;
    });

// Links and tags are matched first, so that addresses inside them are left alone. The full stop after an address isn't part of
// it.
const ADDRESS = /<a\b[\s\S]*?<\/a>|<[^<>]*>|\b((?:https:\/\/|www\.)[^\s<>"]*[^\s<>".,;:!?)'])/gi;

/** Turns plain addresses in the text into links. */
export const convertLinks = (text: string) =>
  text.replace(ADDRESS, (found, address?: string) =>
    address ? `<a href="${address.replace(/^www\./i, 'https://$&')}">${address}</a>` : found,
  );

/** Converts a message to markup. Text typed by the customer is shown literally, even if it looks like a tag. */
export const markupOf = ({ from, text }: ShownMessage) =>
  convertLinks(from === 'customer' ? text.replace(/&/g, '&amp;').replace(/</g, '&lt;') : convertEmoji(text));

/** A text from the bank on one line, without markup. */
export const formatText = (text: string) => plainText(convertEmoji(text));

export const TYPING_TEXT = 'Atendente está digitando...';
export const REMOVED_TEXT = 'Mensagem apagada';

/** The short text for a message in a quotation or a list. */
export function summaryOf({ isRemoved, file, from, text }: ShownMessage): string {
  if (isRemoved) return REMOVED_TEXT;
  if (file) return `Arquivo ${file.name}`;
  return from === 'customer' ? text : formatText(text);
}

export const isTextValid = (text: string) => text.trim() !== '';
