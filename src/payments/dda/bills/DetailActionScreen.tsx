import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { getBillDetail } from '../slip/operations';
import { SlipScreen } from '../slip/SlipScreen';
import type { Bill } from './operations';

export default function DetailActionScreen({ navigation, route }: ScreenProps<{ bill: Bill; fromScreen?: string }>) {
  const { bill } = route.params;
  return (
    <SlipScreen
      navigation={navigation}
      query={useAnswer(getBillDetail, { chaveOBR: bill.chaveOBR })}
      onPay={() => navigation.navigate('PayBillsScreen', { bills: [bill] })}
    />
  );
}
