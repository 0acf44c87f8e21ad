/*
 * Plays the bank's side of the terminal orders in the sandbox and adds the menu entry that opens
 * them. Orders and authorisations are kept per customer, and the answers read and change those
 * records. Placing an order checks the authorisations, takes the payment or schedules the rent,
 * and then records the order. The status of an order isn't stored but worked out from the clock
 * whenever it is described.
 */
import { DateUtil } from '@/core/date';
import {
  type Account,
  ANY,
  answer,
  type Bank,
  type Customer,
  cents,
  contactTextsOf,
  type MenuEntry,
  nextDebit,
  refuse,
  repeat,
} from '@/sandbox';
import * as operations from './operations';

const TERNIO = 'Ternio';
const DAYS_ON_ITS_WAY = 7;

/**
 * Prices are in reais and are converted to cents when money moves. The codes must not overlap with
 * those of the rental offers, because an order looks its code up in both lists.
 */
const terminals: operations.Terminal[] = [
  { codigoMaquina: 1, nomeMaquina: 'Zolt On', valorMaquina: 118.8 },
  { codigoMaquina: 2, nomeMaquina: 'Zolt V2', valorMaquina: 238.8 },
  { codigoMaquina: 3, nomeMaquina: 'Ternio 3G e Wi-Fi', valorMaquina: 358.8 },
  { codigoMaquina: 4, nomeMaquina: 'Pavo D195', valorMaquina: 598.8 },
];

/** The more a business sells, the lower the rent. */
const discounts: Record<string, number> = { 1: 0, 2: 10, 3: 20 };
/**
 * Takes the discount in a second call, so one definition serves all sales ranges. Offer 12 costs
 * 49.90 a month, and 39.90 with a discount of 10.
 */
const offer = (codigoOferta: number, textoDescricaoOferta: string, rent: number) => (discount: number) => ({
  oferta: { codigoOferta, valorAluguel: rent - discount, ofertasAluguel: { textoDescricaoOferta } },
});
const offers = [
  offer(11, 'Ternio 3G e Wi-Fi', 59.9),
  offer(12, 'Zolt V2, com leitor por aproximação', 49.9),
  offer(13, 'Pavo D195, com impressora', 89.9),
];
/**
 * An unknown sales range gets no discount.
 */
const offersFor = (sales: string) => offers.map((each) => each(discounts[sales] ?? 0));

const agreements = [
  { codigoTermo: 701, textoTermo: 'A Ternio pode consultar as vendas da minha agenda de cartões' },
  { codigoTermo: 702, textoTermo: 'O Kovara pode passar meus contatos à Ternio' },
];

/**
 * Holds the arrival as a Date so that it can be compared with the clock; the formatted date and
 * the status are derived from it.
 */
interface KnownOrder extends Omit<operations.PlacedOrder, 'dataPrevistaEntrega' | 'textoEstado'> {
  arrives: Date;
}
/**
 * The list is the stored one and not a copy, so adding to it is enough to keep an order.
 */
const ordersOf = (customer: Customer) => customer.records<KnownOrder[]>('terminal orders', () => []);
const describeOrder = ({ arrives, ...order }: KnownOrder, now: Date): operations.PlacedOrder => ({
  ...order,
  dataPrevistaEntrega: DateUtil.format(arrives),
  textoEstado: arrives > now ? 'A caminho' : 'Entregue',
});
const authorisedBy = (customer: Customer) => customer.records('terminal agreements', () => new Set<number>());
/**
 * Agreements authorised with an earlier order are no longer pending, so later orders needn't
 * repeat them.
 */
const pendingOf = (customer: Customer) => agreements.filter(({ codigoTermo }) => !authorisedBy(customer).has(codigoTermo));

function rent({ clock, schedule }: Bank, from: Account, amount: number): void {
  const now = clock.now();
  const terms = {
    from,
    amount,
    owed: true,
    repeats: 'monthly',
    description: 'Aluguel de maquininha',
    counterpart: TERNIO,
  } as const;
  // Each date follows from the last one but aims for the day of the month on which the rent began.
  // A rent begun on 31 January is due on 28 February and then on 31 March, without getting stuck
  // on the 28th. With no earlier debit, the count starts from now, so nothing is paid on the day
  // of the order.
  repeat(schedule, (last) => ({ ...terms, date: nextDebit(last?.date ?? now, now.getDate()) }));
}

export const answers = [
  answer(operations.loadCustomerPersonalData, ({ customer, user }) => ({
    nomeCliente: user.name,
    textoTelefone: customer.phone.replace(/^(\d{2})(\d{5})(\d{4})$/, '($1) $2-$3'),
  })),
  answer(operations.loadCustomerSummary, ({ asker }) => ({ nomeNegocio: asker.name })),
  answer(operations.loadPendingAgreements, ({ customer }) => ({ listaTermo: pendingOf(customer) })),
  answer(operations.loadContactEmails, ({ customer }) => ({ listaEmail: contactTextsOf(customer, 'email') })),
  answer(operations.listTerminals, () => ({ listaMaquina: terminals })),
  answer(operations.listRentOffers, ({ body }) => ({ listRentTaxMachine: offersFor(body.codigoFaixaVendas) }), {
    fields: { codigoFaixaVendas: ANY },
  }),
  answer(operations.listOrders, ({ customer, bank }) => ({
    listaPedido: ordersOf(customer).map((order) => describeOrder(order, bank.clock.now())),
  })),
  answer(operations.orderTerminal, ({ customer, account, bank, body }) => {
    // Comes before any money moves, so a refused order costs nothing and leaves no record.
    if (pendingOf(customer).some(({ codigoTermo }) => !body.listaTermoAutorizado.includes(codigoTermo))) {
      throw refuse(422, 'Autorize a Ternio antes de pedir a maquininha.');
    }
    const now = bank.clock.now();
    const sold = terminals.find(({ codigoMaquina }) => codigoMaquina === body.codigoProduto);
    // The rent is worked out again from the sales range in the request, which carries no price
    // itself.
    const rented = offersFor(body.codigoFaixaVendas).find(({ oferta }) => oferta.codigoOferta === body.codigoProduto)?.oferta;
    // The type and the code have to match. A purchase with code 12, which is a rental offer, ends
    // in the 404 below.
    if (body.tipoPedido === 'COMPRA' && sold) {
      bank.move({ from: account, amount: cents(sold.valorMaquina), description: 'Compra de maquininha', counterpart: TERNIO });
    } else if (body.tipoPedido === 'ALUGUEL' && rented) {
      rent(bank, account, cents(rented.valorAluguel));
    } else throw refuse(404, 'Esta oferta terminou');
    // Reached only when the payment or the rent has gone through, so an offer that is refused
    // leaves no authorisation behind.
    for (const code of body.listaTermoAutorizado) authorisedBy(customer).add(code);
    const order = {
      numeroPedido: crypto.randomUUID().slice(0, 8).toUpperCase(),
      textoProduto: sold?.nomeMaquina ?? rented?.ofertasAluguel.textoDescricaoOferta ?? '',
      arrives: DateUtil.addDays(now, DAYS_ON_ITS_WAY),
    };
    // Puts the newest order first, which is also the order in which customers see them.
    ordersOf(customer).unshift(order);
    return describeOrder(order, now);
  }),
];

export const menu: MenuEntry[] = [
  {
    group: 'Serviços',
    text: 'Maquininha Ternio',
    description: 'Compre ou alugue, e venda no cartão',
    screen: 'TerminalSales',
    kinds: ['PF', 'PJ'],
    movesMoney: true,
  },
];
