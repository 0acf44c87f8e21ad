import type { ReactNode } from 'react';
import { Linking, Text, type TextStyle } from 'react-native';

const ENTITIES: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', apos: "'", nbsp: '\u00a0' };

const readEntities = (text: string) =>
  text.replace(/&(?:#(\d{1,7})|(\w+));/g, (whole, code, name) => {
    if (code) return Number(code) <= 0x10ffff ? String.fromCodePoint(Number(code)) : '';
    return ENTITIES[name] ?? whole;
  });

/** A server's text may lead the customer to a page, a phone number or a mail, and nowhere else. */
const isSafe = (address: string) => /^(https:\/\/|tel:|mailto:)/i.test(address);

const TAG = /<(\/?)([a-z][a-z0-9]*)([^<>]*)>/gi;
const HREF = /\bhref\s*=\s*(?:"([^"]*)"|'([^']*)')/i;

/**
 * Draws the little markup that servers write into texts: links, bold and line breaks. Other tags are left out and
 * their text stays; scripts and styles go with what they hold.
 */
export function markup(text: string, styles: { bold: TextStyle; link: TextStyle }): ReactNode[] {
  const source = text.replace(/<(script|style)\b[\s\S]*?(<\/\1\s*>|$)/gi, '').replace(/<!--[\s\S]*?(-->|$)/g, '');
  const parts: ReactNode[] = [];
  let bold = 0;
  let address = '';
  let read = 0;

  function add(written: string) {
    if (!written) return;
    const shown = readEntities(written);
    const to = address;
    if (!bold && !to) parts.push(shown);
    else {
      parts.push(
        <Text
          key={parts.length}
          style={[bold > 0 && styles.bold, to !== '' && styles.link]}
          accessibilityRole={to ? 'link' : undefined}
          onPress={to ? () => void Linking.openURL(to).catch(() => {}) : undefined}
        >
          {shown}
        </Text>,
      );
    }
  }

  for (const tag of source.matchAll(TAG)) {
    add(source.slice(read, tag.index));
    read = tag.index + tag[0].length;
    const [, closes, name, attributes] = tag;
    const kind = name.toLowerCase();
    if (kind === 'br' || (kind === 'p' && closes)) parts.push('\n');
    else if (kind === 'b' || kind === 'strong') bold = Math.max(0, bold + (closes ? -1 : 1));
    else if (kind === 'a') {
      const [, double, single] = HREF.exec(attributes) ?? [];
      const href = readEntities(double ?? single ?? '').trim();
      address = !closes && isSafe(href) ? href : '';
    }
  }
  add(source.slice(read));
  if (parts.at(-1) === '\n') parts.pop();
  return parts;
}
