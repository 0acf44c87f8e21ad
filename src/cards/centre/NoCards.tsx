/*
 * Takes the place of an empty card list, with a button that leads companies to the screen for card
 * holders and everyone else to the request for a new card.
 */
import { KovUser } from '@/core/user';
import { Message } from '@/journeys/pages/Message';
import { NEW_CARD } from '../codes';

export function NoCards() {
  // Companies get a card by requesting a limit for it.
  const isCompany = KovUser.isPJ();
  return (
    <Message
      iconName="credit-card"
      title="Você ainda não tem cartão"
      text={
        isCompany
          ? 'Escolha quem vai usar e o limite. O cartão é enviado depois da assinatura.'
          : 'Quando tiver, a fatura e o limite aparecem aqui.'
      }
      action={{ label: 'Pedir cartão', opens: isCompany ? 'CompanyCardHolders' : NEW_CARD }}
    />
  );
}
