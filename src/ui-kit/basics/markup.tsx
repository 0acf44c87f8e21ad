import type { ReactNode } from 'react';
import { Text, type TextStyle } from 'react-native';
import { KovLinking } from '@/core/files';
import { kit } from '@/core/ports';
import { keepFiguresWhole } from '@/design-system/writing/keepFiguresWhole';

const readTable = (table: string) => new Map(table.split(' ').map((entry) => entry.split(':') as [string, string]));

const SIGNS = readTable(
  'amp:& lt:< gt:> quot:" apos:\' nbsp:\u00a0 ordf:ª ordm:º deg:° sect:§ euro:€ copy:© reg:® trade:™ times:× frac12:½ ' +
    'ndash:– mdash:— hellip:… bull:• middot:· laquo:« raquo:» lsquo:‘ rsquo:’ ldquo:“ rdquo:”',
);

/** Accents as editors write them after a letter: "&ccedil;&atilde;o" for "ção". */
const ACCENTS = readTable('acute:\u0301 grave:\u0300 circ:\u0302 tilde:\u0303 uml:\u0308 cedil:\u0327');

const characterAt = (code: number) => (code <= 0x10ffff ? String.fromCodePoint(code) : '');

function readName(name: string): string | undefined {
  const accent = ACCENTS.get(name.slice(1));
  return accent ? (name.charAt(0) + accent).normalize('NFC') : SIGNS.get(name);
}

export const readEntities = (text: string) =>
  text.replace(/&(?:#(\d{1,7})|#x([\da-f]{1,6})|(\w+));/gi, (whole, decimal, hex, name) => {
    if (name) return readName(name) ?? whole;
    return characterAt(decimal ? Number(decimal) : Number.parseInt(hex, 16));
  });

/** Texts from servers may only link to secure pages, phone numbers and mail addresses. */
const isSafe = (address: string) => /^(https:\/\/|tel:|mailto:)/i.test(address);

// These must stay fast for any text: no two parts that follow each other may match the same characters.
const TAG = /<(\/?)([a-z][a-z0-9]*)(?![a-z0-9])([^<>]*)>/gi;
const HREF = /\bhref\s*=\s*(?:"([^"]*)"|'([^']*)')/i;
const COLOUR = /(?:^|[\s"';])color\s*[=:]\s*(?:["']\s*)?(#[0-9a-f]{6}|#[0-9a-f]{3}|[a-z]+)\b/i;

/** Whether the text contains HTML. */
export const hasMarkup = (text: string) => /<\/?[a-z][a-z0-9]*(\s[^<>]*)?\/?>|&(#\d+|#x[\da-f]+|[a-z]\w+);/i.test(text);

/** The text on one line, without its HTML. */
export const plainText = (text: string) =>
  readEntities(text.replace(/<\/?(?:br|div|h[1-6]|li|p|tr)\b[^<>]*>/gi, ' ').replace(/<[a-z/!][^>]*(>|$)/gi, ''))
    .replace(/\s+/g, ' ')
    .trim();

/** The style of the tags that are currently open. */
interface Span {
  tag: string;
  style?: TextStyle;
  address?: string;
}

function openSpan(tag: string, attributes: string, styles: { bold: TextStyle; link: TextStyle }): Span {
  if (tag === 'b' || tag === 'strong') return { tag, style: styles.bold };
  if (tag === 'i' || tag === 'em') return { tag, style: { fontStyle: 'italic' } };
  if (tag === 'font' || tag === 'span') {
    const [, color] = COLOUR.exec(attributes) ?? [];
    return { tag, style: color ? { color } : undefined };
  }
  const [, double, single] = HREF.exec(attributes) ?? [];
  const address = readEntities(double ?? single ?? '').trim();
  return isSafe(address) ? { tag, style: styles.link, address } : { tag };
}

/** Tags whose content has lines of its own. Spaces around them mean nothing. */
const BLOCK = /^(?:div|h[1-6]|li|ol|tr|ul)$/;
const BLANKS = /\s*/y;
/** The text of an entry, which may be a paragraph, stays beside its bullet or number. */
const LINE_START = /\n$|^(?:•|\d+\.) $/;

const DEEPEST = 50;
const SPANS = new Set(['a', 'b', 'strong', 'i', 'em', 'font', 'span']);

/**
 * Draws the HTML that servers use in texts: links, line breaks, paragraphs, lists, bold, italic and colours. Other tags are removed
 * but their text stays, except for scripts and styles.
 */
export function markup(text: string, styles: { bold: TextStyle; link: TextStyle }, onlyLinks = false): ReactNode[] {
  const source = text.replace(/<(script|style)\b[\s\S]*?(<\/\1\s*>|$)/gi, '').replace(/<!--[\s\S]*?(-->|$)/g, '');
  const parts: ReactNode[] = [];
  let open: Span[] = [];
  let read = 0;
  /** For each open list, how many entries it has so far. Undefined if they aren't numbered. */
  const lists: (number | undefined)[] = [];

  function add(written: string) {
    if (!written) return;
    const shown = keepFiguresWhole(readEntities(written));
    const looks = open.flatMap(({ style }) => style ?? []);
    const address = open.findLast((span) => span.address)?.address;
    if (looks.length === 0) parts.push(shown);
    else {
      parts.push(
        <Text
          key={parts.length}
          style={looks}
          accessibilityRole={address ? 'link' : undefined}
          onPress={address ? () => void KovLinking.openURL(address).catch((error) => kit().KovAlert.error(error)) : undefined}
        >
          {shown}
        </Text>,
      );
    }
  }

  function startLine() {
    const last = parts.at(-1);
    const isAtStart = last === undefined || (typeof last === 'string' && LINE_START.test(last));
    if (!isAtStart) parts.push('\n');
  }

  function startEntry() {
    const count = lists.at(-1);
    if (count !== undefined) lists[lists.length - 1] = count + 1;
    parts.push(count === undefined ? '• ' : `${count + 1}. `);
  }

  for (const tag of source.matchAll(TAG)) {
    const [, closes, name, attributes] = tag;
    const kind = name.toLowerCase();
    const isBlock = BLOCK.test(kind);
    const before = source.slice(read, tag.index);
    add(isBlock ? before.trimEnd() : before);
    read = tag.index + tag[0].length;
    if (isBlock) {
      BLANKS.lastIndex = read;
      read += BLANKS.exec(source)?.[0].length ?? 0;
      startLine();
      if (kind === 'li' && !closes) startEntry();
      else if (kind === 'ol' || kind === 'ul') closes ? lists.pop() : lists.push(kind === 'ol' ? 0 : undefined);
    } else if (kind === 'p' && !closes) startLine();
    else if (kind === 'br' || kind === 'p') parts.push('\n');
    else if (!SPANS.has(kind) || (onlyLinks && kind !== 'a')) continue;
    else if (!closes) {
      if (open.length < DEEPEST) open = [...open, openSpan(kind, attributes, styles)];
    } else {
      const closed = open.findLastIndex((span) => span.tag === kind);
      open = open.filter((_, index) => index !== closed);
    }
  }
  add(source.slice(read));
  return parts.at(-1) === '\n' ? parts.slice(0, -1) : parts;
}
