import { memo, type ReactNode, useCallback, useDeferredValue, useState } from 'react';
import { View } from 'react-native';
import { SearchField } from '@/design-system/components/field/SearchField';
import { createStyles, useStyles } from '@/design-system/theme';

interface Props {
  /** Absent: there is no field. */
  search?: { placeholder: string; minimumLength?: number };
  /** What is searched for at first. */
  initialTerm?: string;
  /** Stands in the field, at its end. */
  suffix?: ReactNode;
  /** Stands between the field and the results. */
  tools?: ReactNode;
  /** The term is empty while nothing is searched for. */
  children(term: string, clear: () => void): ReactNode;
}

/** A search field above its results. A typed letter shows at once; the results follow when there is time for them. */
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
