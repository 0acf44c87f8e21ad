import { YES } from './constants';
import type { Proposal, Version } from './operations';
import { ALL_PRODUCTS, PRODUCTS, type Product } from './products';

/** The first version writes a proposal's products as "S" and "N", the later one as flags. */
export const proposedProducts = (proposal: Proposal, version: Version): Product[] =>
  ALL_PRODUCTS.filter((product) => {
    const { flag, indicator } = PRODUCTS[product];
    return version === 'later' ? proposal[flag] === true : proposal[indicator] === YES;
  });
