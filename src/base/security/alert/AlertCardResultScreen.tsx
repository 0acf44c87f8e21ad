import { NavigationTypes } from '@/core/navigation';
import { EntryList } from '@/journeys/entries';
import { AlertResult, type AlertResultProps } from './AlertResult';

const screen = (target: string, params?: object) => ({ type: NavigationTypes.SCREEN, target, params });

/** Last screen of an alert about a card. */
export default function AlertCardResultScreen({ navigation, route }: AlertResultProps) {
  const finalCartao = route.params.finalNumberCard;
  const entries = [
    {
      id: 'contest',
      label: 'Contestar uma compra',
      iconName: 'payment-attention',
      target: screen('ContestationCardSelection', { finalCartao }),
    },
    { id: 'invoice', label: 'Ver fatura', iconName: 'file-dollar', target: screen('Invoice', { finalCartao }) },
    { id: 'cards', label: 'Ver meus cartões', iconName: 'credit-card', target: screen('CardTimeline') },
  ];
  return (
    <AlertResult navigation={navigation} route={route}>
      <EntryList entries={entries} navigation={navigation} />
    </AlertResult>
  );
}
