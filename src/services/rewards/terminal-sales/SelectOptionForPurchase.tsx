import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { inReais } from '@/journeys/amounts/writeReais';
import type { FlowProps } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { listTerminals } from './operations';
import { ProductChoice } from './ProductChoice';
import { TerminalStep } from './TerminalStep';

export default function SelectOptionForPurchase(props: FlowProps) {
  const query = useQuery(
    { queryKey: ['terminals'], queryFn: async () => (await listTerminals()).listaMaquina ?? [] },
    queryClient,
  );
  if (!query.data) {
    return (
      <TerminalStep toPage={4}>
        <Loaded query={query}>{() => null}</Loaded>
      </TerminalStep>
    );
  }
  const products = query.data.map(({ codigoMaquina, nomeMaquina, valorMaquina }) => ({
    code: codigoMaquina,
    name: nomeMaquina,
    price: inReais(valorMaquina),
  }));
  return <ProductChoice {...props} title="Qual você quer comprar?" products={products} />;
}
