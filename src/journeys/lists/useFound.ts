import { useEffect, useMemo, useState } from 'react';
import { foldText } from '@/design-system/search/matchesText';

export interface Search<T> {
  /** Says what the search looks at. */
  placeholder: string;
  /** The words by which a record is found. Case, accents and signs don't count. */
  textsOf(record: T): (string | number | null | undefined)[];
  /** Amounts and the like, in each form that may be typed. Their signs count: "12,5" is not "125". */
  figuresOf?(record: T): string[];
  /** Fewer letters show the whole list. */
  minimumLength?: number;
}

/** So many records are made ready for searching in one go; between two such shares the keyboard has its turn. */
const SHARE = 250;

/** The records that hold the term; all of them for an empty one. Absent while a long list is still being made ready. */
export function useFound<T>(records: T[], term: string, search?: Search<T>): T[] | undefined {
  const [ready] = useState(() => new Map<T, { words: string; figures: string }>());
  const [round, setRound] = useState(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the texts of a record stay the same; each round does one share
  const found = useMemo(() => {
    if (!search || term === '') return records;
    const waiting = records.filter((record) => !ready.has(record));
    for (const record of waiting.slice(0, SHARE)) {
      const words = search.textsOf(record).map(foldText).join('\n');
      ready.set(record, { words, figures: search.figuresOf?.(record).join('\n') ?? '' });
    }
    if (waiting.length > SHARE) return undefined;
    const isAmount = search.figuresOf !== undefined && /^\d*[.,][\d.,]*$/.test(term);
    const words = isAmount ? '' : foldText(term);
    return records.filter((record) => {
      const texts = ready.get(record);
      return texts?.figures.includes(term) || (words !== '' && texts?.words.includes(words));
    });
  }, [records, term, round]);

  useEffect(() => {
    if (found) return;
    const timer = setTimeout(() => setRound(round + 1));
    return () => clearTimeout(timer);
  }, [found, round]);
  return found;
}
