import { View } from 'react-native';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { useConta, useRotulos } from '../frame/store';
import { useAmounts } from '../frame/useAmounts';
import { Flag } from './Flag';
import { useSaldo } from './useSaldo';

/** The account in use and what is on it. */
export function AccountHeader() {
  const { siglaPais, nomeAgencia, numeroConta, moeda } = useConta();
  const { balance } = useRotulos();
  const saldo = useSaldo();
  const write = useAmounts();
  return (
    <View style={{ paddingHorizontal: 16, gap: 12 }}>
      <Flag countryCode={siglaPais} branchName={nomeAgencia} branchNumber={numeroConta} currency={moeda} />
      <View>
        <Caption>{balance}</Caption>
        <Title size="display">{write(saldo, moeda)}</Title>
      </View>
    </View>
  );
}
