/*
 * Previews the newest charges and leads to the full list or, if there are none, to creating one.
 * The rows come from a small request of their own, not from PixChargeStore, so this preview
 * doesn't load whole months. They have no action, so pressing one opens the charge.
 */
import type { Navigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Latest } from '../../shared/Latest';
import { getTransactionsRequests } from '../operations';
import { ChargeRow } from './ChargeRow';
import { idOf } from './records';

/** The customer's three latest charges and the way to all of them. */
export function LatestCharges({ navigation }: { navigation: Navigation }) {
  const query = useAnswer(getTransactionsRequests, { quantidadeLancamento: 3 });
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
