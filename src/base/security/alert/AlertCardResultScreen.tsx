import { NavigationTypes } from '@/core/navigation';
import { useOpener } from '@/journeys/entries';
import { AlertResult, type AlertResultProps } from './AlertResult';

/** Ends an alert about a card. */
export default function AlertCardResultScreen({ navigation, route }: AlertResultProps) {
  const openInvoice = useOpener({ type: NavigationTypes.SCREEN, target: 'Invoice' }, navigation);
  const openCards = useOpener({ type: NavigationTypes.SCREEN, target: 'CardTimeline' }, navigation);
  const ways = [
    ...(openInvoice ? [{ label: 'Ver fatura', onPress: () => openInvoice() }] : []),
    ...(openCards ? [{ label: 'Ver meus cartões', onPress: () => openCards() }] : []),
  ];
  return <AlertResult navigation={navigation} route={route} ways={ways} />;
}
