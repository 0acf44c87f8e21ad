/*
 * Opens the list screen for a search or a filter, then logs the event with the categories joined
 * by commas.
 */
import type { Navigation } from '@/core/navigation';
import { show } from './build';
import { E2EAnalytics } from './events';

/**
 * Used when the caller gives no category of its own.
 */
const EVENT_CATEGORY_KEY = 'HEADER_BAR';

interface Search {
  text: string;
  selectedCategories: string[];
}

export function searchWithFilter({ text, selectedCategories }: Search, navigation: Navigation, category = EVENT_CATEGORY_KEY) {
  // `hasSearch` makes the list screen offer stores beside the products.
  show(navigation, 'E2EListScreen', { searchString: text, selectedCategories, hasSearch: true });
  const params = { texto: text, categorias: selectedCategories.join(',') };
  E2EAnalytics.logPageWithParameters(category, 'CLICK', 'FILTRA_CATEGORIAS_TEXTO', params);
}

export function onFilter(
  { selectedCategories }: Pick<Search, 'selectedCategories'>,
  navigation: Navigation,
  category = EVENT_CATEGORY_KEY,
) {
  // Without a text or `hasSearch`, only products are listed. An empty array of categories lists
  // them all.
  show(navigation, 'E2EListScreen', { selectedCategories });
  const params = { categorias: selectedCategories.join(',') };
  E2EAnalytics.logPageWithParameters(category, 'CLICK', 'PROBLEMA_FILTRA_CATEGORIAS', params);
}
