/*
 * Answers the requests behind buying a bond, from the customer check and the token to the order
 * itself. Terms, plans, prizes and documents are read from the shared bond catalogue, and the
 * forms of payment offered depend on the customer's accounts and cards. The order then goes
 * through payerOf, which turns the payment fields into the card or account that pays, before the
 * bank opens the bond. State changes in two places: accepting the offer closes it for that
 * customer, and incluirTituloPM adds a bond.
 */
import { HOST } from '@/core/request';
import {
  ANY,
  type Answer,
  answer,
  type Bank,
  bonds,
  type Card,
  type Customer,
  drawTextPdf,
  findSavings,
  offeredCards,
  type Payer,
  refuse,
} from '@/sandbox';
import { debitAccountOf, isInsurable, payersOf, typedCard } from '../../policies/sandbox';
import * as ops from '../operations';
import { PAYMENT_CODES, type Parameter, type Purchase } from '../records';
import { conditionsOf, luckyNumber, REDEMPTION_RULE } from '../register/sandbox';

const { BOND_TERMS: TERMS, findPlan, MONTHLY_PLANS, prizesOf, SINGLE_PLANS } = bonds;

/**
 * Stops at 28, so each day offered exists in every month, February included.
 */
const DEBIT_DAYS = [1, 5, 10, 15, 20, 25, 28];
/**
 * Used twice below: consultarFormulario hands it out behind HOST, and a plain GET entry answers
 * it. Both have to keep the same path.
 */
const FORM = '/documentos/tallir/formulario.pdf';

/**
 * The dotted keys describe the nested textoDadoCorretora object that sale.ts sends: the two token
 * fields with any value, plus the screen's name as TELA. The key of that name is a parameter
 * because plan requests and document requests spell it differently.
 */
const token = (name: string) => ({
  'textoDadoCorretora.textoToken': ANY,
  'textoDadoCorretora.quantidadeToken': ANY,
  [`textoDadoCorretora.${name}`]: 'TELA',
});
const forPlans = token('nomeIdentificadorTela');
const forDocuments = token('nomeIdentificacaoTela');

const OFFER = { codigoCompanhiaParceiroDistribuidor: ANY, codigoCompanhiaParceiroFornecedor: ANY, codigoTipoOferta: ANY };
/**
 * Item codes are the positions counted from 1, as text: Visa gets '1' and Amex '4'. Reordering a
 * list therefore changes its codes.
 */
const numbered = (texts: string[]) =>
  texts.map((textoDescricaoItem, place) => ({ codigoItem: String(place + 1), textoDescricaoItem }));
/**
 * Keyed by parameter type. A type without an entry gives an undefined listaItem, which
 * getExternalParameters in sale.ts turns into an empty list.
 */
const LISTS: Record<number, Parameter[] | undefined> = {
  [ops.PARAMETERS.CARD_BRANDS]: numbered(['Visa', 'Mastercard', 'Elo', 'Amex']),
  [ops.PARAMETERS.CARD_ISSUERS]: numbered(['Banco Aurora', 'Banco do Vale', 'Banco Serrano', 'Outro banco']),
  [ops.PARAMETERS.CONTACTS]: numbered(['Atendimento: 0800 000 0101', 'Ouvidoria: 0800 000 0102']),
  [ops.PARAMETERS.PLAN_TAGS]: [{ codigoItem: '360;481;602', textoDescricaoItem: 'capofr' }],
};

const offerOf = (bank: Bank, customer: Customer) =>
  customer.records('bond offer', () => ({ isOpen: customer === bank.customers.marina }));

/** Cards that can debit the account in use. Those that the customer has got with another account debit that one. */
function debitCardsOf(customer: Customer) {
  // Stays undefined when no account is in use, and then no card qualifies.
  const inUse = debitAccountOf(customer);
  // A card without orderedIn counts as ordered with the first account. So with a second account in
  // use, only cards that name that account match.
  const isOfAccount = ({ orderedIn = customer.accounts[0] }: Card) => orderedIn === inUse;
  // The check of inUse comes first because a customer without accounts would otherwise match
  // undefined with undefined, and cards would be listed with nothing to debit.
  return customer.cards.filter((card) => inUse && isOfAccount(card) && !card.isDigital && !card.isBlocked && !card.awaitsRelease);
}

/**
 * Finds who pays by the payment code, and refuses with 422 when the chosen card or account can't
 * be used. It only looks things up, so a refusal leaves the bank unchanged.
 */
function payerOf(customer: Customer, purchase: Purchase): Payer {
  const { codigoFormaPagamento, identificadorCartao, cartaoOutroBanco, conta, dataDebito } = purchase;
  const { savings, cards } = payersOf(customer);
  const inUse = debitAccountOf(customer);
  if (codigoFormaPagamento === PAYMENT_CODES.card) {
    // A card typed in by the customer wins over identificadorCartao when the order holds both.
    if (cartaoOutroBanco) return typedCard(customer, cartaoOutroBanco.numeroCartao);
    const card = cards.find(({ id }) => id === identificadorCartao);
    // An unknown card isn't refused here. It falls through to the table below, which has no entry
    // for code 1, so the account is undefined and the 422 follows.
    if (card) return { card };
  }
  // All entries are worked out before the code picks one, so each has to cope with fields meant
  // for another form of payment. A debit card is checked against debitCardsOf again, as its id
  // comes from the request, and it pays from the account in use. Savings without a variation fall
  // back to the first savings account, if there is one.
  const account = {
    [PAYMENT_CODES.debitCard]: debitCardsOf(customer).some(({ id }) => id === identificadorCartao) ? inUse : undefined,
    [PAYMENT_CODES.account]: inUse,
    [PAYMENT_CODES.savings]: conta?.variacao ? findSavings(customer, conta.objetoCompleto.nrVrcCtr) : savings.at(0),
  }[codigoFormaPagamento];
  if (!account) throw refuse(422, 'Forma de pagamento indisponível');
  // The day is undefined when the order has no debit date.
  return { account, day: dataDebito?.dia };
}

/**
 * Drops isSingle, which the catalogue uses to tell the kinds of plan apart but the Plan record of
 * the screens doesn't have.
 */
const listed = ({ isSingle: _, ...plan }: bonds.BondPlan) => plan;

export const answers: Answer[] = [
  answer(ops.dadosCliente, ({ asker, customer }) => {
    // This refusal is what stops a purchase early: openSale asks for the buyer before it requests
    // a token. Holders who may not buy get past it through loadHolder.
    if (!isInsurable(customer)) throw refuse(422, 'Títulos de capitalização são para pessoas físicas maiores de idade');
    return { numeroCpfCadastroNacPessoasJuridicasCliente: asker.document };
  }),
  answer(ops.gerarBilhete, () => ({ quantidadeToken: 12, textoToken: 'BILHETE00001' }), {
    fields: {
      numeroTipoPessoa: 1,
      textoCpfCadastroNacPessoasJuridicas: ANY,
      codigoBalcaoVenda: 1,
      codigoCanalVendaBalcao: 1,
      codigoSecaoAtendimento: 'SESSAO',
    },
  }),
  answer(
    ops.consultOfferUAN,
    ({ bank, customer }) => ({ listaOferta: offerOf(bank, customer).isOpen ? [{ codigoTipoOferta: 1 }] : [] }),
    { fields: OFFER },
  ),
  answer(
    ops.confirmImplementationOfferCustomerOfferUAN,
    ({ bank, customer }) => {
      // Changes the customer's record in place, so that consultOfferUAN lists no offer from then
      // on.
      offerOf(bank, customer).isOpen = false;
      return {};
    },
    { fields: OFFER },
  ),
  answer(ops.listDeadlines, () => ({
    quantidadeRegistro: TERMS.monthly.length,
    listaPrazo: TERMS.monthly.map((quantidadePrazoCapitalizacao) => ({ quantidadePrazoCapitalizacao })),
  })),
  answer(ops.listPeriodicPlans, () => ({ listaMatrizItem: [360, 481, 602].map((code) => listed(findPlan(code))) })),
  answer(ops.listPeriodicPlansByDeadline, ({ body }) => ({
    listaMatrizItem: MONTHLY_PLANS.filter((plan) => plan.valorPrazoPagamento === Number(body.deadline)).map(listed),
  })),
  answer(
    ops.listarPrazoValor,
    () => ({
      listaPrazoValor: TERMS.single.map((prazo) => ({
        prazo,
        valores: SINGLE_PLANS.filter((plan) => plan.valorPrazoPagamento === prazo).map((plan) => plan.valorParcela),
      })),
    }),
    {
      fields: {
        codigoParceiro: 1,
        codigoCanalVenda: 1,
        codigoPeriodicidade: 1,
        codigoRestricaoTipoPessoa: 1,
        textoDadoCorretora: ANY,
      },
    },
  ),
  answer(
    ops.listarPlanos,
    ({ body }) => ({
      listaMatrizItem: SINGLE_PLANS.filter(
        (plan) => plan.valorPrazoPagamento === body.quantidadePrazoVigencia && plan.valorParcela === body.valorParcela,
      ).map(listed),
    }),
    {
      fields: {
        codigoIdentificacaoParceiro: 1,
        codigoPeriodicidadePagamento: 1,
        codigoCanalVenda: ANY,
        codigoTipoPessoa: 1,
        ...forPlans,
      },
    },
  ),
  answer(
    ops.consultarSorteioPlano,
    ({ body }) => {
      // The plan is looked up by codigoItemComercializacao here, but by codigoPlano for the
      // conditions and the order. A plan has to be found by either code.
      const { everyMonth, inDecember } = prizesOf(findPlan(body.codigoItemComercializacao));
      return {
        listaSorteio: [
          { textoSorteio: 'Todo mês', valorPremio: everyMonth },
          { textoSorteio: 'No fim do ano', valorPremio: inDecember },
        ],
      };
    },
    { fields: forPlans },
  ),
  answer(ops.consultarFormulario, () => ({ textoLinkFormularioContratacao: HOST + FORM }), {
    fields: { codigoIdentificacao: ANY, codigoTipoContratacao: 1, ...forDocuments },
  }),
  {
    operation: { method: 'GET', path: FORM },
    forAnyone: true,
    // Needs no customer, since the form is opened by its link and has the same text for everyone.
    give: () => drawTextPdf('Formulário de contratação', ['Título de capitalização Tallir']),
  },
  answer(ops.consultarCondicoesGerais, ({ bank, body }) => conditionsOf(bank, findPlan(body.codigoPlano)), {
    fields: forDocuments,
  }),
  answer(ops.listarParametrosExterno, ({ body }) => ({ listaItem: LISTS[Number(body.codigoTipoParametro)] }), {
    fields: { codigoItem: '', dataPesquisa: '' },
  }),
  answer(ops.getFullRedemptionText, () => ({ texto: REDEMPTION_RULE })),
  answer(ops.listarTipoPagamento, ({ customer }) => ({
    listaFormaPagamento: customer.accounts.length ? Object.values(PAYMENT_CODES) : [PAYMENT_CODES.card],
    listaDiaDebito: DEBIT_DAYS,
  })),
  answer(ops.listarContasCaptalizacao, ({ bank, customer }) => {
    // The payment code goes with each card because one list holds both kinds. A card that can pay
    // either way appears twice, with code 1 and with code 2.
    const offered = (cards: Card[], codigoFormaPagamento: number) =>
      cards.map(({ id, name, ending }) => ({ identificador: id, nome: name, final: ending, codigoFormaPagamento }));
    return {
      listaCartao: [
        ...offered(offeredCards({ bank, customer }), PAYMENT_CODES.card),
        ...offered(debitCardsOf(customer), PAYMENT_CODES.debitCard),
      ],
    };
  }),
  answer(ops.incluirTituloPM, ({ bank, customer, body }) => {
    // The payer is settled before the bond is opened, so that an order with an unusable form of
    // payment creates nothing.
    const payer = payerOf(customer, body);
    const bond = bank.openBond({ owner: customer, plan: findPlan(body.codigoPlano), payer });
    return { numeroProposta: bond.id, numeroSorte: luckyNumber(bond) };
  }),
];
