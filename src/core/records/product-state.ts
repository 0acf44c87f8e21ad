/** Values of the server's `indicadorDisponibilidade`. */
export const ProductState = { AVAILABLE: 1, UNAVAILABLE: 2, SELECTED: 3, WAS_SELECTED: 4 } as const;
