import type { Plan } from '../records';
import { loadTitles } from '../titles/queries';

interface Before {
  /** Undefined if the bonds couldn't be loaded. The customer can still buy. */
  known?: number[];
}

/** Used if the answer to a purchase gets lost. Finds a new bond with the same plan that wasn't there before. */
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
