/*
 * Ends an alert with the transaction and one further button, to the invoice for a card or to the
 * statement otherwise. AlertResult puts that button after the one for the home.
 */
import { BUNDLES } from '@/core/bundles';
import { NavigationTypes, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { useCanOpen } from '@/journeys/entries';
import { AlertItemRow } from './AlertItemRow';
import { AlertResult, type AlertResultProps } from './AlertResult';

/** Last screen of an alert about the account, or about a card if only its invoice matters. */
export default function AlertStatementResultScreen({ navigation, route }: AlertResultProps) {
  const { isCard, finalNumberCard: finalCartao } = route.params;
  const entries = isCard
    ? screenRecord('Invoice', { finalCartao })
    : { type: NavigationTypes.SCREEN, targetBundle: BUNDLES.EXTRATO };
  const way = { label: isCard ? 'Ver fatura' : 'Ver extrato', onPress: () => void open(entries, navigation) };
  // If the target can't be opened, the list is empty and only the home button remains.
  const ways = useCanOpen(entries) ? [way] : [];
  return (
    <AlertResult navigation={navigation} route={route} ways={ways}>
      <AlertItemRow item={route.params.alertItem} />
    </AlertResult>
  );
}
