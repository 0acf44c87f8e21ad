import { NewsService } from '@/core/publisher';
import { useAnswer } from '@/core/query';

/**
 * Loads a text from the bank's editors without delaying the screen. `fallback` is shown if there is none. Without a title nothing
 * is loaded.
 */
export function usePublishedText(titulo: string | undefined, fallback?: string): string | undefined {
  const input = titulo === undefined ? null : { titulo, diretorio: 505208, localizacao: 1 };
  const { data, error } = useAnswer(NewsService.requestNewsByTitle, input);
  return data || error ? data?.response[0]?.resumo || fallback : undefined;
}
