import { readJson } from '@/core/request';
import { type Article, findNews, type NewsQuery } from './operations';

const DEFAULT_NEWS_LOCATION = 1;

/** Texts that the bank's editors can change without a new version of the application. */
export const NewsService = {
  requestNewsByTitle: (query: NewsQuery): Promise<{ response: Article[] }> =>
    findNews({ localizacao: DEFAULT_NEWS_LOCATION, ...query }),
};

export async function getFirstNewsTextByTitle(query: NewsQuery): Promise<string | undefined> {
  const { response } = await NewsService.requestNewsByTitle(query);
  return response[0]?.textoNoticia;
}

/**
 * Editors often write JSON with ' instead of ". It is only replaced if the text can't be read as it is, so apostrophes in correct
 * JSON stay.
 */
export function parsePublished<T>(text: string | undefined, fallback: T): T {
  for (const candidate of [text, text?.replaceAll("'", '"')]) {
    try {
      return readJson(candidate ?? '') ?? fallback;
    } catch {}
  }
  return fallback;
}

/** A record or list that a message contains, as it is or as JSON text. Undefined if it's anything else. */
export function readRecord<T = Record<string, any>>(value: unknown): T | undefined {
  const record = typeof value === 'string' ? parsePublished<unknown>(value, undefined) : value;
  return record && typeof record === 'object' ? (record as T) : undefined;
}
