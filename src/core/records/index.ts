// The types that all of the core uses. They are in the lowest layer, so that everybody can import them.
export * from './accounts';
export { KovError } from './KovError';
export * from './navigation';
export * from './needs';
export { ProductState } from './product-state';
export * from './targets';
