export { checkRedemption, holdingOf, isCancellable, setAside, sumOf, yieldOf } from './investments';
export * from './products';
