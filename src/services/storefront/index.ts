export { Shape } from './looks';
export { Storefront } from './Storefront';
export { type Section, type Shelf, shopSection } from './section';
