import type { Rotulos } from '../labels/own';
import type { CardStatus } from './operations';

export const statusLabel = (status: CardStatus, rotulos: Rotulos): string =>
  ({ PENDENTE: rotulos.cartaoPendente, ATIVO: rotulos.cartaoAtivo, BLOQUEADO: rotulos.cartaoBloqueado })[status];
