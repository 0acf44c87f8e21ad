import { memo, type ReactNode, useCallback, useDeferredValue, useState } from 'react';
import { View } from 'react-native';
import { SearchField } from '@/design-system/components/field/SearchField';
import { createStyles, useStyles } from '@/design-system/theme';

interface Props {
  /** Without it there is no search field. */
  search?: { placeholder: string; minimumLength?: number };
  /** Initial search text. */
  initialTerm?: string;
  /** An element at the end of the search field. */
  suffix?: ReactNode;
  /** Between the search field and the results. */
  tools?: ReactNode;
  /** `term` is empty while there is no search. */
  children(term: string, clear: () => void): ReactNode;
}

/** A search field with its results. Typing has priority: the results are updated when there is time. */
export function SearchFrame({ search, initialTerm = '', suffix, tools, children }: Props) {
  const styles = useStyles(SearchFrameStyles);
  const [text, setText] = useState(initialTerm);
  const typed = text.trim();
  const term = useDeferredValue(search && typed.length >= (search.minimumLength ?? 1) ? typed : '');
  const clear = useCallback(() => setText(''), []);
  return (
    <View style={styles.frame}>
      {(search || tools) && (
        <View style={styles.top}>
          {search && (
            <SearchField placeholder={search.placeholder} value={text} onChangeText={setText} suffixSearchFieldElement={suffix} />
          )}
          {tools}
        </View>
      )}
      <Results draw={children} term={term} clear={clear} />
    </View>
  );
}

const Results = memo(function Results({ draw, term, clear }: { draw: Props['children']; term: string; clear(): void }) {
  return draw(term, clear);
});

const SearchFrameStyles = createStyles((tokens) => ({
  frame: { flex: 1 },
  top: {
    gap: tokens.SizeSpaceSemiregular,
    marginHorizontal: tokens.SizeSpaceRegular,
    marginTop: tokens.SizeSpaceRegular,
    marginBottom: tokens.SizeSpaceXsmall,
  },
}));
