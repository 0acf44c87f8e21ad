export * from './card';
export * from './commands';
export * from './store';
export { useCard, WithCard } from './WithCard';
