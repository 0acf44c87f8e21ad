import { HOST } from '@/core/request';
import { CardGroup } from '../codes';
import type { Card } from '../store/card';

export const CARD_PICTURE = '/qor-vip/api/v2/central-cartao/consulta-imagem-cartao';

/** Where the bank has a card's artwork. All virtual cards share one. */
export function getCardImageUrl({ cardType, urlDaImagemCartao }: Pick<Card, 'cardType' | 'urlDaImagemCartao'>) {
  const path = cardType === CardGroup.VIRTUAL ? `${CARD_PICTURE}?codigoModalidade=-1` : urlDaImagemCartao;
  // Without the slash it could lengthen the name of the host.
  return path?.startsWith('/') ? `${HOST}${path}` : undefined;
}
