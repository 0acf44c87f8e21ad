import { useQuery } from '@tanstack/react-query';
import { NewsService } from '@/core/publisher';
import { queryClient } from '@/core/query';

/**
 * Loads a text from the bank's editors without delaying the screen. `fallback` is shown if there is none. Without a title nothing
 * is loaded.
 */
export function usePublishedText(titulo: string | undefined, fallback?: string): string | undefined {
  const { data, isPending } = useQuery(
    {
      queryKey: ['bill notice', titulo],
      queryFn: () => NewsService.requestNewsByTitle({ titulo: titulo ?? '', diretorio: 505208, localizacao: 1 }),
      enabled: titulo !== undefined,
    },
    queryClient,
  );
  return isPending ? undefined : data?.response[0]?.resumo || fallback;
}
