import { CardGroup, CardKindCode } from '../codes';
import { type Card, toCard } from '../store';
import { getBraceletsRequest } from './operations';

export type Bracelet = Card & { codigoImagemCartao?: number };

/** The list of cards doesn't contain the bracelets, but they accept the same commands as cards. */
export const loadBracelets = async (card: Card): Promise<Bracelet[]> =>
  (await getBraceletsRequest({ numeroContaCartao: card.numeroContaCartao })).map((record) => ({
    // The bank may leave out this code if the bracelet has the same one as its card.
    ...toCard({ codigoModalidadeCartao: card.codigoModalidadeCartao, ...record }, card, CardGroup.DIGITAL),
    name: card.name,
    codigoTipoClassificacaoCartao: CardKindCode.BRACELET,
  }));
