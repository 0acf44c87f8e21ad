/*
 * A fixed message for when the customer has no rural credit to release.
 */
import { Message } from '@/journeys/pages/Message';

export const NothingToRelease = () => (
  <Message
    iconName="agro"
    title="Nenhum crédito para liberar agora"
    text="Quando houver uma parcela disponível nos seus contratos, ela aparecerá aqui."
  />
);
