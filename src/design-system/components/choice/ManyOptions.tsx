/*
 * Draws a list of options with an optional search above it. The typed term is kept here and
 * filters the options by label, while the chosen ids belong to the caller and change only through
 * `onChoose`.
 */
import { useState } from 'react';
import { matchesText } from '../../search/matchesText';
import { createTranslationGettersByNamespace } from '../../translations';
import { SearchField } from '../field/SearchField';
import { List } from '../line/List';
import { Paragraph } from '../text/Paragraph';
import { OptionRow } from './OptionRow';
import type { Option } from './options';

interface Props {
  options: Option[];
  chosen: Set<string>;
  /** Shows a search field with this hint. Without it there is no search. */
  searchHint?: string;
  onChoose(id: string): void;
}

/** For long lists of options: only those near the screen are drawn. */
export function ManyOptions({ options, chosen, searchHint, onChoose }: Props) {
  const texts = createTranslationGettersByNamespace('SelectField').default;
  const [term, setTerm] = useState('');
  // Descriptions and values are not searched. An empty term skips the filter and keeps the list as
  // it was given.
  const found = term ? options.filter(({ label }) => matchesText(term, label)) : options;
  const row = ({ item }: { item: Option }) => (
    <OptionRow kind="radio" option={item} chosen={chosen.has(item.id)} onPress={onChoose} borderless />
  );
  // `keyboardShouldPersistTaps` lets a tap on a row choose it while the search keyboard is open.
  // Otherwise the first tap would only close the keyboard.
  return (
    <>
      {searchHint && <SearchField placeholder={searchHint} value={term} onChangeText={setTerm} style={{ marginBottom: 8 }} />}
      {found.length === 0 && <Paragraph>{`${texts.nothing_found} "${term}"`}</Paragraph>}
      <List
        testID="SELECT_FIELD_LIST_TEST_ID"
        data={found}
        keyExtractor={(option) => option.id}
        renderItem={row}
        keyboardShouldPersistTaps="handled"
      />
    </>
  );
}
