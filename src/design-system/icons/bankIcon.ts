/**
 * For icon names that the bank sends. It has many more icons than we do, so `otherwise` is drawn for those that we don't have, and
 * if it hasn't sent a name.
 */
export const bankIcon = (name: string | null | undefined, otherwise: string) => (name ? `${name} ${otherwise}` : otherwise);
