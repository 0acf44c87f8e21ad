export * from './card';
export * from './commands';
export { type CardKey, type CardRecord, cardChange, cardSetting } from './operations';
export * from './store';
export { useCard, WithCard } from './WithCard';
