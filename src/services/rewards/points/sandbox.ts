/*
 * Plays the bank's part in the sandbox for everything customers do with points: it answers the
 * requests for the balance and for refunds, and describes the screens of the cashback and transfer
 * journeys. Both the request and the journey for a refund end in the same function, which picks
 * the entries from the account again, spends points and moves the money. Points live on the
 * customer and are only taken through one checking function. What was already refunded is kept in
 * the customer's records, so that the list, the confirmation and the order agree.
 */
import { DateUtil } from '@/core/date';
import {
  type Account,
  ANY,
  answer,
  type Bank,
  type Customer,
  cents,
  described,
  type JourneyVisit,
  type MenuEntry,
  pointsFor,
  reais,
  refuse,
  type SandboxJourney,
  writeMoney,
} from '@/sandbox';
import type { Item } from '@/templates/description/configuration';
import { confirmRefund, listPoint, SaldoPontara } from './operations';

const { done, goTo, linesOf, orderOf, screen } = described;

/**
 * Compared exactly with an entry's description, so an entry worded in another way isn't offered.
 */
const REFUNDABLE = ['Compra no débito', 'Energia elétrica', 'Internet'];
/**
 * The texts of the introduction and of the empty list name the 30 days themselves, so they have to
 * change along with this.
 */
const DAYS = 30;

/** By the number of the account entry. Each is only refunded once, whichever holder of a joint account has the points. */
const refundedTo = (customer: Customer) => customer.accountRecords('refunded with points', () => new Set<string>());

/** Recent purchases and bills that haven't been refunded for points yet. */
const refundableOf = ({ owner, entries }: Account, bank: Bank) =>
  entries
    .filter(({ id, date, amount, description }) => {
      // The comparison is strict: an entry from exactly 30 days ago still counts.
      const isLate = date < DateUtil.addDays(bank.clock.now(), -DAYS);
      // Only money that left the account has a negative amount. The set holds ids as text, the
      // form in which they come back as codigoTransacao.
      return !isLate && amount < 0 && REFUNDABLE.includes(description) && !refundedTo(owner).has(String(id));
    })
    .reverse()
    .map(({ id, date, amount, description, counterpart = description }) => ({
      codigoTransacao: String(id),
      descricao: counterpart,
      data: DateUtil.format(date, 'YYYY-MM-DD'),
      valor: reais(-amount),
      quantidadePonto: pointsFor(-amount),
    }));

/**
 * Refuses by throwing before the balance changes, so callers must call it before they move money
 * or record anything.
 */
function spendPoints(customer: Customer, points: number): void {
  // Catches NaN from a text that is no number, and fractions. A negative number would otherwise
  // raise the balance.
  if (!Number.isSafeInteger(points) || points <= 0) throw refuse(422, 'Quantidade de pontos inválida');
  if (customer.points < points) throw refuse(422, 'Pontos insuficientes');
  customer.points -= points;
}

/**
 * Checks everything first and changes things afterwards, so a refusal leaves points, money and
 * records as they were. With 31,400 points, a purchase of 9,990 cents that costs 4,995 leaves
 * 26,405.
 */
function refundWithPoints(account: Account, bank: Bank, chosen: string[]) {
  const refunded = refundableOf(account, bank).filter(({ codigoTransacao }) => chosen.includes(codigoTransacao));
  // All or nothing: one code that can't be refunded refuses the whole choice. A code given twice
  // does too, since it matches one entry while two were chosen.
  if (refunded.length === 0 || refunded.length < chosen.length) throw refuse(422, 'Este lançamento não pode mais ser trocado');
  spendPoints(
    account.owner,
    refunded.reduce((sum, { quantidadePonto }) => sum + quantidadePonto, 0),
  );
  // Goes through the list made above, so marking entries and adding new ones to the account
  // doesn't affect the loop.
  for (const { codigoTransacao, descricao, valor } of refunded) {
    refundedTo(account.owner).add(codigoTransacao);
    // Looked up in the account because descricao holds the counterpart, if there is one, and not
    // the entry's own description.
    const refundOf = account.entries.find(({ id }) => String(id) === codigoTransacao)?.description;
    const words = { description: 'Cashback com pontos', counterpart: descricao, refundOf };
    bank.move({ to: account, amount: cents(valor), ...words, meaning: 'refund' });
  }
  // These are the points that remain, not those that were spent.
  return { quantidadePonto: account.owner.points, valor: refunded.reduce((sum, { valor }) => sum + valor, 0) };
}

/**
 * The refund's result is dropped with void, which fits an operation that is declared with
 * mayBeEmpty.
 */
export const answers = [
  answer(SaldoPontara, ({ customer }) => ({ quantidadePonto: customer.points }), {
    fields: { codigoTipoSaldo: 1, codigoCliente: ANY },
  }),
  answer(listPoint, ({ account, bank }) => ({ listaTransacao: refundableOf(account, bank) })),
  answer(confirmRefund, ({ account, bank, body }) => void refundWithPoints(account, bank, body.listaTransacao)),
];

const TITLE = 'Cashback com pontos';
const partnerName = 'consumo-pontos';
/**
 * Groups thousands in the Brazilian way: 4995 becomes "4.995 pts".
 */
const price = (points: number) => `${points.toLocaleString('pt-BR')} pts`;

const introduction = () =>
  screen(
    'IntroVIZ',
    TITLE,
    {
      icon: 'pagar-receber',
      title: 'Suas compras voltam em dinheiro',
      description: 'Escolha uma compra ou conta dos últimos 30 dias. O valor volta para a conta, e os pontos pagam por ela.',
    },
    { footerParams: { mainButton: { title: 'Escolher uma compra', action: goTo('list') } } },
  );

/**
 * Shows only what the customer's points can pay for, while the answer to listPoint also contains
 * dearer entries.
 */
const refundables = ({ account, bank, customer }: JourneyVisit) =>
  screen('HeaderList', TITLE, {
    headerProps: { title: 'O que você quer de volta?', description: `Você tem ${price(customer.points)}.` },
    listProps: {
      emptyText: 'Nenhuma compra dos últimos 30 dias pode ser trocada pelos seus pontos.',
      items: refundableOf(account, bank)
        .filter(({ quantidadePonto }) => quantidadePonto <= customer.points)
        .map(({ codigoTransacao, descricao, valor, quantidadePonto }) => ({
          icon: 'pagar-receber',
          title: descricao,
          value: writeMoney(cents(valor)),
          description: price(quantidadePonto),
          action: goTo('confirm', { codigoTransacao }),
        })),
    },
  });

/**
 * Finds the entry anew, so one that was refunded or grew too old in the meantime is refused. The
 * order only carries its code; value and points are worked out again when it is carried out.
 */
function confirmation({ account, bank, params }: JourneyVisit) {
  const entry = refundableOf(account, bank).find(({ codigoTransacao }) => codigoTransacao === params.codigoTransacao);
  if (!entry) throw refuse(404, 'Este lançamento não pode mais ser trocado');
  const points = price(entry.quantidadePonto);
  const action = orderOf('refund', { codigoTransacao: entry.codigoTransacao });
  return screen(
    'IntroVIZ',
    TITLE,
    {
      icon: 'pagar-receber',
      title: `Receber ${writeMoney(cents(entry.valor))} de volta`,
      lines: linesOf({ De: entry.descricao, Custa: points }),
    },
    { footerParams: { mainButton: { title: `Trocar ${points} (${entry.descricao})`, action } } },
  );
}

function refund({ account, bank, params }: JourneyVisit) {
  const { valor, quantidadePonto } = refundWithPoints(account, bank, [params.codigoTransacao]);
  return done('Valor devolvido', {
    amount: writeMoney(cents(valor)),
    lines: linesOf({ 'Pontos que ficaram': price(quantidadePonto) }),
  });
}

/**
 * Serves as ids, as labels and as the list that an order is checked against.
 */
const PARTNERS = ['Dotz', 'Asas do Planalto', 'Milhas Maré'];

/**
 * The limit in the field's validation is the balance at the time the form is made. The order
 * checks the balance again when it spends the points.
 */
function transferForm({ customer }: JourneyVisit) {
  const range = `Escolha de 1 a ${price(customer.points)}.`;
  // biome-ignore format: one item a line
  const items: Item[] = [
    { type: 'selectField', name: 'parceiro', label: 'Programa', optionsList: PARTNERS.map((label) => ({ id: label, label })), required: true },
    { type: 'numberField', name: 'pontos', label: 'Quantos pontos', initialValue: 1000, step: 500, maxValue: customer.points, required: true, validations: [{ jsExpression: `__value > 0 && __value <= ${customer.points}`, errorMessage: range }] },
    { type: 'text', size: 'small', text: `Você tem ${price(customer.points)}.` },
  ];
  return screen(
    'FormVIZ',
    'Transferir pontos',
    { items },
    { footerParams: { mainButton: { title: 'Continuar', action: goTo('confirm') } } },
  );
}

function transferConfirmation({ params }: JourneyVisit) {
  const points = price(Number(params.pontos));
  return screen(
    'IntroVIZ',
    'Transferir pontos',
    {
      icon: 'data-transfer',
      title: `Transferir ${points}?`,
      description: 'A transferência não pode ser desfeita.',
      lines: linesOf({ Para: params.parceiro }),
    },
    {
      footerParams: {
        mainButton: { title: `Transferir ${points} para ${params.parceiro}`, action: orderOf('transfer', params) },
      },
    },
  );
}

/** Points that the partner Dotz hasn't added yet. */
export const onWayToDotz = (customer: Customer) => customer.records('points on their way to Dotz', () => ({ points: 0 }));
const DAYS_TO_DOTZ = 2;

/**
 * Only keeps count of the points on their way; spending them is up to the caller.
 */
export function sendToDotz({ clock }: Bank, customer: Customer, points: number): void {
  const onWay = onWayToDotz(customer);
  onWay.points += points;
  clock.at(DateUtil.addDays(clock.now(), DAYS_TO_DOTZ), () => {
    // Subtracts its own share instead of setting zero, because transfers can overlap: after 1,000
    // today and 500 tomorrow, 500 are still on their way when the first ones arrive.
    onWay.points -= points;
  });
}

/**
 * The programme is checked before the points are spent, so an unknown one costs nothing. The
 * balance shown at the end is read after spending.
 */
function transfer({ bank, customer, params }: JourneyVisit) {
  if (!PARTNERS.includes(params.parceiro)) throw refuse(422, 'Escolha o programa');
  const points = Number(params.pontos);
  spendPoints(customer, points);
  if (params.parceiro === 'Dotz') sendToDotz(bank, customer, points);
  const lines = linesOf({ Para: params.parceiro, 'Pontos que ficaram': price(customer.points) });
  return done('Pontos transferidos', { amount: price(points), lines });
}

/**
 * Only 'n' leads to the introduction. Any other value, or none, opens the list at once.
 */
const start = (visit: JourneyVisit) => (visit.params.onboarding === 'n' ? introduction() : refundables(visit));

/**
 * The keys of screens are the names given to goTo, and those of orders the names given to orderOf.
 * Both journeys have a 'confirm' of their own.
 */
export const journeys: SandboxJourney[] = [
  {
    partnerName,
    serviceName: 'cbac-com-pto',
    start,
    screens: { list: refundables, confirm: confirmation },
    orders: { refund },
  },
  {
    partnerName,
    serviceName: 'transferencia-pontos',
    start: transferForm,
    screens: { confirm: transferConfirmation },
    orders: { transfer },
  },
];

export const menu: MenuEntry[] = [
  {
    group: 'Shopping Kov',
    place: 5,
    text: 'Pontos Pontara',
    description: 'Quantos você tem, e o que eles viram',
    screen: 'Points',
    kinds: ['PF'],
  },
];
