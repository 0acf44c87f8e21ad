/** Published in place of a number that couldn't be loaded. */
export const NotFound: unique symbol = Symbol('NotFound');
export const WiseZero = 0;
export const noOpsCB = () => {};
