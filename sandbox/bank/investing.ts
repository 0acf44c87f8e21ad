export { checkRedemption, holdingOf, isCancellable, sumOf, yieldOf } from './investments';
export * from './products';
