/*
 * Draws the title bar with its buttons and, below it, the search field with the category filter.
 * `MarketSearch` keeps the typed text and the chosen categories as its own state until the
 * customer submits the text or applies the filter. Both ways lead to the list screen through the
 * shared actions.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { Navigation } from '@/core/navigation';
import { countOf } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { SearchField } from '@/design-system/components/field/SearchField';
import { IconButton } from '@/design-system/components/press/IconButton';
import { createStyles, useStyles } from '@/design-system/theme';
import { onFilter, searchWithFilter } from './actions';
import { openFilter } from './openFilter';
import { useMarketButtons } from './useMarketButtons';

/** The marketplace's name for customers. */
export const NAV_HEADER_TITLE_TEXT = 'Bazarin';

interface Props {
  navigation: Navigation;
  /**
   * The store's name in a store's list. When undefined, the default title applies.
   */
  title?: string;
  /** The current search. */
  searchString?: string;
  selectedCategories?: string[];
  /** The category of the screen's analytics events. */
  category?: string;
}

/** The header of all marketplace screens. */
export function MarketHeader({ navigation, title = NAV_HEADER_TITLE_TEXT, ...search }: Props) {
  const buttons = useMarketButtons(navigation);
  const styles = useStyles(MarketHeaderStyles);
  return (
    <View>
      <NavbarHeader title={title} rightIconButtons={buttons} />
      <View style={styles.search}>
        <MarketSearch navigation={navigation} {...search} />
      </View>
    </View>
  );
}

/**
 * `searchString` and `selectedCategories` only give the state its first values, and later changes
 * of these props are ignored. A screen that stays open for another search must therefore give the
 * header a new key, as `E2EListScreen` does.
 */
export function MarketSearch({ navigation, searchString = '', selectedCategories = [], category }: Props) {
  const [text, setText] = useState(searchString);
  const [selected, setSelected] = useState(selectedCategories);
  // With no categories, the button has no badge and is read as "Filtro" alone.
  const count = selected.length;
  const filter = () =>
    void openFilter({
      selectedCategories: selected,
      onSelect: setSelected,
      // Uses the categories handed over by the filter and not `selected`, which this closure still
      // holds as it was when the filter opened.
      onFilter: (categories) => onFilter({ selectedCategories: categories }, navigation, category),
    });
  // Submitting trims the text: " bola " searches for "bola" in the selected categories, and a
  // field with only spaces does nothing.
  return (
    <SearchField
      placeholder="Buscar produtos e lojas"
      value={text}
      onChangeText={setText}
      onSubmitEditing={() =>
        text.trim() && searchWithFilter({ text: text.trim(), selectedCategories: selected }, navigation, category)
      }
      suffixSearchFieldElement={
        <IconButton
          iconProps={{ name: 'ui-filter', badgeProps: count ? { label: count } : undefined }}
          accessibilityLabel={count ? `Filtro, ${countOf(count, 'categoria')}` : 'Filtro'}
          onPress={filter}
          style={{ alignSelf: 'center' }}
        />
      }
    />
  );
}

const MarketHeaderStyles = createStyles((tokens) => ({
  search: { paddingHorizontal: tokens.SizeSpaceRegular, paddingBottom: tokens.SizeSpaceSmall },
}));
