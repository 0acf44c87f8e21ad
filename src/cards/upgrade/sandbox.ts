/*
 * Answers the two upgrade operations from simulated customer data. Both build the offer with the
 * same function, so an order can be compared with what the card would be offered at that moment. A
 * valid order replaces the plastic in the simulated bank, with the terms that the offer text
 * promises.
 */
import { ANY, answer, type Card, checkNoneIsComing, reais, refuse, replacePlastic } from '@/sandbox';
import { CardBrand } from '../codes';
import { checkCardPassword } from '../credential/sandbox';
import { destinationOf } from '../delivery/sandbox';
import type { Offer } from '../request/operations';
import { annuityOf } from '../request/sandbox';
import { canBeUpgraded, cardOfAccount, DONE } from '../store/sandbox';
import { getUpgrade, requestUpgrade } from './operations';

/**
 * Returns undefined for a card that can't be upgraded. The screen then shows its message that no
 * exchange is available, and an order is refused.
 */
const offerFor = (card: Card): Offer | undefined =>
  canBeUpgraded(card)
    ? {
        codigoModalidade: 710,
        codigoSubmodalidade: 1,
        nomeModalidade: 'Kovara Platina',
        siglaMarca: CardBrand[card.brand],
        textoDescricao: 'Seguro de viagem e o dobro de pontos, na mesma fatura.',
        valorLimite: reais(card.limit),
        dadosAnuidade: { valorParcelaTitulo: 39.9 },
        regraIsencao: { indicadorParticipacaoDescontoAnuidade: 'S', valorLimiteIsencao: 4000 },
      }
    : undefined;

export const answers = [
  answer(
    getUpgrade,
    ({ customer, bank, body }) => {
      const card = cardOfAccount(customer, body.numeroContaCartao);
      checkNoneIsComing(card, bank.clock.now());
      return { oferta: offerFor(card), numeroSequencialEndereco: 1 };
    },
    { fields: { numeroContaCartao: ANY } },
  ),
  answer(
    requestUpgrade,
    ({ customer, user, bank, body }) => {
      // The password is checked before anything is looked up or changed.
      checkCardPassword(user, body.entradaValidacaoSenha6);
      const card = cardOfAccount(customer, body.numeroContaCartao);
      const offer = offerFor(card);
      // Also covers a card without an offer: the left side is then undefined, which differs from a
      // requested 710, so the order ends with 422. Past this line the offer is known to exist.
      if (offer?.codigoModalidade !== body.codigoModalidade) throw refuse(422, 'Esta oferta não vale mais');
      const address = destinationOf(customer, body.numeroSequencialEndereco);
      // Doubles the points, as the offer's description says. A card without a points value counts
      // as 1 and gets 2; a card with 2 gets 4.
      const terms = { annuity: annuityOf(offer), points: 2 * (card.points ?? 1), insuresTravels: true as const };
      replacePlastic(bank, { card, name: offer.nomeModalidade, terms, address });
      return DONE.centralCartoesV2;
    },
    { fields: { numeroContaCartao: ANY, codigoModalidade: ANY, codigoSubmodalidade: ANY, numeroSequencialEndereco: ANY } },
  ),
];
