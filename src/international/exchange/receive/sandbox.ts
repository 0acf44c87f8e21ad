/*
 * Plays the bank's side of receiving money from abroad, on orders that are kept per customer and
 * changed in place. The calls build on each other: gerarDossie gives an order its dossier,
 * recuperarDossie tells the terms, and confirmarRecebimento credits the account and settles the
 * order. The credit told to the customer is noted in the session, so the confirmation can compare
 * it with the current one. A timer on the bank's clock returns orders that nobody has received,
 * and the notices are derived from the same records.
 */
import { BUNDLES } from '@/core/bundles/names';
import { DateUtil } from '@/core/date';
import { shift } from '@/core/date/shift';
import { Money } from '@/core/text';
import {
  ANY,
  addresseeOf,
  answer,
  type Bank,
  CATEGORIES,
  type Customer,
  checkTold,
  dayText,
  type FeatureSandbox,
  foreign,
  foreignCents,
  type Notice,
  noteTold,
  reais,
  refuse,
  wireDay,
} from '@/sandbox';
import { MOEDA_REAIS, PURCHASE } from '../codes';
import { inCurrency, toReais } from '../conversion';
import { detalhamentoOrdemDePagamentoSwiftTexto } from '../operations';
import { countryName, isClosedFor, newNumber, rateToday, receive, remittancesOf, signOf } from '../register/sandbox';
import { EstadoRemessa } from '../remittances/states';
import * as purchase from './operations';

/** In per cent. */
const IOF = 0.38;
/** In hundredths of the order's currency. */
const MOST = 5_000_000;

interface KeptOrder {
  number: number;
  remitter: string;
  currency: number;
  country: number;
  /**
   * In hundredths of the order's currency, so 120_000 is 1200.00.
   */
  amount: number;
  state: string;
  /**
   * The hours until the reminder and the return are counted from here.
   */
  date: Date;
  /**
   * Absent until gerarDossie creates it. Its number, not the order's, becomes the number of the
   * settled remittance.
   */
  dossier?: { number: number; nature: { code: number; name: string } };
}

function samples(bank: Bank, customer: Customer): KeptOrder[] {
  const { marina, aurora } = bank.customers;
  const day = (back: number) => shift(bank.clock.now(), -back, 'd');
  const waits = { state: EstadoRemessa.DISPONIVEL };
  if (customer === aurora)
    return [{ ...waits, number: 5201, remitter: 'Café Lindqvist AB', currency: 978, country: 23, amount: 84_000, date: day(1) }];
  if (customer !== marina) return [];
  // These orders take different paths: 5101 needs a rate, 5102 is in reais and needs none, 5103
  // exceeds MOST and fails validarLimites, and 5098 has already gone back.
  return [
    { ...waits, number: 5101, remitter: 'Nordwind Studio GmbH', currency: 978, country: 23, amount: 120_000, date: day(1) },
    { ...waits, number: 5102, remitter: 'Joana Duarte', currency: MOEDA_REAIS, country: 607, amount: 50_000, date: day(2) },
    { ...waits, number: 5103, remitter: 'Harbor Estate Trust', currency: 220, country: 249, amount: 7_500_000, date: day(4) },
    {
      number: 5098,
      remitter: 'Miguel Santoro',
      currency: 220,
      country: 63,
      amount: 20_000,
      state: EstadoRemessa.DEVOLVIDA,
      date: day(35),
    },
  ];
}

/** In hours. After that the money goes back to the sender. */
const WAITS = 200;
/**
 * 200 - 48 = 152 hours after the order's date, which leaves two days to receive the money.
 */
const REMINDED = WAITS - 48;
const endOf = ({ date }: KeptOrder) => shift(date, WAITS, 'h');

/**
 * Creates the orders together with their timers. Callers get the same objects that the timers look
 * at, so a change of state has to be made on the order itself, not on a copy.
 */
const ordersOf = (bank: Bank, customer: Customer): KeptOrder[] =>
  customer.records('payment orders', () => {
    const all = samples(bank, customer);
    for (const order of all) {
      // The state is checked when the timer fires, not when it's set. An order that was received
      // in the meantime stays settled.
      bank.clock.at(endOf(order), () => {
        if (order.state === EstadoRemessa.DISPONIVEL) order.state = EstadoRemessa.DEVOLVIDA;
      });
    }
    return all;
  });

const OPERATION = 'centralCambio';

export const operations: FeatureSandbox['operations'] = [
  { opr: OPERATION, rn: true, target: 'ExchangeHome', targetBundle: BUNDLES.CAMBIO, loginRequired: true },
];

/** Customers are reminded of money that waits for them, and learn that it has gone back to the sender. */
export const notices: FeatureSandbox['notices'] = (bank) =>
  Object.values(bank.customers).flatMap((customer) =>
    ordersOf(bank, customer).flatMap((order): Notice[] => {
      const { state, number, remitter, amount, currency } = order;
      const [reminded, end] = [shift(order.date, REMINDED, 'h'), endOf(order)];
      const about = { ...CATEGORIES.notice, to: addresseeOf(customer, {}), opens: { opr: OPERATION } };
      const what = `${inCurrency(foreign(amount), signOf(currency))} de ${remitter}`;
      // Only a return after the bank's start is news. Order 5098 is 35 days old and waited 200
      // hours, so its end lies more than 26 days back and it gets no notice.
      if (state === EstadoRemessa.DEVOLVIDA && end > bank.startedOn) {
        const titulo = 'Dinheiro do exterior devolvido';
        // The suffix keeps this code different from that of the reminder for the same order.
        return [{ ...about, code: `X${number}-end`, date: end, titulo, mensagem: `${what}: ninguém recebeu no prazo.` }];
      }
      // Settled orders and old returns end here, and so do orders whose reminder isn't due yet.
      // One that is a day old has 152 - 24 = 128 hours to go.
      if (state !== EstadoRemessa.DISPONIVEL || reminded > bank.clock.now()) return [];
      const mensagem = `${what}. Receba até ${dayText(end)}, ou ele volta para quem enviou.`;
      return [{ ...about, code: `X${number}`, date: reminded, titulo: 'Dinheiro do exterior espera por você', mensagem }];
    }),
  );

/**
 * Searches only this customer's orders, so the number of somebody else's order gets the same 404
 * as an unknown one.
 */
function find(bank: Bank, customer: Customer, wanted: (order: KeptOrder) => boolean): KeptOrder {
  const found = ordersOf(bank, customer).find(wanted);
  if (!found) throw refuse(404, 'Ordem de pagamento não encontrada');
  return found;
}

/**
 * Needed both when the dossier is created and at the confirmation, because the deadline can pass
 * between the two.
 */
function checkAvailable({ state }: KeptOrder) {
  if (state === EstadoRemessa.DEVOLVIDA) throw refuse(422, 'O prazo para receber terminou, e o dinheiro voltou para quem enviou');
  if (state !== EstadoRemessa.DISPONIVEL) throw refuse(422, 'Esta ordem já foi recebida');
}

/** What the customer gets for an order. */
const creditOf = ({ number }: KeptOrder) => `credit of payment order ${number}`;

const byDossier = (number: number) => (order: KeptOrder) => order.dossier?.number === number;

/** Calculates the exact amount that will be credited to the account. */
function termsOf(bank: Bank, { currency, amount }: KeptOrder) {
  // The result has no rate here, and recuperarDossie relies on that to leave out the exchange
  // fields.
  if (currency === MOEDA_REAIS) return { gross: amount, iof: 0, credit: amount };
  const { purchase: rate } = rateToday(bank, currency);
  // At the first day's rate, 120_000 hundredths of a euro are 120_000 × 6.1742 = 740_904
  // hundredths of a real.
  const gross = toReais(Money.fromCents(amount), { rate, tax: 0 });
  // With a rate of 1 only the tax makes a difference, so subtracting gross leaves the tax itself:
  // about 2_815 for 740_904. It lowers the credit instead of being charged on top.
  const iof = toReais(gross, { rate: 1, tax: IOF }) - gross;
  return { rate, gross, iof, credit: gross - iof };
}

const services = { id: '1', codigoFatoOperacionalCambio: 47_212, textoFatoOperacionalCambioReduzido: 'Serviços prestados' };
const family = { id: '2', codigoFatoOperacionalCambio: 37_004, textoFatoOperacionalCambioReduzido: 'Ajuda de familiares' };
const gift = { id: '3', codigoFatoOperacionalCambio: 37_011, textoFatoOperacionalCambioReduzido: 'Presente ou doação' };
/**
 * The company has a single purpose, which chooseKind selects by itself when that kind is chosen,
 * and it needs an explanation. A person's two purposes leave the choice to the customer and need
 * none.
 */
const kinds = [
  { value: '2', label: 'Uma empresa', listaNatureza: [{ ...services, indicadorObrigatoriedadeInformacaoComplementar: 'S' }] },
  {
    value: '1',
    label: 'Uma pessoa',
    listaNatureza: [family, gift].map((nature) => ({ ...nature, indicadorObrigatoriedadeInformacaoComplementar: 'N' })),
  },
];

/**
 * Records hold hundredths, which foreign and reais convert for the answers. The list of orders
 * drops settled ones but keeps returned ones. The effective value is what remains after tax for
 * one unit of the currency: (7409.04 - 28.15) / 1200 = 6.1507.
 */
export const answers = [
  answer(purchase.listarOrdensPagamento, ({ bank, customer }) => ({
    listaOrdem: ordersOf(bank, customer)
      .filter(({ state }) => state !== EstadoRemessa.LIQUIDADA)
      .map((order) => ({
        numeroOrdemPagamento: order.number,
        nomeRemetente: order.remitter,
        codigoOrigemOrdemPagamento: 5,
        codigoMoeda: order.currency,
        siglaMoeda: signOf(order.currency),
        codigoPais: order.country,
        nomePais: countryName(order.country),
        valorOrdemPagamento: foreign(order.amount),
        valorConvertido: reais(termsOf(bank, order).gross),
        valorSaldoDisponivelMoedaEstrangeira: foreign(order.amount),
        nomeEstadoOrdem: order.state,
        dataOrdemPagamento: wireDay(order.date),
      })),
  })),
  answer(purchase.listarRemetenteENatureza, () => ({ listaTipoRemetente: kinds }), {
    fields: { nomeRemetente: ANY, numeroOrdemPagamento: ANY, codigoOrigem: 1005 },
  }),
  answer(purchase.validarLimites, ({ body }) => ({ indicadorValorPermitido: foreignCents(body.valorOrdemPagamento) <= MOST }), {
    fields: { codigoTipoOperacaoCambial: PURCHASE, codigoProdutoOperacao: 702, codigoModalidadeProdutoOperacao: 1 },
  }),
  answer(
    purchase.buscaVetRequest,
    ({ body }) => ({ valorEfetivoTotal: Number(((body.valorOperacao - body.valorIof) / body.valorOrdemPagamento).toFixed(4)) }),
    { fields: { codigoTipoOperacaoCambial: PURCHASE, valorTarifa: 0 } },
  ),
  answer(
    purchase.gerarDossie,
    ({ bank, customer, body, session }) => {
      if (isClosedFor(bank, customer)) throw refuse(422, 'O câmbio está fechado');
      const order = find(bank, customer, ({ number }) => number === body.numeroOrdemPagamento);
      checkAvailable(order);
      const natures = kinds.flatMap(({ listaNatureza }) => listaNatureza);
      const nature = natures.find((each) => each.codigoFatoOperacionalCambio === body.codigoFatoOperacionalCambio);
      // openDossier sends 0 for a purpose without a code. That matches none of these and is
      // refused here.
      if (!nature) throw refuse(422, 'Escolha o motivo da remessa');
      // Opening the same order again keeps its dossier number and replaces only the purpose, so a
      // number that the app already holds remains valid.
      const number = order.dossier?.number ?? newNumber(bank);
      const { codigoFatoOperacionalCambio: code, textoFatoOperacionalCambioReduzido: name } = nature;
      order.dossier = { number, nature: { code, name } };
      // Notes the credit at today's rate, under a key that belongs to the order. The confirmation
      // checks against it.
      noteTold(session, creditOf(order), termsOf(bank, order).credit);
      // openDossier keeps the step before this one, 3 - 1 = 2, which is the step that the
      // confirmation expects.
      return { numeroIdentificadorDossieCambio: number, codigoProximaEtapa: 3 };
    },
    { fields: { codigoGrupoOperacionalCambio: 90, valorOperacao: ANY } },
  ),
  answer(purchase.recuperarDossie, ({ bank, customer, body, session }) => {
    const order = ordersOf(bank, customer).find(byDossier(body.numeroIdentificadorDossieCambio));
    // An unknown dossier is reported inside a normal answer, unlike in find. The operation's read
    // turns it into a KovError with this text.
    if (!order) return { textoMensagemSucesso: 'false', textoMensagemTratado: 'Operação não encontrada' };
    const { rate, gross, iof, credit } = termsOf(bank, order);
    // Replaces what gerarDossie noted, since the customer now sees terms at the current rate.
    noteTold(session, creditOf(order), credit);
    // For an order in reais, rate is undefined and the spread at the end adds nothing, so rate and
    // tax are missing from the answer.
    return {
      siglaMoeda: signOf(order.currency),
      valorMoedaEstrangeira: foreign(order.amount),
      valorMoedaNacional: reais(gross),
      valorTotalCredito: reais(credit),
      ...(rate && { valorTaxaCambio: rate, percentualIof: IOF, valorIof: reais(iof) }),
    };
  }),
  answer(
    purchase.confirmarRecebimento,
    ({ bank, customer, account, body, session }) => {
      const order = find(bank, customer, byDossier(body.numeroIdentificadorDossieCambio));
      checkAvailable(order);
      // The order was found by its dossier's number, so the dossier exists.
      const { number, nature } = order.dossier as NonNullable<KeptOrder['dossier']>;
      const { credit } = termsOf(bank, order);
      // The credit has just been calculated again, and may differ from the one told if the day has
      // changed. This has to come before receive, which already moves the money.
      checkTold(session, creditOf(order), credit, 'A cotação mudou', 'Confira quanto você recebe hoje.');
      const { remitter: party, currency, country, amount } = order;
      // The number passed on is the dossier's, because listarOcorrencias looks for the remittance
      // by it.
      receive(bank, account, { number, party, currency, country, foreign: amount, total: credit, nature });
      // From now on the order is gone from the list, a second confirmation is refused, and the
      // timer leaves it alone.
      order.state = EstadoRemessa.LIQUIDADA;
      return { nomeEstadoDossie: order.state };
    },
    { fields: { codigoEtapaDossieCambio: 2 } },
  ),
  answer(
    purchase.listarOcorrencias,
    ({ bank, customer, body }) => {
      // Looks among the remittances, where receive has put the completed order. Before the
      // confirmation there is none, and the list is empty.
      const closed = remittancesOf(bank, customer).find(({ number }) => number === body.numeroIdentificadorDossieCambio);
      if (!closed) return { listaOcorrencia: [] };
      const { date, total, number } = closed;
      return { listaOcorrencia: [{ dataOperacao: wireDay(date), valorCreditado: reais(total), numeroContrato: number }] };
    },
    { fields: { codigoTipoOcorrencia: 0 } },
  ),
  answer(detalhamentoOrdemDePagamentoSwiftTexto, ({ bank, customer, body }) => {
    const order = find(bank, customer, ({ number }) => number === body.numeroOrdemPagamento);
    // The hours count from the order's date, and negative ones lie before it: -20 is the evening
    // before for an order dated 16:00.
    const line = (hours: number, textoTitulo: string, textoDetalhamento: string) => {
      const moment = shift(order.date, hours, 'h');
      return {
        dataOcorrencia: wireDay(moment),
        horaOcorrencia: DateUtil.format(moment, 'HH:mm'),
        textoTitulo,
        textoDetalhamento,
      };
    };
    const lines = [
      line(-20, 'Ordem emitida', `Ordem de ${order.remitter} aceita pelo banco de origem.`),
      line(
        -3,
        'Ordem recebida',
        `O Kov recebeu a ordem e conferiu o nome de quem recebe. O dinheiro espera até ${dayText(endOf(order))}.`,
      ),
    ];
    // Uses the same 200 hours as endOf, so this entry carries the moment at which the money was
    // due to go back.
    if (order.state === EstadoRemessa.DEVOLVIDA)
      lines.push(
        line(WAITS, 'Ordem devolvida', 'Ninguém confirmou o recebimento no prazo, e o dinheiro voltou para quem enviou.'),
      );
    return { listaOcorrenciaDetalhamento: lines };
  }),
];
