export { holdingOf, isCancellable, sumOf, yieldOf } from './holdings';
export * from './investment-products';
export { checkRedemption, paidOutOn, setAside } from './investments';
