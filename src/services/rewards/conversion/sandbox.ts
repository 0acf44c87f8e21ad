/*
 * Keeps one conversion for each customer and carries it out on the bank's clock. The app's
 * confirmation and the partner's journey both start it through begin, which cancels the earlier
 * schedule before convertLater makes a new one. Each run converts a share of the points, notes
 * what is left and schedules the next run. Ending a conversion cancels the schedule and clears the
 * current terms.
 */
import { DateUtil } from '@/core/date';
import {
  type Account,
  answer,
  type Bank,
  type Customer,
  described,
  type JourneyVisit,
  nextDebit,
  refuse,
  type SandboxJourney,
  savingsOf,
  worthOfPoints,
} from '@/sandbox';
import { onWayToDotz, sendToDotz } from '../points/sandbox';
import {
  codeProductCashback,
  codeProductInvestment,
  confirmAutomaticConversion,
  type Enrolment,
  findConversion,
  type Product,
  zeroValue,
} from './operations';

const { done, linesOf, orderOf, screen } = described;

/**
 * Not one of the codes that the app treats as the bank's own, so choosing it opens the partner's
 * journey below.
 */
const DOTZ = 3;
const products: Product[] = [
  { codigoProduto: codeProductCashback, nomeProduto: 'Cashback na conta', textoProduto: 'R$ 0,02 por ponto' },
  { codigoProduto: codeProductInvestment, nomeProduto: 'Dinheiro na poupança', textoProduto: 'R$ 0,02 por ponto, para render' },
  { codigoProduto: DOTZ, nomeProduto: 'Pontos Dotz', textoProduto: '1 ponto vale 1 Dotz' },
  { codigoProduto: zeroValue, nomeProduto: 'Não converter', textoProduto: 'Os pontos ficam guardados' },
];

interface Enrolled {
  now?: Enrolment;
  /** The points that earlier conversions have left. They stay stored, so only the customer spends them. */
  kept: number;
  /**
   * Cancels the conversion that is scheduled next.
   */
  callOff?(): void;
}

/**
 * The record is shared state: a scheduled run, begin and the answers rely on getting the same
 * object for a customer.
 */
const enrolmentOf = (customer: Customer) => customer.records('conversion of points', (): Enrolled => ({ kept: 0 }));

/** Schedules the next conversion. Each one schedules the following one. */
function convertLater(account: Account, bank: Bank, terms: Enrolment): Date {
  const { owner } = account;
  const date = nextDebit(bank.clock.now(), terms.diaConversao);
  const enrolment = enrolmentOf(owner);
  // Set again at each scheduling, so that callOff refers to the next run and not to one that is
  // over.
  enrolment.callOff = bank.clock.at(date, () => {
    // At 50 per cent, 1000 points convert 500 and keep 500. If 300 more arrive, the next run
    // converts half of those, 150, and keeps 650. The inner limit covers a customer who has spent
    // some of the kept points.
    const points = Math.floor((Math.max(0, owner.points - enrolment.kept) * terms.percentualConversao) / 100);
    if (points > 0) {
      owner.points -= points;
      const to = terms.codigoProduto === codeProductInvestment ? savingsOf(owner)[0] : account;
      const money = { to, amount: worthOfPoints(points), description: 'Conversão de pontos', counterpart: 'Pontara' };
      if (terms.codigoProduto === DOTZ) sendToDotz(bank, owner, points);
      else bank.move(money);
    }
    // Updated even if nothing was converted. If the customer has spent kept points, the lower
    // balance counts from now on, and points earned later convert again.
    enrolment.kept = owner.points;
    convertLater(account, bank, terms);
  });
  return date;
}

/** Replaces an earlier conversion. */
function begin(account: Account, bank: Bank, terms: Enrolment): Date {
  // Refused before anything changes, so an earlier conversion goes on.
  if (terms.percentualConversao > 100) throw refuse(422, 'Escolha até 100% dos pontos');
  const enrolment = enrolmentOf(account.owner);
  // Without this the earlier schedule would go on beside the new one and convert points twice a
  // month.
  enrolment.callOff?.();
  // Another day or product doesn't convert what the customer has kept, but another share is a new decision about all points.
  if (enrolment.now?.percentualConversao !== terms.percentualConversao) enrolment.kept = 0;
  // Set after the comparison above, which needs the earlier terms. After an end there are none, so
  // a new start counts all points again.
  enrolment.now = terms;
  return convertLater(account, bank, terms);
}

export const answers = [
  answer(findConversion, ({ customer }) => {
    const { points } = onWayToDotz(customer);
    const pendenciaDotz = points > 0 ? { quantidadePonto: points } : undefined;
    // The savings product is offered only to customers with a savings account. The confirmation
    // checks the same rule again.
    const listaProduto = products.filter(
      ({ codigoProduto }) => codigoProduto !== codeProductInvestment || savingsOf(customer).length,
    );
    return { listaProduto, adesaoAtual: enrolmentOf(customer).now, pendenciaDotz };
  }),
  answer(confirmAutomaticConversion, ({ customer, account, bank, body }) => {
    if (body.codigoProduto === codeProductInvestment && !savingsOf(customer).length) {
      throw refuse(422, 'Você não tem uma poupança no Kovara');
    }
    // The date goes back to the app, which shows it on the result screen. An end returns no date.
    if (body.codigoProduto !== zeroValue) return { dataPrimeiraConversao: DateUtil.format(begin(account, bank, body)) };
    const enrolment = enrolmentOf(customer);
    enrolment.callOff?.();
    enrolment.now = undefined;
    return { codigoProduto: zeroValue };
  }),
];

/** The journey for converting points to the partner's. */
function switchTexts({ params }: JourneyVisit) {
  const { nomeProduto = 'Pontos Dotz' } = params.productSelect ?? {};
  return screen(
    'IntroVIZ',
    'Conversão automática',
    {
      icon: 'synchronize',
      title: `Converter em ${nomeProduto}?`,
      description: 'Todo dia 10, os pontos que você juntou passam para o programa parceiro.',
    },
    { footerParams: { mainButton: { title: 'Ativar conversão', action: orderOf('enrol') } } },
  );
}

function enrol({ account, bank }: JourneyVisit) {
  // The journey doesn't ask for a share or a day, so these terms must agree with the text on its
  // first screen, which promises day 10.
  const date = begin(account, bank, { codigoProduto: DOTZ, percentualConversao: 100, diaConversao: 10 });
  return done('Conversão ativada', { lines: linesOf({ 'Primeira conversão': DateUtil.format(date) }) });
}

/**
 * The key enrol must match the name that the button's orderOf uses.
 */
export const journeys: SandboxJourney[] = [
  { partnerName: 'consumo-pontos', serviceName: 'conversao-automatica', start: switchTexts, orders: { enrol } },
];
