import { stemmer } from '@orama/stemmers/portuguese';
import MiniSearch from 'minisearch';
import { foldText } from '@/design-system/search/matchesText';
import { OTHER_WORDS } from './other-words';

interface Named {
  label: string;
  description?: string;
  group?: string;
}

const FILLERS = /^(?:a|o|e|as|os|um|uma|de|da|do|dos|em|no|na|com|por|para|pra|meu|minha|me|que|nao|eu|quero|como|rea(?:l|is))$/;

function stemOf(word: string) {
  const folded = foldText(word);
  return FILLERS.test(folded) ? null : stemmer(folded);
}

/**
 * Finds the entries that the customer probably means, the best first, also if words are misspelt or mean the same. Preparing the entries
 * takes longer than a search, so only do it once.
 */
export function suggestionsFrom<E extends Named>(entries: E[]): (text: string, isOffered?: (entry: E) => boolean) => E[] {
  const search = new MiniSearch({
    fields: ['label', 'description', 'group', 'otherWords'],
    processTerm: stemOf,
  });
  search.addAll(
    entries.map(({ label, description, group }, id) => ({
      ...{ id, label, group },
      // Some repeat their label there, and would count twice.
      description: description === label ? undefined : description,
      otherWords: OTHER_WORDS[label],
    })),
  );
  const others = Object.entries(OTHER_WORDS).flat().join(' ').split(' ').map(stemOf);
  /** Whether a word of some entry begins like that, also of entries that only other customers have. Then it's spelt right. */
  const isKnown = (stem: string) =>
    others.some((other) => other?.startsWith(stem)) ||
    search.search(stem, { prefix: true, processTerm: (given) => given }).length > 0;
  return (text, isOffered = () => true) =>
    search
      .search(text, {
        filter: ({ id }) => isOffered(entries[id]),
        prefix: true,
        fuzzy: (stem) => stem.length > 3 && !isKnown(stem) && 0.4, // two letters in the wrong order are two errors
        boost: { label: 3, otherWords: 2, group: 0.5 },
        bm25: { k: 1.2, b: 0, d: 0.5 }, // many other words don't make an entry less likely
        boostDocument: (id) => entries[id].label.length ** -0.2, // “Senhas” comes before “Senhas e visitas”
      })
      .slice(0, 5)
      .map(({ id }) => entries[id]);
}
