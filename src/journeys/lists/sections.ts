import type { CardSection } from './SectionCards';

export interface Grouping<T> {
  /** Records with the same key share a section. Every record is asked, so it must be cheap: a slice of a date, say. */
  keyOf(record: T): string;
  /** Only the first record of each section is asked. */
  titleOf(first: T): string;
}

/** The sections come in the order in which their first records do. Without a grouping there is one, with no title. */
export function sectionsOf<T>(records: T[], grouping?: Grouping<T>): CardSection<T>[] {
  if (!grouping) return records.length > 0 ? [{ key: 'all', data: records }] : [];
  const sections = new Map<string, CardSection<T>>();
  for (const record of records) {
    const key = grouping.keyOf(record);
    const section = sections.get(key);
    if (section) section.data.push(record);
    else sections.set(key, { key, title: grouping.titleOf(record), data: [record] });
  }
  return [...sections.values()];
}
