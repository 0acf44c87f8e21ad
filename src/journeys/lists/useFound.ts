import { useEffect, useMemo, useState } from 'react';
import { foldText } from '@/design-system/search/matchesText';

export interface Search<T> {
  /** Should say what can be searched for. */
  placeholder: string;
  /** Texts that are searched regardless of case, accents and punctuation. */
  textsOf(record: T): (string | number | null | undefined)[];
  /**
   * Amounts and other numbers, in every format that customers might type. Here punctuation matters: "12,5" doesn't match "125".
   */
  figuresOf?(record: T): string[];
  /** With fewer letters, the whole list is shown. */
  minimumLength?: number;
  /**
   * Loads the remaining pages as soon as the customer searches. Use it where they expect to find something far down, such as in a
   * list of contacts.
   */
  inAllPages?: boolean;
}

/** Number of records that are prepared for the search at a time. Key presses are handled in between. */
const SHARE = 250;

/** The records that match the term. Undefined while a long list is still being prepared. */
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
