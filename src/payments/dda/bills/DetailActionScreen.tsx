import type { Navigation } from '@/core/navigation';
import { getBillDetail } from '../slip/operations';
import { SlipScreen } from '../slip/SlipScreen';
import type { Bill } from './operations';

interface Props {
  navigation: Navigation;
  route: { params: { bill: Bill } };
}

export default function DetailActionScreen({ navigation, route }: Props) {
  const { bill } = route.params;
  return (
    <SlipScreen
      navigation={navigation}
      id={bill.chaveOBR}
      load={() => getBillDetail({ chaveOBR: bill.chaveOBR })}
      onPay={() => navigation.navigate('PayBillsScreen', { bills: [bill] })}
    />
  );
}
