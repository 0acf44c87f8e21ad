import { type Navigation, screenRecord } from '@/core/navigation';
import { useOpener } from '@/journeys/entries';
import { Message } from '@/journeys/pages/Message';
import { NEW_CARD } from '../codes';
import { mayAskForCard } from './newCard';

export function NoCards({ navigation }: { navigation: Navigation }) {
  const request = useOpener(screenRecord(NEW_CARD), navigation);
  return (
    <Message
      iconName="credit-card"
      title="Você ainda não tem cartão"
      text="Quando tiver, a fatura e o limite aparecem aqui."
      action={request && mayAskForCard() ? { label: 'Pedir cartão', onPress: () => request() } : undefined}
    />
  );
}
