/*
 * Plays the bank and the fund for the FGTS credit lines. It works out which June withdrawals are
 * still free, quotes a loan that they can repay, and answers the operations with the result. A
 * simulation notes the instalment it told the session, and `lend` compares it with a new quote, so
 * simulating has to come before signing. Advanced withdrawals aren't recorded separately: they are
 * read from the open instalments of the customer's loans.
 */
import { shift } from '@/core/date/shift';
import { inReais } from '@/core/text';
import {
  ANY,
  answer,
  type Customer,
  checkTold,
  effectiveCostOf,
  FUND_DEDUCTION,
  freeInFund,
  isTaken,
  type LoanTerms,
  noteTold,
  openInstalments,
  partOf,
  quote,
  reais,
  refuse,
  type Session,
  wireDay,
} from '@/sandbox';
import { receive, received } from '../contracting/back-end/sandbox';
import { CreditType, CreditLineCodes as Line } from '../lines/codes';
import { isHolder, type Lending, lendToAccount, offerLines, runningOn, type SampleLine } from '../lines/sandbox';
import * as operations from './operations';
import { FgtsAnticipationStatusCodes } from './texts';

/** In cents. Everyone can withdraw this amount every June, while there is enough in the fund. */
const WITHDRAWAL = 185_000;
const MOST_YEARS = 10;
/**
 * One instalment every twelve months, in step with the yearly withdrawals.
 */
const TERMS = { monthlyRate: 1.29, every: 12, isTaxed: true };

/**
 * Each instalment carries its contract, so that the lists of instalments and contracts in the
 * answer keep the same order.
 */
const anticipatedOf = ({ loans }: Customer) =>
  loans
    .filter(({ line }) => line.code === Line.ANTECIPE)
    .flatMap((loan) => openInstalments(loan).map((instalment) => ({ ...instalment, contract: loan.contract })));

/** The dates of future withdrawals that haven't been advanced yet. */
function freeYears(customer: Customer, today: Date): Date[] {
  // Months count from 0, so 5 is June.
  const june = new Date(today.getFullYear(), 5, 1);
  // This year's June only counts if it is more than a month away. On 20 April it does, because 1
  // June is after 20 May; on 10 May it doesn't, and the next year's June comes first.
  const next = june > shift(today, 1, 'M') ? june : shift(june, 1, 'y');
  // The 0 covers customers who have advanced nothing, so that every year is later.
  const last = Math.max(0, ...anticipatedOf(customer).map(({ due }) => due.getFullYear()));
  const years = Array.from({ length: MOST_YEARS }, (_, passed) => shift(next, passed, 'y'));
  // Two limits apply in turn. If 2027 to 2029 are advanced, the years from 2030 remain; if the
  // fund then has 600,000 cents free, that covers three withdrawals of 185,000, which leaves 2030
  // to 2032.
  return years.filter((day) => day.getFullYear() > last).slice(0, Math.floor(freeInFund(customer) / WITHDRAWAL));
}

const instalmentOn = (due: Date, amount: number) => ({
  anoParcelaFgts: due.getFullYear(),
  valorParcela: reais(amount),
  dataVencimentoParcela: wireDay(due),
});

/**
 * Serves as the key for noting and checking the told instalment. Both sides must build it here, or
 * the check wouldn't find what was noted.
 */
const aboutAdvance = ({ amount, count }: Pick<LoanTerms, 'amount' | 'count'>) => `advance of ${amount} for ${count} years`;

/** The amount lent for these withdrawals, in whole reais. */
function simulation(session: Session, days: Date[], today: Date): operations.FgtsSimulation {
  // A trial loan of 1,000,000 cents shows what instalment such an amount costs, and the amount is
  // then scaled to fit one withdrawal. If the trial instalment were 410,000, then 1,000,000 ×
  // 185,000 / 410,000 gives about 451,219, which is rounded down to 451,200 cents. Rounding up
  // could push the instalment above the withdrawal, which `lend` refuses.
  const trial = { ...TERMS, amount: 1_000_000, count: days.length, firstDue: days[0] };
  const terms = { ...trial, amount: Math.floor(partOf(trial.amount, WITHDRAWAL, quote(trial, today).instalment) / 100) * 100 };
  const [{ instalment }, { yearly }] = [quote(terms, today), effectiveCostOf(terms, today)];
  noteTold(session, aboutAdvance(terms), instalment);
  return {
    valorSolicitado: reais(terms.amount),
    percentualJuroMensal: terms.monthlyRate,
    listaParcela: days.map((due) => ({ ...instalmentOn(due, instalment), valorEfetivoAnual: yearly })),
  };
}

/** The fund pays the withdrawals directly to the bank. */
function lend(lending: Lending) {
  const { bank, customer, session, terms } = lending;
  const { instalment } = quote(terms, bank.clock.now());
  // Counted again at the signature, since time may have passed or another advance may have used
  // some years.
  const isFree = terms.count <= freeYears(customer, bank.clock.now()).length;
  if (!isFree || instalment > WITHDRAWAL) throw refuse(422, 'Saldo do FGTS insuficiente');
  checkTold(session, aboutAdvance(terms), instalment, 'O custo da antecipação mudou', 'Volte e simule de novo.');
  return lendToAccount(lending);
}

/** Whoever has never had an employer has no such fund. What was used to repay a home, for example, can't be advanced. */
const line = (code: number, isFor: (customer: Customer) => boolean): SampleLine => ({
  ...TERMS,
  code,
  name: 'Antecipação do FGTS',
  isOpenTo: (customer) => isFor(customer) && customer.fund.length > 0,
  deduction: FUND_DEDUCTION,
  counts: [1, MOST_YEARS],
  // Only whole withdrawals count: with 800,000 cents free, four of them fit, which adds 740,000 to
  // what is already running on this line.
  limit: (customer) =>
    runningOn(customer, code) + WITHDRAWAL * Math.min(MOST_YEARS, Math.floor(freeInFund(customer) / WITHDRAWAL)),
  record(today, customer) {
    // The earliest and latest first dates are the same day, so the customer can't choose another
    // one. Without a free year, today fills the field.
    const day = wireDay(freeYears(customer, today)[0] ?? today);
    return { codigoTipoCredito: CreditType.ANTECIPE, dataMinimoPrimeiroParcela: day, dataMaximoPrimeiroParcela: day };
  },
  lend,
});
offerLines(
  line(Line.ANTECIPE, isHolder),
  line(Line.ANTECIPE_NC, ({ mode }) => mode === 'NC'),
);

export const answers = [
  answer(operations.consultarRegistrosAntecipacaoCreditoFgtsCloudV1, ({ customer, bank, session }) => {
    // The holders of the joint account haven't opted for yearly withdrawals.
    if (customer.users.length > 1) return { codigoRetorno: FgtsAnticipationStatusCodes.SEM_ADESAO_FGTS };
    // Three free days lead to three simulations: for the first day, for the first two and for all
    // three. Each one is noted for the session, so the customer can sign for any of them.
    const [days, anticipated] = [freeYears(customer, bank.clock.now()), anticipatedOf(customer)];
    return {
      simulacoes: days.map((_, place) => simulation(session, days.slice(0, place + 1), bank.clock.now())),
      parcelasAntecipadas: anticipated.map(({ due, amount }) => instalmentOn(due, amount)),
      contratos: anticipated.map(({ contract }) => contract),
    };
  }),
  answer(
    operations.simularAnosFgtsOperacaoTeto,
    ({ customer, bank, session }) => {
      const days = freeYears(customer, bank.clock.now());
      // `simulation` needs a first date, so an empty list has to be refused before it.
      if (days.length === 0) throw refuse(422, 'Não há saques disponíveis');
      return simulation(session, days, bank.clock.now());
    },
    { fields: { codigoLinhaCredito: ANY } },
  ),
  answer(operations.registrarPropostaContratacaoAntecipacaoFgtsCloudV1, ({ bank, customer, body }) =>
    receive({ bank, customer, body }),
  ),
  answer(operations.acolherOperacaoFgtsTeto, ({ bank, customer, body }) => {
    // The ceiling operation answers with the same two values under other names.
    const { numeroPropostaContratoCredito: numeroProposta, numeroProtocoloAtendimento } = receive({ bank, customer, body });
    return { numeroProposta, codigoProtocoloAtendimento: numeroProtocoloAtendimento };
  }),
  answer(operations.consultarComprovantesFgtsTeto, ({ asker, customer, body: { numeroProposta } }) => {
    const proposal = received({ customer, body: { numeroPropostaContratoCredito: numeroProposta } });
    const { body } = proposal;
    return {
      textosComprovante: [
        'ANTECIPAÇÃO DO SAQUE ANIVERSÁRIO',
        `Proposta: ${numeroProposta}`,
        `Cliente: ${asker.name}`,
        `Valor: ${inReais(body.valorSolicitado)}`,
        `Saques: ${body.quantidadeParcela}`,
        `Situação: ${isTaken(customer, proposal) ? 'aprovada' : 'aguardando assinatura'}`,
      ],
    };
  }),
];
