import { DateUtil } from '@/core/date';
import { upperFirst } from '@/core/text';
import { KovUser } from '@/core/user';
import type { CardSection } from './SectionCards';

export interface Grouping<T> {
  /** Records with the same key form a section. It is called for every record, so it must be fast. */
  keyOf(record: T): string;
  /** Only called for the first record of a section. */
  titleOf(first: T): string;
}

/** Sections appear in the order of their first records. Without grouping, there is a single one without a title. */
export function sectionsOf<T>(records: T[], grouping?: Grouping<T>): CardSection<T>[] {
  if (!grouping) return records.length > 0 ? [{ key: 'all', data: records }] : [];
  const sections = new Map<string, CardSection<T>>();
  for (const record of records) {
    const key = grouping.keyOf(record);
    const section = sections.get(key);
    if (section) section.data.push(record);
    else sections.set(key, sectionFrom(record, key, grouping));
  }
  return [...sections.values()];
}

/** The title is a getter, because formatting it takes time and most sections are never drawn. */
const sectionFrom = <T>(first: T, key: string, grouping: Grouping<T>): CardSection<T> => ({
  key,
  data: [first],
  get title() {
    return grouping.titleOf(first);
  },
});

/** Sections such as "Dezembro", or "Dezembro de 2025" for other years. `dayOf` must return a text that begins with "YYYY-MM". */
export const byMonth = <T>(dayOf: (record: T) => string | undefined): Grouping<T> => ({
  keyOf: (record) => dayOf(record)?.slice(0, 7) ?? '',
  titleOf(first) {
    const [year, month] = (dayOf(first) ?? '').split('-', 2).map(Number);
    if (!month) return '';
    const date = new Date(year, month - 1);
    return year === KovUser.serverNow().getFullYear() ? upperFirst(DateUtil.getMonthName(date)) : DateUtil.getMonthWithYear(date);
  },
});
