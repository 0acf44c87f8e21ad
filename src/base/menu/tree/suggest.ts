import { stemmer } from '@orama/stemmers/portuguese';
import MiniSearch from 'minisearch';
import { foldText } from '@/design-system/search/matchesText';
import { OTHER_WORDS } from './other-words';

interface Named {
  label: string;
  description?: string;
  group?: string;
}

const FILLERS = /^(?:a|o|e|as|os|um|uma|de|da|do|das|dos|em|no|na|com|por|para|pra|meu|minha|me|que|eu|quero|como|rea(?:l|is))$/;

/**
 * Finds the entries that the customer probably means, the best first, also if words are misspelt or mean the same. Preparing the entries
 * takes longer than a search, so only do it once.
 */
export function suggestionsFrom<E extends Named>(entries: E[]): (text: string) => E[] {
  const search = new MiniSearch({
    fields: ['label', 'description', 'group', 'otherWords'],
    processTerm(word) {
      const folded = foldText(word);
      return FILLERS.test(folded) ? null : stemmer(folded);
    },
    searchOptions: {
      prefix: true,
      fuzzy: (word) => word.length > 4 && 0.2,
      boost: { label: 3, otherWords: 2, group: 0.5 },
    },
  });
  search.addAll(entries.map((entry, id) => ({ ...entry, id, otherWords: OTHER_WORDS[entry.label] })));
  return (text) => {
    const withEveryWord = search.search(text, { combineWith: 'AND' });
    const found = withEveryWord.length > 0 ? withEveryWord : search.search(text);
    return found.slice(0, 5).map(({ id }) => entries[id]);
  };
}
