export { ContextOffering } from './ContextOffering';
export { getFirstNewsTextByTitle, NewsService, parseNews, parsePublished } from './news';
export type { News, NewsQuery, Offer } from './operations';
