export { ContextOffering, useOffer } from './ContextOffering';
export { getFirstNewsTextByTitle, NewsService, parsePublished, readRecord } from './news';
export type { News, NewsQuery, Offer } from './operations';
