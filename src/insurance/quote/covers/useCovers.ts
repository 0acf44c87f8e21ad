import { useSimulation } from '../offers/useSimulation';
import { rowOf } from '../product';
import type { Quote } from '../quote';
import { type Cover, type CoverChoice, isValidCover, unchanged, withAnswer } from './covers';

/** Waits until the customer has stopped moving the slider or typing. */
const PAUSE = 700;

/**
 * The covers with the customer's changes. The insurer calculates the price after each change. If that fails, the change stays and
 * can be sent again.
 */
export function useCovers(quote: Quote, first: Cover[]) {
  const source = rowOf(quote.product.covers, 'covers');

  async function simulate(choice: CoverChoice) {
    if (choice.selected.length + choice.changed.length === 0)
      return { covers: choice.covers, price: await source.price(quote.draft) };
    const { covers, price } = await source.recalculate(quote.draft, choice);
    return { covers: withAnswer(choice.covers, covers), price };
  }

  const { choice, change, hold, isCurrent, query } = useSimulation(unchanged(first), simulate, { keepsFailed: true });
  const current = isCurrent && query.data ? unchanged(query.data.covers) : choice;
  return {
    covers: current.covers,
    price: isCurrent ? query.data?.price : undefined,
    hasFailed: Boolean(query.error),
    isValid: current.covers.every(isValidCover),
    update(make: (choice: CoverChoice) => CoverChoice) {
      const wanted = make(current);
      if (wanted.covers.every(isValidCover)) change(wanted, PAUSE);
      else hold(wanted);
    },
    /** For a last attempt before going back. */
    priceNow: () => simulate(choice),
  };
}
