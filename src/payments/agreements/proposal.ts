import { isYes } from '@/core/text';
import type { Proposal, Version } from './operations';
import { ALL_PRODUCTS, PRODUCTS, type Product } from './products';

/** Version 1 uses "S" and "N" for a proposal's products, version 2 uses booleans. */
export const proposedProducts = (proposal: Proposal, version: Version): Product[] =>
  ALL_PRODUCTS.filter((product) => {
    const { flag, indicator } = PRODUCTS[product];
    return isYes(proposal[version === 'later' ? flag : indicator]);
  });
