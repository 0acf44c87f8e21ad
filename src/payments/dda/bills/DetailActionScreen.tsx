import type { ScreenProps } from '@/core/navigation';
import { getBillDetail } from '../slip/operations';
import { SlipScreen } from '../slip/SlipScreen';
import type { Bill } from './operations';

export default function DetailActionScreen({ navigation, route }: ScreenProps<{ bill: Bill; fromScreen?: string }>) {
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
