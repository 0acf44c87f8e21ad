/*
 * Plays the bank's side of the three benefit requests, from fixed lists and the customer's
 * simulated cards. Benefits and promotions both depend on `rewards` and come back empty for those
 * who don't qualify, while the annuity is worked out from one card's open invoice. Amounts are in
 * cents here and pass through `reais` on their way out.
 */
import { INSURER } from '@/insurance/channels/sandbox';
import { ANY, answer, type Customer, invoicesOf, isRewarded, reais, spendingOf } from '@/sandbox';
import { cardOfAccount, modalityOf } from '../store/sandbox';
import { cardBenefitsRequest, requestAnnuityZero, requestPromotions } from './operations';

const benefits = [
  ['Cinema em dobro', 'Dois ingressos pelo preço de um, às quartas'],
  ['Farmácia', '15% de desconto na Boa Hora'],
  ['Hospedagem', '10% de desconto em pousadas parceiras'],
].map(([nomeBeneficio, textoDescricaoBeneficio], index) => ({
  codigoBeneficio: index + 1,
  nomeBeneficio,
  textoDescricaoBeneficio,
}));

const promotions = [
  {
    codigoPromocao: 1,
    titulo: 'R$ 20,00 no mercado',
    descricao: 'Em compras acima de R$ 150,00 no Mercado da Praça.',
    codigoCupom: '4020',
  },
  {
    codigoPromocao: 2,
    titulo: 'Sobremesa por nossa conta',
    descricao: 'Pague o almoço com seu cartão nos restaurantes parceiros.',
  },
];

/**
 * Takes the number after the last regular benefit: with three in the list, it gets 4.
 */
const TRAVEL_INSURANCE = {
  codigoBeneficio: benefits.length + 1,
  nomeBeneficio: 'Seguro viagem',
  textoDescricaoBeneficio: `Para viagens pagas com este cartão. Se precisar, ligue ${INSURER.phone}`,
};

/**
 * One and the same card must have a limit above zero and a requested modality; two cards that meet
 * one condition each don't count.
 */
const rewards = (customer: Customer, modalities: number[]) =>
  isRewarded(customer) && customer.cards.some((card) => card.limit > 0 && modalities.includes(modalityOf(card)));

export const answers = [
  answer(
    cardBenefitsRequest,
    ({ customer, body: { codigoModalidadeCartaoCredito: modality } }) => {
      if (!rewards(customer, [modality])) return [];
      // The insured card must be of the requested modality too, so another card's insurance isn't
      // listed here.
      const insuresTravels = customer.cards.some((card) => card.insuresTravels && modalityOf(card) === modality);
      return insuresTravels ? [...benefits, TRAVEL_INSURANCE] : benefits;
    },
    { fields: { codigoModalidadeCartaoCredito: ANY, codigoSubModalidadeCartao: ANY } },
  ),
  answer(requestPromotions, ({ customer, body }) => ({
    promocoes: rewards(customer, body.listaModalidade) ? promotions : [],
  })),
  answer(requestAnnuityZero, ({ customer, bank, body }) => {
    // Without an account number in the request, the customer's first card is taken.
    const card = cardOfAccount(customer, body.numeroContaCartao ?? customer.cards[0]?.id);
    const { monthly = 0, waivedFrom = 0 } = card.annuity ?? {};
    // Without an open invoice, the amount spent is 0.
    const open = invoicesOf(card, bank.clock.now()).find(({ state }) => state === 'ABERTA');
    return {
      valorParcelaAnuidade: reais(monthly),
      valorLimiteIsencao: reais(waivedFrom),
      valorGasto: reais(open ? spendingOf(open) : 0),
    };
  }),
];
