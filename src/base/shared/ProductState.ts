/** States of an offered product, as the server's `indicadorDisponibilidade` gives them. */
export const ProductState = { AVAILABLE: 1, UNAVAILABLE: 2, SELECTED: 3, WAS_SELECTED: 4 } as const;
