import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { listarCoresPadrao } from './operations';

/** Returns the bank's colour for an asset class. Until it has loaded, the charts use their own colours. */
export function useClassColors(): (codigoClasse: number) => string | undefined {
  const { data } = useQuery(
    { queryKey: ['class colours'], queryFn: () => listarCoresPadrao(), staleTime: Infinity },
    queryClient,
  );
  return (code) => data?.listaCor?.find(({ codigoClasse }) => codigoClasse === code)?.codigoCor;
}
