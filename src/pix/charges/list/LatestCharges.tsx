import { useQuery } from '@tanstack/react-query';
import type { Navigation } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { Button } from '@/design-system/components/press/Button';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { getTransactionsRequests } from '../operations';
import { ChargeRow } from './ChargeRow';
import { CHARGES, idOf } from './records';

/** The customer's three latest charges and the way to all of them. It asks the bank when it is drawn; `chargesChanged` asks again. */
export function LatestCharges({ navigation }: { navigation: Navigation }) {
  const query = useQuery(
    { queryKey: [CHARGES, 'latest'], queryFn: () => getTransactionsRequests({ quantidadeLancamento: 3 }) },
    queryClient,
  );
  return (
    <>
      <Loaded query={query} shapes={1}>
        {(charges) =>
          charges.length === 0 ? (
            <Message
              iconName="qr-code-solid"
              title="Nenhuma cobrança recente"
              action={{ label: 'Criar cobrança', onPress: () => navigation.navigate('PixQRCodeGenerate') }}
            />
          ) : (
            <CardRows>
              {charges.map((charge) => (
                <ChargeRow key={idOf(charge)} charge={charge} navigation={navigation} />
              ))}
            </CardRows>
          )
        }
      </Loaded>
      <Button
        label="Ver todas as cobranças"
        kind="transparent"
        width="auto"
        onPress={() => navigation.navigate('PixTransactionsRequest')}
      />
    </>
  );
}
