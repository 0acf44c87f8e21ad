import { DateUtil } from '@/core/date';
import { KovUser } from '@/core/user';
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
    else sections.set(key, sectionFrom(record, key, grouping));
  }
  return [...sections.values()];
}

/** Its title is written when it is drawn: of two years' days only a few ever are. */
const sectionFrom = <T>(first: T, key: string, grouping: Grouping<T>): CardSection<T> => ({
  key,
  data: [first],
  get title() {
    return grouping.titleOf(first);
  },
});

/** "Dezembro", and "Dezembro de 2025" in another year. `dayOf` gives a text that begins with "YYYY-MM". */
export const byMonth = <T>(dayOf: (record: T) => string | undefined): Grouping<T> => ({
  keyOf: (record) => dayOf(record)?.slice(0, 7) ?? '',
  titleOf(first) {
    const [year, month] = (dayOf(first) ?? '').split('-', 2).map(Number);
    const name = DateUtil.convertNumberToMonthName(month - 1).replace(/^./, (letter) => letter.toUpperCase());
    return name && year !== KovUser.serverNow().getFullYear() ? `${name} de ${year}` : name;
  },
});
