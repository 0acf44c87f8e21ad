import { CardGroup, CardKindCode } from '../codes';
import { type Card, toCard } from '../store';
import { getBraceletsRequest } from './operations';

export type Bracelet = Card & { codigoImagemCartao?: number };

/** The list of cards doesn't contain the bracelets, but they accept the same commands as cards. */
export const loadBracelets = async (card: Card): Promise<Bracelet[]> =>
  (await getBraceletsRequest({ numeroContaCartao: card.numeroContaCartao })).map((record) => ({
    ...toCard(record, card, CardGroup.DIGITAL),
    name: card.name,
    codigoTipoClassificacaoCartao: CardKindCode.BRACELET,
  }));
