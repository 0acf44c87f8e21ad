/*
 * Ends a card alert with links to contest a purchase, see the invoice or see the cards.
 * AlertResult supplies the texts and the home button, and the list is passed to it as children.
 */
import { screenRecord } from '@/core/navigation';
import { EntryList } from '@/journeys/entries';
import { AlertResult, type AlertResultProps } from './AlertResult';

/** Last screen of an alert about a card. */
export default function AlertCardResultScreen({ navigation, route }: AlertResultProps) {
  // The parameters are partial here, so this can be undefined. The target screens expect it under
  // the name finalCartao.
  const finalCartao = route.params.finalNumberCard;
  const entries = [
    {
      id: 'contest',
      label: 'Contestar uma compra',
      iconName: 'payment-attention',
      target: screenRecord('ContestationCardSelection', { finalCartao }),
    },
    { id: 'invoice', label: 'Ver fatura', iconName: 'file-dollar', target: screenRecord('Invoice', { finalCartao }) },
    { id: 'cards', label: 'Ver meus cartões', iconName: 'credit-card', target: screenRecord('CardTimeline', { finalCartao }) },
  ];
  return (
    <AlertResult navigation={navigation} route={route}>
      <EntryList entries={entries} navigation={navigation} />
    </AlertResult>
  );
}
