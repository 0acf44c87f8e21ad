import { stemmer } from '@orama/stemmers/portuguese';
import MiniSearch from 'minisearch';
import { foldText } from '@/design-system/search/matchesText';
import { SITUATIONS } from './situations';

interface Named {
  label: string;
  description?: string;
  group?: string;
}

/** Words that say nothing about what somebody needs. */
const LITTLE_WORDS = new Set(
  `a o e as os um uma uns umas de da do das dos em no na nos nas num numa ao aos com sem por pelo pela para pra pro pras pros ate
  que se como ou mas porque eu me mim meu minha meus minhas te voce ele ela eles elas seu sua seus suas dele dela isso isto esse
  essa este esta ser sou era foi ta to tao esta estou tem tenho ter tinha vai vou ir quero quer queria preciso precisa posso pode
  fazer ver dar mes meses real reais ontem c q vc qria`.split(/\s+/),
);

/** Finding a stem takes long, and most words are said about many entries. */
const stems = new Map<string, string | null>();

function stemOf(word: string) {
  let stem = stems.get(word);
  if (stem === undefined) {
    const folded = foldText(word);
    stem = LITTLE_WORDS.has(folded) ? null : stemmer(folded.replace(/oes$/, 'ao')); // “cartões” are “cartão”
    stems.set(word, stem);
  }
  return stem;
}

const words: string[] = MiniSearch.getDefault('tokenize')(Object.entries(SITUATIONS).join(' '));
const known = [...new Set(words.map(stemOf))];
/** Whether a word begins like that, also one about an entry that the customer doesn't have. Then it's spelt right. */
const isBeginning = (stem: string) => known.some((other) => other?.startsWith(stem));

/**
 * Finds the entries that the customer probably means, the best first, also if words are misspelt. Preparing the entries takes longer than
 * a search, so only do it once.
 */
export function suggestionsFrom<E extends Named>(entries: E[]): (text: string, isOffered?: (entry: E) => boolean) => E[] {
  const search = new MiniSearch({ fields: ['text'], processTerm: stemOf });
  search.addAll(
    entries.map(({ label, description, group }, id) => ({
      id,
      text: [label, description, group, SITUATIONS[label]].join(' '),
    })),
  );
  return (text, isOffered = () => true) =>
    search
      .search(text, {
        filter: ({ id }) => isOffered(entries[id]),
        prefix: true,
        fuzzy: (stem) => stem.length > 3 && !isBeginning(stem) && 0.3, // two letters in the wrong order are two errors
        weights: { prefix: 0.2, fuzzy: 0.2 }, // otherwise the names of people would decide
        bm25: { k: 4, b: 0, d: 0 }, // what is said about an entry more often counts more, however much else is said
      })
      .slice(0, 5)
      .map(({ id }) => entries[id]);
}
