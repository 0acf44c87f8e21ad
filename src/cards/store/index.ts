export * from './card';
export * from './commands';
export { type CardKey, type CardRecord, cardChange, type Effect } from './operations';
export * from './store';
export { useCard, WithCard } from './WithCard';
