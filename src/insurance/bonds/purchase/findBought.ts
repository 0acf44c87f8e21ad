import type { Plan } from '../records';
import { titlesQuery } from '../titles/queries';

const loadTitles = titlesQuery.queryFn;

interface Before {
  /** Absent when the titles didn't come. The purchase doesn't wait for them. */
  known?: number[];
}

/** Finds the title of a purchase whose answer was lost: one of the plan that wasn't there before. */
export const findBought = ({ nomePlanoReduzido }: Plan) => ({
  prepare: (): Promise<Before> =>
    loadTitles().then(
      (titles) => ({ known: titles.map(({ numeroProposta }) => numeroProposta) }),
      () => ({}),
    ),
  async lookUp({ known }: Before): Promise<{ numeroProposta: number; numeroSorte?: string } | undefined> {
    if (!known) return undefined;
    return (await loadTitles()).find((title) => title.nomePlano === nomePlanoReduzido && !known.includes(title.numeroProposta));
  },
});
