import { type ComponentProps, useMemo, useState } from 'react';
import { View } from 'react-native';
import { SearchField } from '@/design-system/components/field/SearchField';
import { foldText } from '@/design-system/search/matchesText';
import { createStyles, useStyles } from '@/design-system/theme';
import { Message } from '../pages/Message';
import { SectionCards } from './SectionCards';

interface Props<T> extends Omit<ComponentProps<typeof SectionCards<T>>, 'header'> {
  /** Says what the search looks at. */
  placeholder: string;
  /** All by which a record is found. */
  textsOf(item: T): (string | number | undefined)[];
  /** What is searched for at first. */
  initialTerm?: string;
  /** Fewer letters show the whole list. */
  minimumLength?: number;
  nothingFound?: string;
}

/** Records that the customer can search. */
export function SearchCards<T>(props: Props<T>) {
  const {
    placeholder,
    textsOf,
    initialTerm = '',
    minimumLength = 1,
    nothingFound = 'Nenhum resultado encontrado',
    ...cards
  } = props;
  const { sections } = cards;
  const styles = useStyles(SearchCardsStyles);
  const [text, setText] = useState(initialTerm);
  const term = text.trim();
  const isSearching = term.length >= minimumLength;
  // A long list is searched at every key press, so each record is made ready once.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the texts of a record stay the same
  const records = useMemo(
    () =>
      isSearching
        ? sections.flatMap(({ data }) => data).map((item) => ({ item, text: textsOf(item).map(foldText).join('\n') }))
        : [],
    [sections, isSearching],
  );
  const found = useMemo(() => {
    const searched = foldText(term);
    return records.filter(({ text }) => text.includes(searched)).map(({ item }) => item);
  }, [records, term]);

  return (
    <View style={styles.list}>
      <SearchField placeholder={placeholder} value={text} onChangeText={setText} style={styles.search} />
      {isSearching && found.length === 0 ? (
        <Message
          iconName="ui-search"
          title={nothingFound}
          text={`Você buscou por "${term}".`}
          action={{ label: 'Limpar busca', onPress: () => setText('') }}
        />
      ) : (
        <SectionCards {...cards} sections={isSearching ? [{ key: 'found', title: 'RESULTADOS', data: found }] : sections} />
      )}
    </View>
  );
}

const SearchCardsStyles = createStyles((tokens) => ({
  list: { flex: 1 },
  search: { marginHorizontal: tokens.SizeSpaceRegular, marginTop: tokens.SizeSpaceRegular },
}));
