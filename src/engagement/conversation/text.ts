import { readEntities } from '@/ui-kit/basics/markup';
import type { Message } from './message';

const ESCAPED = /\\u([\da-f]{4})/gi;
const EMOJI = /\[e-([\da-f]+)\]|&#x([\da-f]+);/gi;
const LAST_CHARACTER = 0x10ffff;

/** The attendants' desks write emoji and accents as codes. */
export const convertEmoji = (text: string) =>
  text
    .replace(ESCAPED, (_, unit) => String.fromCharCode(Number.parseInt(unit, 16)))
    .replace(EMOJI, (code, ofDesk, ofPage) => {
      const character = Number.parseInt(ofDesk ?? ofPage, 16);
      return character <= LAST_CHARACTER ? String.fromCodePoint(character) : code;
    });

// Links and tags are matched first, so that an address inside them is left alone. The stop of a sentence isn't part of one.
const ADDRESS = /<a\b[\s\S]*?<\/a>|<[^<>]*>|\b((?:https:\/\/|www\.)[^\s<>"]*[^\s<>".,;:!?)'])/gi;

/** Makes a link of each address that stands bare in the text. */
export const convertLinks = (text: string) =>
  text.replace(ADDRESS, (found, address?: string) =>
    address ? `<a href="${address.replace(/^www\./i, 'https://$&')}">${address}</a>` : found,
  );

/** A message as markup. What the customer typed shows letter by letter, also when it looks like a tag. */
export const markupOf = ({ from, text }: Message) =>
  convertLinks(from === 'customer' ? text.replace(/&/g, '&amp;').replace(/</g, '&lt;') : convertEmoji(text));

/** A text of the bank's on one line, without its markup. */
export const formatText = (text: string) =>
  readEntities(
    convertEmoji(text)
      .replace(/<br\s*\/?>/gi, ' ')
      .replace(/<\/?[^>]+(>|$)/g, ''),
  )
    .replace(/\s+/g, ' ')
    .trim();

export const TYPING_TEXT = 'Atendente está digitando...';
export const REMOVED_TEXT = 'Mensagem apagada';

/** What stands for a message in a quotation or a list. */
export function summaryOf({ isRemoved, file, from, text }: Message): string {
  if (isRemoved) return REMOVED_TEXT;
  if (file) return `Arquivo ${file.name}`;
  return from === 'customer' ? text : formatText(text);
}

export const isTextValid = (text: string) => text.trim() !== '';
