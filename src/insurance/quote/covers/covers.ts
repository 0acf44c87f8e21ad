import type { ScreenFor } from '@/core/navigation';
import { useSimulation } from '../offers/useSimulation';
import { mustHave, type Quote } from '../quote';

/** Something that a plan insures, and the insured amount. Amounts are in reais. */
export interface Cover {
  id: string;
  name: string;
  value: number;
  /** If both limits are equal, the amount can't be changed. */
  minimum: number;
  maximum: number;
  isSelected: boolean;
  /** The customer can remove this cover. */
  isOptional?: boolean;
  /** Counts how often the insurer has replaced the typed amount. */
  corrections?: number;
}

/** The covers on the screen, and the changes for which there is no price yet. */
interface CoverChoice {
  covers: Cover[];
  /** Covers that have been added or removed. */
  selected: Cover[];
  changed: ChangedCover[];
}

interface ChangedCover extends Cover {
  /** The amount before the last change. */
  oldValue: number;
}

interface PricedCovers {
  covers: Pick<Cover, 'id' | 'value' | 'minimum' | 'maximum' | 'isSelected'>[];
  price: number;
}

export interface CoverSource<Draft> {
  list(draft: Draft): Promise<Cover[]>;
  /** The price of the plan with the covers that the insurer has saved. */
  price(draft: Draft): Promise<number>;
  /** Saves the changes, and returns the new price. */
  recalculate(draft: Draft, choice: CoverChoice): Promise<PricedCovers>;
  /** The period of the price, for example "por ano". */
  period: string;
  /** An analytics token, sent when the customer confirms. */
  tag?: string;
  /** Opened if the last attempt to get a price has failed too. Gets a `title` and the `error`. */
  failureScreen?: ScreenFor<{ title: string; error: string }>;
}

export const unchanged = (covers: Cover[]): CoverChoice => ({ covers, selected: [], changed: [] });

const isValidCover = ({ isSelected, value, minimum, maximum }: Cover) => !isSelected || (value >= minimum && value <= maximum);

const withCover = <C extends Cover>(list: C[], given: C) =>
  list.some(({ id }) => id === given.id) ? list.map((each) => (each.id === given.id ? given : each)) : [...list, given];

/** Amounts outside the limits are shown, but not sent as a change. */
export function changeCoverageValue({ covers, selected, changed }: CoverChoice, id: string, value: number): CoverChoice {
  const shown = covers.find((cover) => cover.id === id);
  if (!shown) return { covers, selected, changed };
  const cover = { ...shown, value };
  return {
    covers: withCover(covers, cover),
    selected,
    changed: isValidCover(cover) ? withCover(changed, { ...cover, oldValue: shown.value }) : changed,
  };
}

export function selectCover({ covers, selected, changed }: CoverChoice, cover: Cover, isSelected: boolean): CoverChoice {
  const taken = { ...cover, isSelected };
  return { covers: withCover(covers, taken), selected: withCover(selected, taken), changed };
}

/** The insurer may have changed limits and amounts. Covers that aren't on the screen are ignored. */
const withAnswer = (covers: Cover[], answered: PricedCovers['covers']): Cover[] =>
  covers.map((cover) => {
    const answer = answered.find(({ id }) => id === cover.id);
    if (!answer) return cover;
    const corrections = (cover.corrections ?? 0) + (answer.value === cover.value ? 0 : 1);
    return { ...cover, ...answer, corrections };
  });

/** Waits until the customer has stopped moving the slider or typing. */
const PAUSE = 700;

/**
 * The covers with the customer's changes. The insurer calculates the price after each change. If that fails, the change stays and
 * can be sent again.
 */
export function useCovers(quote: Quote, first: Cover[]) {
  const source = mustHave(quote.product.covers, 'covers');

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
