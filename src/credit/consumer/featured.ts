import { longestFirst } from '../shared/figures';

const MOST_FEATURED = 5;
const YEAR = 12;

/**
 * The terms that a purchase offers first, the longest on top: whole years where there are many, otherwise the longest ones
 * without the shortest. Where that would leave nothing to choose from, simply the longest.
 */
export function filterFeaturedInstallments<T extends { quantidadeParcela: number }>(options: T[]): T[] {
  const falling = longestFirst(options);
  const thinned =
    falling.length >= YEAR
      ? falling.filter(({ quantidadeParcela }) => quantidadeParcela % YEAR === 0)
      : falling.slice(0, -1).slice(0, MOST_FEATURED);
  return thinned.length > 1 ? thinned : falling.slice(0, MOST_FEATURED);
}
