import { Message } from '@/journeys/pages/Message';

/** Why the customer can't create a virtual card now. */
export const BlockedCard = () => (
  <Message
    iconName="lock"
    title="Este cartão está bloqueado"
    text="Quando ele voltar a funcionar, você pode criar cartões virtuais."
  />
);
