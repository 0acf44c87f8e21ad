import type { Navigation } from '@/core/navigation';
import { Button } from '@/design-system/components/press/Button';
import { EntryRows } from '@/journeys/entries';
import { CardRows } from '@/journeys/pages/CardRows';
import { AbroadScreen } from '../frame/AbroadScreen';
import { logout } from '../frame/leave';
import { useConta, useRotulos } from '../frame/store';
import { centrals } from './centrals';

export default function Home({ navigation }: { navigation: Navigation }) {
  const rotulos = useRotulos();
  const { nomeAgencia } = useConta();
  return (
    <AbroadScreen title={nomeAgencia}>
      <CardRows>
        <EntryRows entries={centrals(rotulos)} navigation={navigation} />
      </CardRows>
      <Button kind="transparent" label={rotulos.sair} onPress={logout} />
    </AbroadScreen>
  );
}
