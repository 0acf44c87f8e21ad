import { findNews, type News, type NewsQuery } from './operations';

const DEFAULT_NEWS_LOCATION = 1;

/** Texts that the bank's editors publish without a new version of the application. */
export const NewsService = {
  requestNewsByTitle: (query: NewsQuery): Promise<{ response: News[] }> =>
    findNews({ localizacao: DEFAULT_NEWS_LOCATION, ...query }),
};

export async function getFirstNewsTextByTitle(query: NewsQuery): Promise<string | undefined> {
  const { response } = await NewsService.requestNewsByTitle(query);
  return response[0]?.textoNoticia;
}

/** Editors write records with ' in the place of ". Texts that are sound as they stand keep their apostrophes. */
export function parsePublished<T>(text: string | undefined, fallback: T): T {
  for (const candidate of [text, text?.replaceAll("'", '"')]) {
    try {
      return JSON.parse(candidate ?? '') ?? fallback;
    } catch {}
  }
  return fallback;
}
