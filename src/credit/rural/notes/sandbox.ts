/*
 * Plays the bank's part for rural notes: it prices, issues, lists, settles and cancels them. Each
 * customer has one list of kept notes, and a note's state is worked out from its loan and its
 * cancellation mark, never stored. Simulations and orders pass the same checks and pricing. A
 * simulation records the figures told in the session, and an order is refused if its own figures
 * differ. Once issued, a note waits for the clock, which lends the money and pays it out; from
 * then on the loan decides what is owed.
 */
import { DateUtil, daysLate } from '@/core/date';
import { shift } from '@/core/date/shift';
import {
  ANY,
  answer,
  type Bank,
  type Customer,
  type CustomerVisit,
  cents,
  checkArrears,
  checkTold,
  debtOf,
  type Instalment,
  isRunning,
  type Loan,
  type LoanTerms,
  type MenuEntry,
  noteTold,
  priceOn,
  quote,
  RURAL_NOTE_LINE,
  reais,
  refuse,
  wireDay,
} from '@/sandbox';
import { findItem } from '../register/items/sandbox';
import { propertiesOf } from '../register/land/sandbox';
import { NoteState, NoteType, SINGLE_PAYMENT } from './codes';
import * as notes from './operations';

/**
 * The total is in cents, so R$ 150.000,00, and all open notes share it.
 */
const LIMIT = { number: 900_118, total: 15_000_000 };
/** Soya, maize and coffee. */
const COMMODITIES = [101, 102, 103];
/** In per cent per month, by type of rate. Discounted notes always use type 1. */
const RATES: Record<number, number> = { 1: 1.12, 2: 0.98 };
/** The months between two instalments, by the code for their frequency. */
const MONTHS: Record<number, number> = { 1: 1, 2: 6, 3: 12 };
const SECONDS_TO_RELEASE = 30;

/** Amounts are in cents. */
interface KeptNote {
  number: number;
  type: number;
  commodity: number;
  issuedOn: Date;
  periodicity: number;
  /** What the customer will owe once the note has been released. */
  terms: Priced;
  /**
   * Set by the customer's order, or by the clock for the waiting sample. It outweighs the loan in
   * `stateOf`.
   */
  isCancelled?: boolean;
  /** Set when the note has been released. */
  loan?: Loan;
}
/** `faceValue` is only set if the customer receives less than the note is worth. */
type Priced = Pick<LoanTerms, 'amount' | 'count' | 'monthlyRate' | 'every' | 'firstDue' | 'faceValue'>;
/**
 * The part of a note that follows from its terms. `issue` adds the number, the product and the
 * date.
 */
type Price = Pick<KeptNote, 'type' | 'periodicity' | 'terms'>;

/**
 * Farmers who aren't newcomers start with samples, others with nothing. `issue` adds to this same
 * list, so callers must not be given a copy.
 */
const notesOf = (bank: Bank, customer: Customer) =>
  customer.records('rural product notes', (): KeptNote[] =>
    customer.isFarmer && !customer.isNewcomer ? samples(bank, customer) : [],
  );

/** Released notes are among the customer's loans. Another one waits, and is cancelled if it isn't released today. */
function samples({ clock }: Bank, { loans }: Customer): KeptNote[] {
  const today = clock.now();
  const issued = { codigoTipoCedula: NoteType.SINGLE_PAYMENT, codigoTipoTaxa: 1, valorContratoOperacao: 2000 };
  const dataVencimentoCedula = wireDay(shift(today, 8, 'M'));
  const price = priced({ ...issued, dataVencimentoCedula }, today);
  // The number lies below 70400, after which `issue` starts counting, so the two can't clash.
  const waiting: KeptNote = { number: 70_314, commodity: 101, issuedOn: today, ...price };
  clock.at(shift(today, 1, 'd'), () => {
    waiting.isCancelled = true;
  });
  // A loan has all the fields of `Priced`, so it serves as its note's terms too. Samples with
  // several instalments count as monthly, by frequency code 1.
  return [
    ...loans
      .filter(({ line }) => line.code === RURAL_NOTE_LINE)
      .map((loan) => ({
        number: Number(loan.reference),
        commodity: 101,
        issuedOn: loan.date,
        type: loan.count > 1 ? NoteType.INSTALMENTS : NoteType.SINGLE_PAYMENT,
        periodicity: loan.count > 1 ? 1 : SINGLE_PAYMENT,
        terms: loan,
        loan,
      })),
    waiting,
  ];
}

/**
 * The order of the questions matters: a cancelled note has no loan either, and would pass for an
 * issued one if that came first.
 */
const stateOf = ({ isCancelled, loan }: KeptNote) =>
  isCancelled ? NoteState.CANCELLED : !loan ? NoteState.ISSUED : isRunning(loan) ? NoteState.RELEASED : NoteState.SETTLED;
/**
 * For a discounted note this is the face value and not the smaller amount paid out. The limit and
 * the list both go by it.
 */
const worthOf = ({ amount, faceValue = amount }: Priced) => faceValue;
/**
 * Before the release, the dates and amounts come from a quote as of the day of issue. Afterwards
 * the loan's own instalments count, as only they know what has been paid.
 */
const instalmentsOf = ({ loan, terms, issuedOn }: KeptNote): Pick<Instalment, 'due' | 'amount' | 'paidOn'>[] => {
  const { dues, instalment: amount } = quote(terms, issuedOn);
  return loan?.instalments ?? dues.map((due) => ({ due, amount }));
};
/**
 * The due date of the last instalment, or the date of issue if there are none.
 */
const endOf = (note: KeptNote) => instalmentsOf(note).at(-1)?.due ?? note.issuedOn;

const isOpen = (note: KeptNote) => stateOf(note) === NoteState.ISSUED || stateOf(note) === NoteState.RELEASED;
/**
 * Settled and cancelled notes give their share back. Open notes of R$ 2.000,00 and R$ 10.000,00
 * leave R$ 138.000,00 of the limit.
 */
const freeOf = (kept: KeptNote[]) => LIMIT.total - kept.filter(isOpen).reduce((sum, { terms }) => sum + worthOf(terms), 0);

/** Calculates the cost of a note. If the type code is missing, the note is a discounted one. */
function priced(terms: notes.SomeTerms, today: Date): Price {
  const { codigoTipoCedula: type = NoteType.DISCOUNT, codigoTipoTaxa = 1, valorContratoOperacao = 0 } = terms;
  const amount = cents(valorContratoOperacao);
  const monthlyRate = RATES[codigoTipoTaxa];
  // Put as a negation so that NaN is refused too, which `amount <= 0` would let through. A rate
  // type that isn't in `RATES` ends here as well.
  if (!(amount > 0) || !monthlyRate) throw refuse(422, 'Reveja o valor e a taxa da cédula');
  if (type === NoteType.INSTALMENTS) {
    const { codigoPeriodicidadePagamento: periodicity = 0, quantidadeParcela: count = 0, diaVencimentoParcela = 0 } = terms;
    // Undefined for a missing or unknown frequency, which the next check refuses along with a
    // wrong number of instalments.
    const every = MONTHS[periodicity];
    const grace = terms.quantidadeParcelaCarencia ?? 0;
    if (!every || count < 2 || count > 60) throw refuse(422, 'A cédula pode ter de 2 a 60 parcelas');
    if (grace < 0 || grace > 12) throw refuse(422, 'A carência pode ser de até 12 parcelas');
    // Every month has a day 28, so setting the day below can't spill over into the next month.
    if (diaVencimentoParcela < 1 || diaVencimentoParcela > 28) throw refuse(422, 'Escolha um vencimento do dia 1 ao dia 28');
    // Grace is counted in instalments, not months. From 10 January 2027, half-yearly instalments
    // with a grace of 1 give 6 * (1 + 1) = 12 months, so January 2028. The chosen day then
    // replaces the 10th, which can make the first period a little shorter or longer.
    const firstDue = shift(today, every * (1 + grace), 'M');
    firstDue.setDate(diaVencimentoParcela);
    return { type, periodicity, terms: { amount, count, monthlyRate, every, firstDue } };
  }
  const due = DateUtil.newDate(terms.dataVencimentoCedula ?? '');
  // An invalid date fails every comparison, so the negation refuses it along with today and past
  // days.
  if (!(due > today)) throw refuse(422, 'O vencimento deve ser um dia futuro', { errorCode: 'CPR0101' });
  // By then, the harvest must have been sold.
  if (due > shift(today, 18, 'M')) throw refuse(422, 'O vencimento deve ser em até 18 meses', { errorCode: 'CPR0102' });
  const once = { count: 1, monthlyRate, firstDue: due };
  // The requested value is what the customer owes at the end. What is paid out is its price today,
  // so the same note pays more as its due date comes closer.
  const discounted = { ...once, amount: priceOn(today, { amount, due }, monthlyRate), faceValue: amount };
  // Any type other than instalments or discount is priced as a single payment, where the requested
  // value is paid out in full.
  return { type, periodicity: SINGLE_PAYMENT, terms: type === NoteType.DISCOUNT ? discounted : { ...once, amount } };
}

/** Checks the customer's request. */
function checked(bank: Bank, customer: Customer, terms: notes.SomeTerms): Price {
  const { listaTabelaImovel = [], quantidadeOcorrenciaImovel, codigoMercadoriaAutorizacao = 0 } = terms;
  const land = propertiesOf(customer).map(({ code }) => code);
  const isOwn = listaTabelaImovel.every(({ codigoImovelProducao }) => land.includes(codigoImovelProducao));
  // `every` is true for an empty list, so the length needs its own check. The stated count must
  // also match the list.
  if (listaTabelaImovel.length === 0 || listaTabelaImovel.length !== quantidadeOcorrenciaImovel || !isOwn)
    throw refuse(422, 'Escolha um imóvel do seu cadastro');
  if (!COMMODITIES.includes(codigoMercadoriaAutorizacao)) throw refuse(422, 'Produto não autorizado');
  checkArrears(customer, bank.clock.now());
  const price = priced(terms, bank.clock.now());
  // Compares the face value with what is free before this note is added, so a note may use up the
  // limit exactly.
  if (worthOf(price.terms) > freeOf(notesOf(bank, customer))) throw refuse(422, 'O valor passa do seu limite disponível');
  return price;
}

function figuresOf(bank: Bank, { terms }: Price) {
  // Quoted as of now, so the same terms can give other figures on a later day. `issue` relies on
  // this to notice an outdated price.
  const { instalment, total, dues } = quote(terms, bank.clock.now());
  return {
    valorLiberado: reais(terms.amount),
    valorTotalPagamento: reais(total),
    valorParcela: reais(instalment),
    quantidadeParcela: terms.count,
    percentualJuroMensal: terms.monthlyRate,
    dataVencimentoPrimeiraParcela: wireDay(dues[0]),
    dataVencimentoCedula: wireDay(dues[dues.length - 1]),
  };
}

/** The simulation and the order have different fields, so only those count that decide about the price. */
const nameOf = (wish: notes.SomeTerms, { type, periodicity, terms }: Price) =>
  `rural note ${[
    type,
    periodicity,
    worthOf(terms),
    terms.count,
    terms.monthlyRate,
    wish.dataVencimentoCedula,
    wish.diaVencimentoParcela,
    wish.quantidadeParcelaCarencia,
  ]}`;

function simulate({ bank, customer, session, body }: CustomerVisit<notes.SomeTerms>) {
  const price = checked(bank, customer, body);
  const figures = figuresOf(bank, price);
  // Kept under a name made from the price's terms, by which `issue` finds the figures again.
  noteTold(session, nameOf(body, price), figures);
  return figures;
}

function issue({ bank, customer, account, session, body: terms }: CustomerVisit<notes.SomeTerms>): KeptNote {
  const price = checked(bank, customer, terms);
  // Comes before anything is changed, so an order at an outdated price leaves no trace.
  checkTold(session, nameOf(terms, price), figuresOf(bank, price), 'O valor da cédula mudou', 'Volte e simule de novo.');
  // The counter belongs to the bank and not to the customer, so numbers are unique among all
  // customers. The first new note gets 70401.
  const counter = bank.records('rural note numbers', () => ({ last: 70_400 }));
  const issuedOn = bank.clock.now();
  const commodity = terms.codigoMercadoriaAutorizacao ?? 0;
  const note: KeptNote = { number: counter.last + 1, commodity, issuedOn, ...price };
  // What makes two notes the same: product, type, face value, day of issue and last due date. The
  // rate and the number of instalments don't count.
  const factsOf = (each: KeptNote) =>
    [each.commodity, each.type, worthOf(each.terms), wireDay(each.issuedOn), wireDay(endOf(each))].join(' ');
  // Catches an order that is sent twice. Only open notes are compared, so after a cancellation the
  // same note can be issued again on the same day.
  const isKnown = notesOf(bank, customer).some((each) => isOpen(each) && factsOf(each) === factsOf(note));
  if (isKnown) throw refuse(409, 'Esta cédula já foi emitida hoje', { providencia: 'Ela está em “Minhas cédulas”.' });
  // The number is only used up here, so a refused duplicate leaves no gap.
  counter.last = note.number;
  // Puts the newest note first in the customer's list.
  notesOf(bank, customer).unshift(note);
  bank.clock.at(new Date(issuedOn.getTime() + SECONDS_TO_RELEASE * 1000), () => {
    // The customer may have cancelled within the 30 seconds. Then there must be neither a loan nor
    // a payment.
    if (note.isCancelled) return;
    const line = { code: RURAL_NOTE_LINE, name: 'Cédula de produto rural' };
    const contract = String(note.number);
    const signed = { ...note.terms, signedOn: issuedOn, owner: customer, account, line, contract, reference: contract };
    // Setting the loan is what makes the note released. From here on it can be settled but no
    // longer cancelled.
    note.loan = bank.lend(signed);
    // For a discounted note this is less than the face value.
    const { amount } = note.loan;
    bank.move({ to: account, amount, description: line.name, reference: contract });
  });
  return note;
}

/**
 * Looks only among the customer's own notes. With a `state`, the note must also be in it, which is
 * how orders notice that something has changed since the customer opened the screen.
 */
function find(bank: Bank, customer: Customer, number: number, state?: string): KeptNote {
  const found = notesOf(bank, customer).find((note) => note.number === Number(number));
  if (!found) throw refuse(404, 'Cédula não encontrada');
  if (state && stateOf(found) !== state) throw refuse(422, 'A situação desta cédula mudou');
  return found;
}

const listed = (note: KeptNote): notes.ListedNote => ({
  codigoContratoOperacao: note.number,
  textoEstadoCedula: stateOf(note),
  codigoTipoCedula: note.type,
  nomeMercadoria: findItem(note.commodity).name,
  valorContratoOperacao: reais(worthOf(note.terms)),
  dataVencimentoCedula: wireDay(endOf(note)),
});

/**
 * The three simulations share one function, because the type code, or its absence, tells `priced`
 * what to calculate.
 */
export const answers = [
  answer(notes.consultarLimiteOperacional, ({ bank, customer }) => {
    if (!customer.isFarmer) return {};
    return {
      numeroLimiteOperacionalCliente: LIMIT.number,
      valorLimiteOperacional: reais(LIMIT.total),
      valorLimiteDisponivel: reais(freeOf(notesOf(bank, customer))),
      listaMercadoria: COMMODITIES.map((code) => ({
        codigoMercadoriaAutorizacao: code,
        nomeMercadoria: findItem(code).name,
      })),
      listaTabelaImovel: propertiesOf(customer).map(({ code, name, city }) => ({
        codigoImovelProducao: code,
        nomeImovel: name,
        nomeMunicipio: city.name,
      })),
    };
  }),
  answer(notes.ACTION_CDR_SIMULAR_CEDULA_CAPITALIZADA, simulate, {
    fields: { numeroLimiteOperacionalCliente: LIMIT.number, quantidadeParcelaCarencia: ANY },
  }),
  answer(notes.ACTION_CDR_SIMULAR_PAGAMENTO_UNICO, simulate, {
    fields: { numeroLimiteOperacionalCliente: LIMIT.number, codigoTipoTaxa: ANY },
  }),
  answer(notes.ACTION_CDR_CALCULAR_CEDULA_DESCONTO, simulate, {
    fields: { numeroLimiteOperacionalCliente: LIMIT.number },
  }),
  answer(notes.ACTION_CDR_CONTRATAR_CPR_CANAIS, (visit) => ({ codigoContratoOperacao: issue(visit).number }), {
    fields: { numeroLimiteOperacionalCliente: LIMIT.number, codigoTipoCedula: ANY },
  }),
  answer(notes.listarCPRCliente, ({ bank, customer }) => ({ listaTabelaOcorrencia: notesOf(bank, customer).map(listed) }), {
    fields: { numeroLimiteOperacionalCliente: LIMIT.number },
  }),
  answer(notes.consultarCPR, ({ bank, customer, body }) => {
    const note = find(bank, customer, body.codigoContratoOperacao);
    const today = bank.clock.now();
    // Both due dates are that of the last instalment. In the list, a paid instalment counts as
    // settled even if it was late, because payment is checked first.
    return {
      dataEmissaoCedula: wireDay(note.issuedOn),
      codigoPeriodicidadePagamento: note.periodicity,
      dataVencimentoCedula: wireDay(endOf(note)),
      dataVencimento: wireDay(endOf(note)),
      listaParcela: instalmentsOf(note).map(({ due, amount, paidOn }, place) => ({
        numeroParcela: place + 1,
        valorParcelaSubcontrato: reais(amount),
        dataVencimentoParcelaSubcontrato: DateUtil.format(due, 'YYYY-MM-DD'),
        textoEstadoParcela: paidOn ? 'Liquidada' : daysLate(due, today) > 0 ? 'Vencida' : 'A vencer',
        dataLiquidacaoParcelaSubcontrato: paidOn && DateUtil.format(paidOn, 'YYYY-MM-DD'),
      })),
    };
  }),
  answer(notes.simularLiquidacaoCPR, ({ bank, customer, body }) => {
    const note = find(bank, customer, body.codigoContratoOperacao);
    // An empty answer and not a refusal: `openSettlement` takes the missing price to mean that the
    // note can't be settled now.
    if (!note.loan || !isRunning(note.loan)) return {};
    return { valorTotalLiquidacao: reais(debtOf(note.loan, bank.clock.now())) };
  }),
  answer(notes.liquidarCPR, ({ bank, customer, account, body }) => {
    // A released note has a loan by definition of `stateOf`, so the cast holds as long as that
    // state is demanded here.
    const loan = find(bank, customer, body.codigoContratoOperacao, NoteState.RELEASED).loan as Loan;
    const amount = debtOf(loan, bank.clock.now());
    // The debt is worked out again and compared in whole cents, so a price simulated earlier is
    // refused once the debt has changed.
    if (cents(body.valorTotalLiquidacao) !== amount) throw refuse(422, 'O valor da liquidação mudou. Simule de novo.');
    // The note itself needs no mark: it counts as settled as soon as its loan is no longer
    // running.
    bank.repay({ loan, from: account, amount });
    return { valorTotalLiquidacao: reais(amount) };
  }),
  answer(notes.cancelarCPR, ({ bank, customer, body }) => {
    // Only an issued note qualifies. The mark also stops the release that is still waiting on the
    // clock.
    find(bank, customer, body.codigoContratoOperacao, NoteState.ISSUED).isCancelled = true;
    const now = bank.clock.now();
    return { dataCancelamento: wireDay(now), horaCancelamento: DateUtil.format(now, 'HH:mm') };
  }),
];

export const menu: MenuEntry[] = [
  {
    group: 'Agronegócio',
    place: 40,
    text: 'Cédula de produto rural',
    description: 'Emitir, acompanhar e liquidar cédulas',
    screen: 'RuralProductNotes',
  },
];
