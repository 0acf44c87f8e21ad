/** One thing that a plan insures, and for how much. Amounts are in reais. */
export interface Cover {
  id: string;
  name: string;
  value: number;
  /** Equal bounds leave nothing to adjust. */
  minimum: number;
  maximum: number;
  isSelected: boolean;
  /** The customer may do without it. */
  isOptional?: boolean;
  /** Counts how often the insurer has put another amount in the place of the typed one. */
  corrections?: number;
}

/** What is on screen, and what of it the insurer hasn't priced yet. */
export interface CoverChoice {
  covers: Cover[];
  /** Taken up or dropped. */
  selected: Cover[];
  changed: ChangedCover[];
}

interface ChangedCover extends Cover {
  /** What was on screen before the last change. */
  oldValue: number;
}

interface PricedCovers {
  covers: Pick<Cover, 'id' | 'value' | 'minimum' | 'maximum' | 'isSelected'>[];
  price: number;
}

export interface CoverSource<Draft> {
  list(draft: Draft): Promise<Cover[]>;
  /** Of the plan with the covers that the insurer has on record. */
  price(draft: Draft): Promise<number>;
  /** Puts the changes on record. */
  recalculate(draft: Draft, choice: CoverChoice): Promise<PricedCovers>;
  /** What the price is for: "por ano". */
  period: string;
  /** Sent when the customer confirms. */
  tag?: string;
  /** The route that tells, with a `title` and the `error`, that the last try for a price has failed too. */
  failureScreen?: string;
}

export const unchanged = (covers: Cover[]): CoverChoice => ({ covers, selected: [], changed: [] });

export const isValidCover = ({ isSelected, value, minimum, maximum }: Cover) =>
  !isSelected || (value >= minimum && value <= maximum);

const withCover = <C extends Cover>(list: C[], given: C) =>
  list.some(({ id }) => id === given.id) ? list.map((each) => (each.id === given.id ? given : each)) : [...list, given];

/** An amount beyond its bounds is shown, but is no change yet. */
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

/** The insurer may have moved bounds and amounts. What it names and the screen doesn't have is passed over. */
export const withAnswer = (covers: Cover[], answered: PricedCovers['covers']): Cover[] =>
  covers.map((cover) => {
    const answer = answered.find(({ id }) => id === cover.id);
    if (!answer) return cover;
    const corrections = (cover.corrections ?? 0) + (answer.value === cover.value ? 0 : 1);
    return { ...cover, ...answer, corrections };
  });
