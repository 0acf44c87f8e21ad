import { longestFirst } from '../shared/figures';

const MOST_FEATURED = 5;
const YEAR = 12;

/**
 * The options that a purchase shows first, longest term first. Long lists are reduced to whole years, short ones lose their
 * shortest term. If that leaves only one option, the longest terms are shown.
 */
export function filterFeaturedInstallments<T extends { quantidadeParcela: number }>(options: T[]): T[] {
  const falling = longestFirst(options);
  const thinned =
    falling.length >= YEAR
      ? falling.filter(({ quantidadeParcela }) => quantidadeParcela % YEAR === 0)
      : falling.slice(0, -1).slice(0, MOST_FEATURED);
  return thinned.length > 1 ? thinned : falling.slice(0, MOST_FEATURED);
}
