import type { Rotulos } from '../labels/own';
import type { CardAccount, CardStatus } from './operations';

export const statusLabel = (status: CardStatus, rotulos: Rotulos): string =>
  ({ PENDENTE: rotulos.cartaoPendente, ATIVO: rotulos.cartaoAtivo, BLOQUEADO: rotulos.cartaoBloqueado })[status];

/** Empty for a card that isn't activated yet, because customers show with these digits that they have received it. */
export const shownDigits = ({ situacao, ultimosDigitos }: CardAccount): string => (situacao === 'PENDENTE' ? '' : ultimosDigitos);
