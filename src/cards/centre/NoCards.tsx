import { type Navigation, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { KovUser } from '@/core/user';
import { useCanOpen } from '@/journeys/entries';
import { Message } from '@/journeys/pages/Message';
import { NEW_CARD } from '../codes';
import { mayAskForCard } from './newCard';

export function NoCards({ navigation }: { navigation: Navigation }) {
  // Companies get a card by requesting a limit for it.
  const isCompany = KovUser.isPJ();
  const request = screenRecord(isCompany ? 'CompanyCardHolders' : NEW_CARD);
  const canRequest = useCanOpen(request) && (isCompany || mayAskForCard());
  return (
    <Message
      iconName="credit-card"
      title="Você ainda não tem cartão"
      text={
        isCompany && canRequest
          ? 'Escolha quem vai usar e o limite. O cartão é enviado depois da assinatura.'
          : 'Quando tiver, a fatura e o limite aparecem aqui.'
      }
      action={canRequest ? { label: 'Pedir cartão', onPress: () => void open(request, navigation) } : undefined}
    />
  );
}
