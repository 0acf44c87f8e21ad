import { useQuery } from '@tanstack/react-query';
import type { Navigation } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { Latest } from '../../shared/Latest';
import { getTransactionsRequests } from '../operations';
import { ChargeRow } from './ChargeRow';
import { CHARGES, idOf } from './records';

/** The customer's three latest charges, with a link to all of them. `chargesChanged` reloads them. */
export function LatestCharges({ navigation }: { navigation: Navigation }) {
  const query = useQuery(
    { queryKey: [CHARGES, 'latest'], queryFn: () => getTransactionsRequests({ quantidadeLancamento: 3 }) },
    queryClient,
  );
  return (
    <Latest
      query={query}
      renderRow={(charge) => <ChargeRow key={idOf(charge)} charge={charge} navigation={navigation} />}
      empty={{
        iconName: 'qr-code-solid',
        title: 'Nenhuma cobrança recente',
        action: { label: 'Criar cobrança', onPress: () => navigation.navigate('PixQRCodeGenerate') },
      }}
      all={{ label: 'Ver todas as cobranças', onPress: () => navigation.navigate('PixTransactionsRequest') }}
    />
  );
}
