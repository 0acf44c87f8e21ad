export { ContextOffering, useOffer } from './ContextOffering';
export { getFirstNewsTextByTitle, NewsService, parsePublished, readRecord } from './news';
export type { Article, NewsQuery, Offer } from './operations';
