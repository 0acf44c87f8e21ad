import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { listarCoresPadrao } from './operations';

/** The bank's colour of a class. Until it has come, or when it doesn't, the charts take their own. */
export function useClassColors(): (codigoClasse: number) => string | undefined {
  const { data } = useQuery(
    { queryKey: ['class colours'], queryFn: () => listarCoresPadrao(), staleTime: Infinity },
    queryClient,
  );
  return (code) => data?.listaCor?.find(({ codigoClasse }) => codigoClasse === code)?.codigoCor;
}
