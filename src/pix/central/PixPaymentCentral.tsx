import type { ScreenProps } from '@/core/navigation';
import { ListScreen } from '@/journeys/lists/ListScreen';
import type { PayeeParams } from '../payment/payee/goOn';
import { PayeeTabs } from './PayeeTabs';

interface Props extends ScreenProps<PayeeParams> {
  /** With both, only the tabs are drawn, for use inside another screen. */
  hideNavigationHeader?: boolean;
  hideTitleHeader?: boolean;
  /** For screens that only need a key and not a payment. */
  onPixKeySelected?(key: string): void;
}

const NONE: PayeeParams = {};

/** First screen of a payment: who receives it? */
export default function PixPaymentCentral({ navigation, route, hideNavigationHeader, hideTitleHeader, onPixKeySelected }: Props) {
  const tabs = <PayeeTabs navigation={navigation} params={route.params ?? NONE} onPixKeySelected={onPixKeySelected} />;
  if (hideNavigationHeader && hideTitleHeader) return tabs;
  return <ListScreen header="Transferir">{tabs}</ListScreen>;
}
