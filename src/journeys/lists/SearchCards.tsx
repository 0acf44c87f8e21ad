import { type ComponentProps, useMemo } from 'react';
import { NothingFound } from './NothingFound';
import { SearchFrame } from './SearchFrame';
import { SectionCards } from './SectionCards';
import { type Search, useFound } from './useFound';

interface Props<T> extends Omit<ComponentProps<typeof SectionCards<T>>, 'header'>, Search<T> {
  /** Initial search text. */
  initialTerm?: string;
  nothingFound?: string;
}

/** A searchable list of sections that have all been loaded. Use `RecordList` if the bank sends pages. */
export function SearchCards<T>(props: Props<T>) {
  // There is nothing to search either.
  if (props.sections.every(({ data }) => data.length === 0)) return <SectionCards {...props} />;
  return (
    <SearchFrame search={props} initialTerm={props.initialTerm}>
      {(term, clear) => <Cards {...props} term={term} clear={clear} />}
    </SearchFrame>
  );
}

function Cards<T>({ term, clear, ...props }: Props<T> & { term: string; clear(): void }) {
  const { sections } = props;
  const records = useMemo(() => sections.flatMap(({ data }) => data), [sections]);
  const found = useFound(records, term, props);
  if (!term || !found) return <SectionCards {...props} />;
  if (found.length === 0) return <NothingFound title={props.nothingFound} term={term} onClear={clear} />;
  return <SectionCards {...props} sections={[{ key: 'found', title: 'Resultados', data: found }]} />;
}
