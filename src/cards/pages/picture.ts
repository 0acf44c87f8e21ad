import { HOST } from '@/core/request';
import { CardGroup } from '../codes';
import type { Card } from '../store/card';

export const CARD_PICTURE = '/qor-vip/api/v2/central-cartao/consulta-imagem-cartao';

/** The address of a card's picture. All virtual cards share one picture. */
export function getCardImageUrl({ cardType, urlDaImagemCartao }: Pick<Card, 'cardType' | 'urlDaImagemCartao'>) {
  const path = cardType === CardGroup.VIRTUAL ? `${CARD_PICTURE}?codigoModalidade=-1` : urlDaImagemCartao;
  // Without the slash, the path could change the host's name.
  return path?.startsWith('/') ? `${HOST}${path}` : undefined;
}
