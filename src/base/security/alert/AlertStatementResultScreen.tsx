import { BUNDLES } from '@/core/bundles';
import { NavigationTypes, screenRecord } from '@/core/navigation';
import { useOpener } from '@/journeys/entries';
import { AlertItemRow } from './AlertItemRow';
import { AlertResult, type AlertResultProps } from './AlertResult';

/** Last screen of an alert about the account, or about a card if only its invoice matters. */
export default function AlertStatementResultScreen({ navigation, route }: AlertResultProps) {
  const openStatement = useOpener({ type: NavigationTypes.SCREEN, targetBundle: BUNDLES.EXTRATO }, navigation);
  const params = { finalCartao: route.params.finalNumberCard };
  const openInvoice = useOpener(screenRecord('Invoice', params), navigation);
  const [label, open] = route.params.isCard ? ['Ver fatura', openInvoice] : ['Ver extrato', openStatement];
  const ways = open && [{ label, onPress: () => open() }];
  return (
    <AlertResult navigation={navigation} route={route} ways={ways}>
      <AlertItemRow item={route.params.alertItem} />
    </AlertResult>
  );
}
