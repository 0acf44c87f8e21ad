/*
 * Shows the selected account, with its flag, in a titled card as the one to be debited. The
 * account comes from the store, not from props.
 */
import { View } from 'react-native';
import { CardRows } from '@/journeys/pages/CardRows';
import { useConta, useRotulos } from '../frame/store';
import { Flag } from './Flag';

export function DebitAccount() {
  const rotulos = useRotulos();
  const { siglaPais, nomeAgencia, numeroConta, moeda } = useConta();
  return (
    <CardRows title={rotulos.debitAccount}>
      <View style={{ paddingVertical: 12 }}>
        <Flag countryCode={siglaPais} branchName={nomeAgencia} branchNumber={numeroConta} currency={moeda} />
      </View>
    </CardRows>
  );
}
