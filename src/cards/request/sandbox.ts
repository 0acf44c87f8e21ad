/*
 * Plays the bank for the card request in the sandbox. The offers come from one catalogue, filtered
 * for the customer, and both kinds of order end in `hire`, which checks the password, looks the
 * offer up again, issues the card and ships it. The catalogue holds reais, as the bank's answers
 * do, while issued cards hold cents, so amounts are converted in between. The answers share the
 * customer's state, so an order changes what is offered next.
 */
import { KovAccountType } from '@/core/accounts';
import { flag, isYes } from '@/core/text';
import {
  ANY,
  type Annuity,
  answer,
  arrearsText,
  type Bank,
  type Card,
  type Customer,
  cents,
  checkArrears,
  invoicesOf,
  issueCard,
  type MenuEntry,
  reais,
  refuse,
  savingsOf,
  ship,
  type User,
} from '@/sandbox';
import { CardBrand, CardForm } from '../codes';
import { checkCardPassword } from '../credential/sandbox';
import { deliveryAddressesOf, destinationOf } from '../delivery/sandbox';
import { DONE } from '../store/sandbox';
import {
  checkCustomerBlock,
  fetchCardDebt,
  fetchCardTypeScreen,
  fetchModalityBenefits,
  fetchOffers,
  fetchPersonalizedName,
  type Hiring,
  hireCreditCard,
  hireSocialSavingsCard,
  type Offer,
  validateDigitalCard,
} from './operations';

/**
 * Sent with the offers and checked again when the card is ordered, so both must use this list.
 */
const DUE_DAYS = [1, 5, 10, 15, 20, 25];

/**
 * The order matters, because the first offer left after filtering is the recommendation. Two cards
 * share the modality 701, so an offer is only found by both of its codes.
 */
const catalogue: Offer[] = [
  {
    codigoModalidade: 701,
    codigoSubmodalidade: 1,
    nomeModalidade: 'Kovara Mais',
    siglaMarca: CardBrand.VISA,
    textoDescricao: 'Pontos ou dinheiro de volta em todas as compras.',
    valorLimite: 5000,
    codigoBeneficio: 1,
    ordemBeneficios: 1,
    indicadorPermissaoOfertaBeneficio: true,
    indicadorPermissaoOfertaCartaoDigital: true,
    dadosAnuidade: { valorParcelaTitulo: 24.9 },
    regraIsencao: { indicadorParticipacaoDescontoAnuidade: 'S', valorLimiteIsencao: 1500 },
  },
  {
    codigoModalidade: 701,
    codigoSubmodalidade: 2,
    nomeModalidade: 'Kovara Leve',
    siglaMarca: CardBrand.ELO,
    textoDescricao: 'O essencial para o dia a dia.',
    valorLimite: 1500,
    dadosAnuidade: { valorParcelaTitulo: 0 },
  },
  {
    codigoModalidade: 703,
    codigoSubmodalidade: 1,
    nomeModalidade: 'Poupança Social',
    siglaMarca: CardBrand.ELO,
    textoDescricao: 'Compre e saque no débito, direto da poupança.',
    indicadorPoupancaSocial: true,
    dadosAnuidade: { valorParcelaTitulo: 0 },
  },
];

function offersFor(customer: Customer) {
  const saves = savingsOf(customer).length > 0;
  // Compared by name, which `hire` gives to the card unchanged. If a name were changed here only,
  // a card issued under the old one would be offered again.
  const isHeld = ({ nomeModalidade }: Offer) => customer.cards.some(({ name }) => name === nomeModalidade);
  // PJ customers get no offers. The others don't see cards they hold, nor the social savings card
  // unless they have a savings account.
  return customer.mode === 'PJ' ? [] : catalogue.filter((offer) => !isHeld(offer) && (saves || !offer.indicadorPoupancaSocial));
}

/**
 * The benefits on offer and the order of a card both use these codes, so they must stay the same
 * in both places.
 */
const [POINTS, MONEY_BACK] = [1, 2];
/** In per cent of all purchases. */
const PART_BACK = 0.5;

/** What a card costs that was requested with this offer. */
export function annuityOf({ dadosAnuidade, regraIsencao }: Offer): Annuity | undefined {
  const monthly = cents(dadosAnuidade.valorParcelaTitulo ?? 0);
  // A missing fee was counted as 0 above, so it leads to no annuity, just as a free card does.
  if (!monthly) return undefined;
  const isWaived = regraIsencao && isYes(regraIsencao.indicadorParticipacaoDescontoAnuidade);
  // With 24.9 a month and a waiver from 1500 reais, this gives 2490 and 150_000 cents. With "N"
  // the limit is ignored and the fee is always due.
  return { monthly, waivedFrom: isWaived ? cents(regraIsencao.valorLimiteIsencao) : undefined };
}

/**
 * The part of a visit that both orders have in common. The body is narrowed to `Hiring`, so what
 * only credit cards have must come in through the terms.
 */
interface Visit {
  customer: Customer;
  user: User;
  bank: Bank;
  body: Hiring;
}

/** Creates the card, and sends it if there is an address. */
function hire({ customer, user, bank, body }: Visit, terms: Partial<Card>, address?: string, bearer?: string) {
  // Comes before anything is looked up or issued, so a refused password leaves no card behind.
  checkCardPassword(user, body);
  // Searches what the customer is offered now, not the whole catalogue, so a card that was issued
  // meanwhile can't be ordered twice. The order spells `codigoSubModalidade` with a capital M,
  // unlike the offer.
  const offer = offersFor(customer).find(
    ({ codigoModalidade, codigoSubmodalidade }) =>
      codigoModalidade === body.codigoModalidade && codigoSubmodalidade === body.codigoSubModalidade,
  );
  if (!offer) throw refuse(422, 'Esta oferta não vale mais', { providencia: 'Veja os cartões que há para você agora.' });
  // The social savings card has no limit and gives no credit, so late invoices don't stand in its
  // way.
  if (offer.valorLimite) checkArrears(customer, bank.clock.now());
  // The terms are spread last and would win over the values of the offer.
  const card = issueCard({
    owner: customer,
    holder: user,
    name: offer.nomeModalidade,
    brand: offer.siglaMarca === CardBrand.ELO ? 'ELO' : 'VISA',
    limit: cents(offer.valorLimite ?? 0),
    annuity: annuityOf(offer),
    ...terms,
  });
  if (address) ship(bank, { card, address, bearer });
  // Only a card that is sent has to be released. One without an address, such as a digital card,
  // doesn't wait.
  card.awaitsRelease = Boolean(address);
  return { ...DONE.centralCartoesV2, numeroContaCartao: Number(card.id) };
}

/**
 * Spelled as the orders and the digital check send it. The request for benefits uses a small m and
 * lists its fields itself.
 */
const modality = { codigoModalidade: ANY, codigoSubModalidade: ANY };

export const answers = [
  answer(checkCustomerBlock, ({ customer, bank }) => {
    // The type of the first account is looked at before arrears, so only one reason is told. If
    // neither applies, the reason is undefined and the customer isn't blocked.
    const reason =
      customer.accounts[0]?.type === KovAccountType.BROTAL
        ? 'O cartão de crédito é para quem já tem 18 anos.'
        : arrearsText(customer, bank.clock.now());
    return { indicadorBloqueio: flag(reason !== undefined), textoMotivo: reason };
  }),
  answer(fetchCardDebt, ({ customer, bank }) => {
    const overdue = customer.cards
      .flatMap((card) => invoicesOf(card, bank.clock.now()))
      .filter(({ state }) => state === 'VENCIDA');
    // Parts already paid are taken off: an invoice of 50_000 cents with 20_000 paid adds 30_000,
    // told as 300 reais. Without overdue invoices the debt is 0.
    return { valorDivida: reais(overdue.reduce((sum, { total, paid }) => sum + total - paid, 0)) };
  }),
  answer(fetchOffers, ({ customer }) => ({
    listaOferta: offersFor(customer),
    diasVencimento: DUE_DAYS,
    enderecos: deliveryAddressesOf(customer).map((address) => ({
      numeroSequencialEndereco: address.codigoSequencialEndereco,
      codigoTipoEndereco: address.codigoTipoEndereco,
      logradouro: address.textoLogradouro,
      complemento: address.textoComplemento,
      bairro: address.textoBairro,
      municipio: address.textoMunicipioEndereco,
      uf: address.siglaUf,
    })),
  })),
  answer(
    fetchModalityBenefits,
    () => ({
      listaBeneficio: [
        { codigoBeneficio: POINTS, tituloBeneficio: 'Pontos Pontara', textoBeneficio: '1 ponto a cada R$ 5,00 em compras' },
        { codigoBeneficio: MONEY_BACK, tituloBeneficio: 'Dinheiro de volta', textoBeneficio: '0,5% das compras, na fatura' },
      ],
    }),
    { fields: { codigoModalidade: ANY, codigoSubmodalidade: ANY, ordemBeneficios: ANY } },
  ),
  answer(fetchPersonalizedName, ({ user }) => {
    const [first, ...others] = user.name.toUpperCase().split(' ');
    // "Ana Maria Dias" gives ANA DIAS, ANA MARIA and ANA MARIA DIAS. For "Ana Dias" all three are
    // the same, and the set leaves one.
    return { listaNome: [...new Set([`${first} ${others.at(-1)}`, `${first} ${others[0]}`, user.name.toUpperCase()])] };
  }),
  answer(
    fetchCardTypeScreen,
    () => ({
      listaTipo: [
        { codigoTipoCartao: CardForm.PLASTIC, titulo: 'Cartão físico', descricao: 'Chega em até 5 dias' },
        { codigoTipoCartao: CardForm.DIGITAL, titulo: 'Só digital', descricao: 'Pronto na hora, para a internet e o celular' },
      ],
    }),
    { fields: { codigoModalidade: ANY } },
  ),
  answer(
    validateDigitalCard,
    ({ customer }) => {
      // The sandbox says "S" or refuses, so an "N" has to be put in by a test.
      if (customer.device === 'AUTORIZADO') return { indicadorCartaoDigital: 'S' };
      throw refuse(422, 'O cartão digital pede um celular liberado', { providencia: 'Libere este celular ou peça o físico.' });
    },
    { fields: modality },
  ),
  answer(
    hireCreditCard,
    (visit) => {
      // What is taken out here becomes terms or the address. The whole visit still goes to `hire`,
      // which reads the codes and the password from it.
      const { diaVencimento: dueDay, cardType, numeroSequencialEndereco, ...body } = visit.body;
      if (!DUE_DAYS.includes(dueDay)) throw refuse(422, 'Escolha outro dia de vencimento');
      const isDigital = cardType === CardForm.DIGITAL;
      // Without an address nothing is shipped and no release is awaited, which is how a digital
      // card is ready at once.
      const address = isDigital ? undefined : destinationOf(visit.customer, numeroSequencialEndereco);
      const invoiceDelivery = isYes(body.indicadorFaturaPorEmail) ? 6 : 1;
      // Points, or no benefit at all, leave this undefined, so only one of the benefits pays money
      // back.
      const moneyBack = body.codigoBeneficio === MONEY_BACK ? PART_BACK : undefined;
      return hire(visit, { dueDay, isDigital, invoiceDelivery, moneyBack }, address, body.nomePersonalizado);
    },
    { fields: { ...modality, cardType: ANY, diaVencimento: ANY } },
  ),
  answer(hireSocialSavingsCard, (visit) => hire(visit, {}, destinationOf(visit.customer)), {
    fields: { ...modality, cardType: ANY },
  }),
];

/**
 * PJ is left out of the kinds, in line with `offersFor`, which has nothing for it.
 */
export const menu: MenuEntry[] = [
  { group: 'Cartões', place: 35, text: 'Pedir novo cartão', screen: 'CardOnboarding', kinds: ['PF', 'NC'] },
];
