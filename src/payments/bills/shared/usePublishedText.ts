import { useQuery } from '@tanstack/react-query';
import { NewsService } from '@/core/publisher';
import { queryClient } from '@/core/query';

/** A notice of the bank's editors. Nobody waits for it; `fallback` stands in when it can't be had. Without a title none is asked for. */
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
