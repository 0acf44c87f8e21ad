export { ContextOffering } from './ContextOffering';
export { getFirstNewsTextByTitle, NewsService, parsePublished } from './news';
export type { News, NewsQuery, Offer } from './operations';
