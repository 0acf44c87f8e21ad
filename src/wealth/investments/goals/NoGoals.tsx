/*
 * Invites the customer to start saving; the button appears only if the caller passes `onCreate`.
 */
import { Message } from '@/journeys/pages/Message';

export const NoGoals = ({ onCreate }: { onCreate?(): void }) => (
  <Message
    iconName="coins"
    title="Vamos começar a guardar dinheiro?"
    text="Defina o valor que deseja guardar e veja seu dinheiro rendendo com você no controle."
    action={onCreate && { label: 'Criar objetivo', onPress: onCreate }}
  />
);
