export * from './investment-products';
export { checkRedemption, holdingOf, isCancellable, setAside, sumOf, yieldOf } from './investments';
