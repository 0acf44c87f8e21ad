import { ANY, answer, type Card, reais, refuse } from '@/sandbox';
import { CardBrand } from '../codes';
import { checkCardPassword } from '../credential/sandbox';
import { destinationOf, replacePlastic } from '../delivery/sandbox';
import type { Offer } from '../request/operations';
import { canBeUpgraded, cardOfAccount, DONE } from '../store/sandbox';
import { getUpgrade, requestUpgrade } from './operations';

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
    ({ customer, body }) => ({ oferta: offerFor(cardOfAccount(customer, body.numeroContaCartao)), numeroSequencialEndereco: 1 }),
    { fields: { numeroContaCartao: ANY } },
  ),
  answer(
    requestUpgrade,
    ({ customer, user, bank, body }) => {
      checkCardPassword(user, body.entradaValidacaoSenha6);
      const card = cardOfAccount(customer, body.numeroContaCartao);
      const offer = offerFor(card);
      if (offer?.codigoModalidade !== body.codigoModalidade) throw refuse(422, 'Esta oferta não vale mais');
      replacePlastic(bank, { card, name: offer.nomeModalidade, address: destinationOf(customer, body.numeroSequencialEndereco) });
      return DONE.centralCartoesV2;
    },
    { fields: { numeroContaCartao: ANY, codigoModalidade: ANY, numeroSequencialEndereco: ANY } },
  ),
];
