import type { Rotulos } from '../labels/own';
import type { CardAccount } from './operations';

/** Undefined for a state that we don't know. */
export const statusLabel = ({ situacao }: CardAccount, rotulos: Rotulos): string | undefined =>
  ({ PENDENTE: rotulos.cartaoPendente, ATIVO: rotulos.cartaoAtivo, BLOQUEADO: rotulos.cartaoBloqueado })[situacao];

/** Not certain in a state that we don't know. Customers can then activate, block and unblock the card, and the bank decides. */
export const isActivated = ({ situacao }: CardAccount) => situacao === 'ATIVO' || situacao === 'BLOQUEADO';

/** Empty for a card that may not be activated yet, because customers show with these digits that they have received it. */
export const shownDigits = (card: CardAccount): string => (isActivated(card) ? card.ultimosDigitos : '');
