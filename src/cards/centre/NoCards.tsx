import { type Navigation, screenRecord } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { useOpener } from '@/journeys/entries';
import { Message } from '@/journeys/pages/Message';
import { NEW_CARD } from '../codes';
import { mayAskForCard } from './newCard';

export function NoCards({ navigation }: { navigation: Navigation }) {
  // Companies get a card by requesting a limit for it.
  const isCompany = KovUser.isPJ();
  const request = useOpener(screenRecord(isCompany ? 'CompanyCardHolders' : NEW_CARD), navigation);
  return (
    <Message
      iconName="credit-card"
      title="Você ainda não tem cartão"
      text="Quando tiver, a fatura e o limite aparecem aqui."
      action={request && (isCompany || mayAskForCard()) ? { label: 'Pedir cartão', onPress: () => request() } : undefined}
    />
  );
}
