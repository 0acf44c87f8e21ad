export { Storefront } from './Storefront';
export { type Section, shopSection } from './section';
