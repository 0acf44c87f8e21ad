/*
 * Turns the bank's flat list into sections, relying on each header preceding its items.
 */
import type { CardSection } from '@/journeys/lists/SectionCards';
import type { TimelineItem } from '../invoices/model/operations';

export type Row = TimelineItem & { key: string };

const SHOWN = ['FINANCIAL', 'ISSUED_CREDIT_CARD'];

export function sectionsOf(items: TimelineItem[]) {
  // Takes items that come before any header. Without one, at(-1) would be undefined and they would
  // vanish silently.
  const sections: CardSection<Row>[] = [{ key: 'untitled', data: [] }];
  for (const [index, item] of items.entries()) {
    if (item.tipo === 'HEADER') sections.push({ key: String(index), title: item.mesString, data: [] });
    if (SHOWN.includes(item.tipo)) sections.at(-1)?.data.push({ ...item, key: String(index) });
  }
  return sections.filter(({ data }) => data.length > 0);
}
