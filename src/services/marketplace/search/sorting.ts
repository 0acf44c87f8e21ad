/** The bank's sort orders by the id of the customer's choice. */
const PRODUCT_SORTING_VALUES: Record<string, string> = {
  1: 'OrderByScoreDESC',
  2: 'OrderByPriceDESC',
  3: 'OrderByPriceASC',
  4: 'OrderByTopSaleDESC',
  5: 'OrderByReleaseDateDESC',
};

export const PRODUCT_OPTIONS_SORTING = [
  { id: '1', label: 'Mais relevantes' },
  { id: '2', label: 'Maior preço' },
  { id: '3', label: 'Menor preço' },
  { id: '4', label: 'Mais vendidos' },
  { id: '5', label: 'Lançamentos' },
];

export const sortingValue = (chosen = '1') => PRODUCT_SORTING_VALUES[chosen];
