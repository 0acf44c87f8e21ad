import { DateUtil } from '@/core/date';
import { shift } from '@/core/date/shift';
import {
  type Account,
  ANY,
  answer,
  type Bank,
  type Customer,
  cents,
  type MenuEntry,
  priceOn,
  quote,
  reais,
  refuse,
  wireDay,
} from '@/sandbox';
import { readDay } from '../../shared/format';
import { findItem } from '../register/items/sandbox';
import { propertiesOf } from '../register/land/sandbox';
import { NoteState, NoteType, SINGLE_PAYMENT } from './codes';
import * as notes from './operations';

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
  state: string;
  amount: number;
  issuedOn: Date;
  periodicity: number;
  monthlyRate: number;
  instalments: { due: Date; amount: number; paidOn?: Date }[];
}
type Price = Pick<KeptNote, 'type' | 'amount' | 'periodicity' | 'monthlyRate' | 'instalments'> & { released: number };

const notesOf = (bank: Bank, customer: Customer) =>
  customer.records('rural product notes', (): KeptNote[] =>
    customer.isFarmer && !customer.isNewcomer ? samples(bank.clock.now()) : [],
  );

function samples(today: Date): KeptNote[] {
  const issuedOn = shift(today, -95, 'd');
  const note = (number: number, state: string, terms: notes.SomeTerms): KeptNote => ({
    number,
    state,
    issuedOn,
    commodity: 101,
    ...priced(terms, issuedOn),
  });
  const single = { codigoTipoCedula: NoteType.SINGLE_PAYMENT, codigoTipoTaxa: 1 };
  const inInstalments = note(70_311, NoteState.RELEASED, {
    codigoTipoCedula: NoteType.INSTALMENTS,
    codigoTipoTaxa: 1,
    valorContratoOperacao: 1200,
    quantidadeParcela: 6,
    codigoPeriodicidadePagamento: 1,
    diaVencimentoParcela: 10,
  });
  inInstalments.instalments[0].paidOn = inInstalments.instalments[0].due;
  const maturity = (months: number) => wireDay(shift(today, months, 'M'));
  return [
    inInstalments,
    note(70_312, NoteState.RELEASED, { ...single, valorContratoOperacao: 850, dataVencimentoCedula: maturity(4) }),
    note(70_314, NoteState.ISSUED, { ...single, valorContratoOperacao: 2000, dataVencimentoCedula: maturity(8) }),
    note(70_298, NoteState.SETTLED, { ...single, valorContratoOperacao: 640, dataVencimentoCedula: maturity(1) }),
  ];
}

const isOpen = ({ state }: KeptNote) => state === NoteState.ISSUED || state === NoteState.RELEASED;
const freeOf = (kept: KeptNote[]) => LIMIT.total - kept.filter(isOpen).reduce((sum, { amount }) => sum + amount, 0);

/** Calculates the cost of a note. If the type code is missing, the note is a discounted one. */
function priced(terms: notes.SomeTerms, today: Date): Price {
  const { codigoTipoCedula: type = NoteType.DISCOUNT, codigoTipoTaxa = 1, valorContratoOperacao = 0 } = terms;
  const amount = cents(valorContratoOperacao);
  const monthlyRate = RATES[codigoTipoTaxa];
  if (!(amount > 0) || !monthlyRate) throw refuse(422, 'Reveja o valor e a taxa da cédula');
  if (type === NoteType.INSTALMENTS) {
    const { codigoPeriodicidadePagamento: periodicity = 0, quantidadeParcela: count = 0, diaVencimentoParcela = 0 } = terms;
    const every = MONTHS[periodicity];
    if (!every || count < 2 || diaVencimentoParcela < 1 || diaVencimentoParcela > 28)
      throw refuse(422, 'Reveja as parcelas da cédula');
    const firstDue = shift(today, every * (1 + (terms.quantidadeParcelaCarencia ?? 0)), 'M');
    firstDue.setDate(diaVencimentoParcela);
    const { instalment, dues } = quote({ amount, count, monthlyRate, every, firstDue }, today);
    const instalments = dues.map((due) => ({ due, amount: instalment }));
    return { type, amount, periodicity, monthlyRate, instalments, released: amount };
  }
  const due = readDay(terms.dataVencimentoCedula ?? '');
  if (!(due > today)) throw refuse(422, 'O vencimento deve ser um dia futuro', { errorCode: 'CPR0101' });
  // By then, the harvest must have been sold.
  if (due > shift(today, 18, 'M')) throw refuse(422, 'O vencimento deve ser em até 18 meses', { errorCode: 'CPR0102' });
  const common = { type, amount, periodicity: SINGLE_PAYMENT, monthlyRate };
  if (type === NoteType.DISCOUNT)
    return { ...common, instalments: [{ due, amount }], released: priceOn(today, { amount, due }, monthlyRate) };
  const { total } = quote({ amount, count: 1, monthlyRate, firstDue: due }, today);
  return { ...common, instalments: [{ due, amount: total }], released: amount };
}

/** Checks the customer's request. */
function checked(bank: Bank, customer: Customer, terms: notes.SomeTerms): Price {
  const { listaTabelaImovel = [], quantidadeOcorrenciaImovel, codigoMercadoriaAutorizacao = 0 } = terms;
  const land = propertiesOf(customer).map(({ code }) => code);
  const isOwn = listaTabelaImovel.every(({ codigoImovelProducao }) => land.includes(codigoImovelProducao));
  if (listaTabelaImovel.length === 0 || listaTabelaImovel.length !== quantidadeOcorrenciaImovel || !isOwn)
    throw refuse(422, 'Escolha um imóvel do seu cadastro');
  if (!COMMODITIES.includes(codigoMercadoriaAutorizacao)) throw refuse(422, 'Produto não autorizado');
  const price = priced(terms, bank.clock.now());
  if (price.amount > freeOf(notesOf(bank, customer))) throw refuse(422, 'O valor passa do seu limite disponível');
  return price;
}

const told = ({ released, monthlyRate, instalments }: Price) => ({
  response: {
    valorLiberado: reais(released),
    valorTotalPagamento: reais(instalments.reduce((sum, { amount }) => sum + amount, 0)),
    valorParcela: reais(instalments[0].amount),
    quantidadeParcela: instalments.length,
    percentualJuroMensal: monthlyRate,
    dataVencimentoPrimeiraParcela: wireDay(instalments[0].due),
    dataVencimentoCedula: wireDay(instalments[instalments.length - 1].due),
  },
});

function issue(bank: Bank, customer: Customer, account: Account, terms: notes.SomeTerms): KeptNote {
  const { released, ...price } = checked(bank, customer, terms);
  const counter = bank.records('rural note numbers', () => ({ last: 70_400 }));
  const issuedOn = bank.clock.now();
  const commodity = terms.codigoMercadoriaAutorizacao ?? 0;
  const note: KeptNote = { number: ++counter.last, state: NoteState.ISSUED, commodity, issuedOn, ...price };
  notesOf(bank, customer).unshift(note);
  bank.clock.at(new Date(issuedOn.getTime() + SECONDS_TO_RELEASE * 1000), () => {
    if (note.state !== NoteState.ISSUED) return;
    note.state = NoteState.RELEASED;
    bank.move({ to: account, amount: released, description: 'Cédula de produto rural' });
  });
  return note;
}

function find(bank: Bank, customer: Customer, number: number, state?: string): KeptNote {
  const found = notesOf(bank, customer).find((note) => note.number === Number(number));
  if (!found) throw refuse(404, 'Cédula não encontrada');
  if (state && found.state !== state) throw refuse(422, 'A situação desta cédula mudou');
  return found;
}

const listed = (note: KeptNote): notes.ListedNote => ({
  codigoContratoOperacao: note.number,
  textoEstadoCedula: note.state,
  codigoTipoCedula: note.type,
  nomeMercadoria: findItem(note.commodity).name,
  valorContratoOperacao: reais(note.amount),
  dataVencimentoCedula: wireDay(note.instalments[note.instalments.length - 1].due),
});

const isoDay = (date: Date) => DateUtil.format(date, 'YYYY-MM-DD');
const openOf = ({ instalments }: KeptNote) => instalments.filter(({ paidOn }) => !paidOn);
const settlementOf = (note: KeptNote, today: Date) =>
  openOf(note).reduce((sum, instalment) => sum + priceOn(today, instalment, note.monthlyRate), 0);

export const answers = [
  answer(notes.consultarLimiteOperacional, ({ bank, customer }) => {
    if (!customer.isFarmer) return { response: {} };
    return {
      response: {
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
      },
    };
  }),
  answer(notes.ACTION_CDR_SIMULAR_CEDULA_CAPITALIZADA, ({ bank, customer, body }) => told(checked(bank, customer, body)), {
    fields: { numeroLimiteOperacionalCliente: LIMIT.number, quantidadeParcelaCarencia: ANY },
  }),
  answer(notes.ACTION_CDR_SIMULAR_PAGAMENTO_UNICO, ({ bank, customer, body }) => told(checked(bank, customer, body)), {
    fields: { numeroLimiteOperacionalCliente: LIMIT.number, codigoTipoTaxa: ANY },
  }),
  answer(notes.ACTION_CDR_CALCULAR_CEDULA_DESCONTO, ({ bank, customer, body }) => told(checked(bank, customer, body)), {
    fields: { numeroLimiteOperacionalCliente: LIMIT.number },
  }),
  answer(
    notes.ACTION_CDR_CONTRATAR_CPR_CANAIS,
    ({ bank, customer, account, body }) => ({
      response: { codigoContratoOperacao: issue(bank, customer, account, body).number },
    }),
    { fields: { numeroLimiteOperacionalCliente: LIMIT.number, codigoTipoCedula: ANY } },
  ),
  answer(
    notes.listarCPRCliente,
    ({ bank, customer }) => ({ response: { listaTabelaOcorrencia: notesOf(bank, customer).map(listed) } }),
    { fields: { numeroLimiteOperacionalCliente: LIMIT.number } },
  ),
  answer(notes.consultarCPR, ({ bank, customer, body }) => {
    const note = find(bank, customer, body.codigoContratoOperacao);
    const today = bank.clock.now();
    return {
      response: {
        ...listed(note),
        dataEmissaoCedula: wireDay(note.issuedOn),
        codigoPeriodicidadePagamento: note.periodicity,
        dataVencimento: wireDay(note.instalments[note.instalments.length - 1].due),
        listaParcela: note.instalments.map(({ due, amount, paidOn }, place) => ({
          numeroParcela: place + 1,
          valorParcelaSubcontrato: reais(amount),
          dataVencimentoParcelaSubcontrato: isoDay(due),
          textoEstadoParcela: paidOn ? 'Liquidada' : due < today ? 'Vencida' : 'A vencer',
          dataLiquidacaoParcelaSubcontrato: paidOn && isoDay(paidOn),
        })),
      },
    };
  }),
  answer(notes.simularLiquidacaoCPR, ({ bank, customer, body }) => {
    const note = find(bank, customer, body.codigoContratoOperacao);
    if (note.state !== NoteState.RELEASED) return { response: {} };
    return { response: { valorTotalLiquidacao: reais(settlementOf(note, bank.clock.now())) } };
  }),
  answer(notes.liquidarCPR, ({ bank, customer, account, body }) => {
    const note = find(bank, customer, body.codigoContratoOperacao, NoteState.RELEASED);
    const today = bank.clock.now();
    const amount = settlementOf(note, today);
    if (cents(body.valorTotalLiquidacao) !== amount) throw refuse(422, 'O valor da liquidação mudou. Simule de novo.');
    bank.move({ from: account, amount, description: 'Liquidação de cédula rural' });
    for (const instalment of openOf(note)) instalment.paidOn = today;
    note.state = NoteState.SETTLED;
    return { response: { valorTotalLiquidacao: reais(amount) } };
  }),
  answer(notes.cancelarCPR, ({ bank, customer, body }) => {
    find(bank, customer, body.codigoContratoOperacao, NoteState.ISSUED).state = NoteState.CANCELLED;
    const now = bank.clock.now();
    return { response: { dataCancelamento: wireDay(now), horaCancelamento: DateUtil.format(now, 'HH:mm') } };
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
