export { ContextOffering } from './ContextOffering';
export { getFirstNewsTextByTitle, NewsService, parseNews, parsePublished, readRecord } from './news';
export type { News, NewsQuery, Offer } from './operations';
