export * from './card';
export * from './commands';
export type { CardKey, CardRecord } from './operations';
export * from './store';
export { useCard, WithCard } from './WithCard';
