/*
 * Shows the account selected in the store, with its flag, above its balance. It takes no props, so
 * whatever changes the selection there also changes what this header and `Saldo` show.
 */
import { View } from 'react-native';
import { Caption } from '@/design-system/components/text/Caption';
import { useConta, useRotulos } from '../frame/store';
import { Flag } from './Flag';
import { Saldo } from './Saldo';

/** The selected account and its balance. */
export function AccountHeader() {
  const { siglaPais, nomeAgencia, numeroConta, moeda } = useConta();
  const { balance } = useRotulos();
  return (
    <View style={{ paddingTop: 16, paddingHorizontal: 16, gap: 12 }}>
      <Flag countryCode={siglaPais} branchName={nomeAgencia} branchNumber={numeroConta} currency={moeda} />
      <View>
        <Caption>{balance}</Caption>
        <Saldo />
      </View>
    </View>
  );
}
