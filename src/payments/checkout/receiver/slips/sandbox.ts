/*
 * Plays the bank's side of the slip operations in the sandbox. Each customer has a list of issued
 * slips, where the terms as the issuer gave them stand beside an entry in the sandbox's register,
 * through which the slip is paid. `pricing` translates terms into register conditions, and has to
 * run again whenever the terms change. A slip's state is never stored as a code but worked out
 * from the entry, the due date and the bank's clock. Protest is planned on that clock and checks
 * the state again when its day comes.
 */
import { DateUtil, daysLate } from '@/core/date';
import {
  ANY,
  answer,
  type Bank,
  businesses,
  CATEGORIES,
  type Customer,
  cents,
  dayText,
  drawPdf,
  type MenuEntry,
  notify,
  reais,
  refuse,
  type Slip,
  sentence,
  sumOf,
  writeMoney,
} from '@/sandbox';
import { agreedFee, agreementsOf, billCovenantOf, chargeFee } from '../../../agreements/sandbox';
import { billDocument } from '../../../bills/sandbox';
import { DATE_FORMAT_WITH_DOTS as DOTS, daysAfter } from '../shared/days';
import * as operations from './operations';

export const menu: MenuEntry[] = [
  {
    group: 'Serviços',
    kinds: ['PJ'],
    text: 'Boletos de cobrança',
    description: 'Emitir, alterar e cancelar',
    screen: 'CovenantSummary',
  },
];

const { NOT_PAID, EXPIRATION, PAID, CANCELLED } = operations.STATUS_CODE;

/**
 * These names also select the fee in `agreedFee` and `chargeFee`, so the fee shown and the fee
 * charged must use the same one.
 */
const [PAYMENT, CANCELLATION, PROTEST] = ['Boleto pago', 'Baixa de boleto', 'Envio a protesto'];

interface Issued {
  /**
   * The contract number followed by the slip's place in the list, as `issue` builds it.
   */
  number: string;
  terms: operations.NewBill;
  /** The entry in the sandbox's register of slips, where it is paid. */
  slip: Slip;
  /** Set while the slip will go to protest, or its payer to the register of debtors. */
  callOff?(): void;
  /** The slip has gone to protest, or its payer to the register. A later change of the slip doesn't repeat that. */
  isHandedOver?: boolean;
}

/** Converts the conditions for the register of slips. */
function pricing(issuer: Customer, terms: operations.NewBill) {
  const amount = cents(terms.valorOriginalTituloCobranca);
  // Expresses an amount as a percentage of the slip, because the register takes fine and interest
  // as percentages: 5 reais of 250 are 500 / 25000 * 100 = 2.
  const share = (value = 0) => (cents(value) / amount) * 100;
  // A fixed amount wins over a percentage, which is rounded to whole cents: 2.5 percent of 9999
  // cents is 249.975, so 250.
  const discount = cents(terms.valorDescontoTitulo ?? 0) || Math.round((amount * (terms.percentualDescontoTitulo ?? 0)) / 100);
  const rebate = cents(terms.valorAbatimentoTitulo ?? 0);
  // Something must remain to be paid, so a sum equal to the amount is refused too. The negated
  // comparison also catches NaN.
  if (!(discount + rebate < amount)) throw refuse(422, 'O desconto e o abatimento devem ser menores que o valor do boleto');
  const due = DateUtil.newDate(terms.dataVencimentoTituloCobranca);
  // A discount without a date is left out. Interest given per day is multiplied by 30 to make it
  // monthly: 1 real a day on a slip of 300 reais is a third of a percent, so 10 percent a month.
  return {
    amount,
    rebate,
    due,
    lastDay: DateUtil.addDays(due, agreementsOf(issuer).slipRules.daysToPayLate),
    discounts:
      discount && terms.dataDescontoTitulo ? [{ amount: discount, until: DateUtil.newDate(terms.dataDescontoTitulo) }] : [],
    fine: terms.percentualMultaTitulo || share(terms.valorMultaTituloCobranca),
    fineFrom: terms.dataMultaTitulo ? DateUtil.newDate(terms.dataMultaTitulo) : undefined,
    monthlyInterest: terms.percentualJuroMoraTitulo || share(terms.valorJuroMoraTitulo) * 30,
  };
}

/**
 * Registers a slip and plans its protest, but leaves it to the caller to add it to the customer's
 * list. `pricing` runs before the register is called, so refused terms leave no entry behind.
 */
function issue(bank: Bank, customer: Customer, place: number, terms: operations.NewBill): Issued {
  const {
    mainHolder: { document },
    accounts: [account],
  } = customer;
  const { issuer: name = customer.mainHolder.name } = agreementsOf(customer).slipRules;
  const [payer, debtor] = [bank.findCustomer(terms.documentoPagador), bank.findParty(terms.documentoPagador)];
  // The fee for a paid slip falls due on payment, not on issue.
  const onPaid = () => chargeFee(bank, customer, 'bill', PAYMENT);
  const slip = bank.slips.issue({ issuer: { name, document, account }, payer, debtor, ...pricing(customer, terms), onPaid });
  // `place` counts from 0, so the first slip's number ends in 0000000001.
  const bill: Issued = { number: `${billCovenantOf(customer).convenio}${String(place + 1).padStart(10, '0')}`, terms, slip };
  planProtest(bank, customer, bill);
  return bill;
}

/** What the issuer has chosen for an unpaid slip happens so many days after its due date. */
function planProtest(bank: Bank, customer: Customer, bill: Issued) {
  const { quantidadeDiaProtesto: protest, quantidadeDiaNegativacao: negativation, nomePagador, ...terms } = bill.terms;
  // If both are set, protest wins, also for the fee and the message below.
  const days = protest || negativation;
  // The former plan must go first, or a changed slip could be handed over on the old day as well.
  bill.callOff?.();
  if (!days || bill.isHandedOver) return;
  const due = DateUtil.newDate(terms.dataVencimentoTituloCobranca);
  // Paying or cancelling doesn't call off the plan, so the state is checked when the day comes. A
  // slip due in 9 days with 15 days until protest is handed over 24 days from now.
  bill.callOff = bank.clock.at(DateUtil.addDays(due, days), () => {
    if (!operations.isOpen(stateOf(bank, bill))) return;
    bill.isHandedOver = true;
    if (protest) chargeFee(bank, customer, 'bill', PROTEST);
    notify(bank, customer, {
      ...CATEGORIES.notice,
      opens: { opr: 'CovenantSummary' },
      about: { account: bill.slip.issuer.account },
      titulo: protest ? 'Boleto enviado a protesto' : 'Pagador no cadastro de devedores',
      mensagem: sentence(`${writeMoney(bill.slip.amount)} de ${nomePagador}, com vencimento em ${dayText(due)}`),
    });
  });
}

function sampleBills(bank: Bank, customer: Customer): Issued[] {
  // Dates are relative to the bank's clock, so the samples keep their mix of future and overdue
  // slips whenever they are created.
  const day = (days: number) => DateUtil.format(DateUtil.addDays(bank.clock.now(), days), DOTS);
  const sample = (days: number, valor: number, descricaoDocumento: string, nomePagador: string, documentoPagador: string) => ({
    descricaoDocumento,
    nomePagador,
    documentoPagador,
    valorOriginalTituloCobranca: valor,
    dataVencimentoTituloCobranca: day(days),
    percentualJuroMoraTitulo: 1,
    percentualMultaTitulo: 2,
    dataMultaTitulo: day(days + 1),
  });
  const market = [businesses.market.name, businesses.market.document] as const;
  const bills = [
    { ...sample(40, 1_840, 'Pães do próximo mês', ...market), seuNumero: 'NF 2291' },
    { ...sample(9, 1_725.5, 'Pães deste mês', ...market), seuNumero: 'NF 2240', quantidadeDiaProtesto: 15 },
    sample(-6, 312, 'Café da reunião', 'JOANA BRANDÃO', '30448291789'),
    sample(-30, 480, 'Encomenda desfeita', 'PAULO MENEZES', '52998224725'),
  ].map((terms, place) => issue(bank, customer, place, terms));
  // Refers to the last sample by its position, so a new sample must not be put before it without
  // changing the index.
  bills[3].slip.cancel();
  return bills;
}

function billsOf(bank: Bank, customer: Customer) {
  if (customer.mode !== 'PJ') throw refuse(403, 'Serviço exclusivo para empresas');
  // The samples are created through `records`, and a newcomer starts with an empty list. Issuing
  // appends to the array returned here.
  return customer.records('covenant slips', () => (customer.isNewcomer ? [] : sampleBills(bank, customer)));
}

/**
 * Searches the customer's own slips, so another company's number is refused just like an unknown
 * one.
 */
function billOf(bank: Bank, customer: Customer, number: string) {
  const bill = billsOf(bank, customer).find((each) => each.number === number);
  if (!bill) throw refuse(422, 'Não encontramos este boleto');
  return bill;
}

const paidFor = ({ slip }: Issued) => (slip.state === 'paid' ? reais(sumOf(slip.payments)) : undefined);

/**
 * Compares with the start of today, so a slip due today isn't past.
 */
const isPast = (bank: Bank, day: string) => +DateUtil.newDate(day) < bank.clock.now().setHours(0, 0, 0, 0);

/**
 * The register decides first: a paid or cancelled slip keeps that state however late it is. For
 * the rest, the state turns to expired once the due date is at least a day late, without anything
 * being updated.
 */
function stateOf(bank: Bank, { slip, terms }: Issued) {
  if (slip.state === 'paid') return PAID;
  if (slip.isCancelled) return CANCELLED;
  return daysLate(DateUtil.newDate(terms.dataVencimentoTituloCobranca), bank.clock.now()) > 0 ? EXPIRATION : NOT_PAID;
}

/**
 * The guard for whatever needs a slip that can still be paid. Overdue slips pass.
 */
function openBill(bank: Bank, customer: Customer, number: string) {
  const bill = billOf(bank, customer, number);
  if (!operations.isOpen(stateOf(bank, bill))) throw refuse(422, 'Este boleto já foi pago ou cancelado');
  return bill;
}

/**
 * A change that leaves the due date alone has no `day` and passes.
 */
function checkDue(bank: Bank, day?: string) {
  if (day && isPast(bank, day)) throw refuse(422, 'O vencimento não pode estar no passado');
}

/** If the due date changes, the fine moves with it and discounts end no later than it. */
function movedTo(due: string, { dataVencimentoTituloCobranca: former, dataMultaTitulo, dataDescontoTitulo }: operations.NewBill) {
  // With the due date on the 10th and the fine from the 12th, moving to the 20th puts the fine on
  // the 22nd. A discount until the 8th is cut to the 5th if the slip becomes due on the 5th. Dates
  // that aren't set stay unset.
  return {
    dataMultaTitulo: dataMultaTitulo && DateUtil.add(due, daysAfter(former, dataMultaTitulo) ?? 1, 'd', DOTS),
    dataDescontoTitulo: daysAfter(due, dataDescontoTitulo) ? due : dataDescontoTitulo,
  };
}

const issuesBills = (customer: Customer) => customer.mode === 'PJ' && agreementsOf(customer).contracted.has('bill');

const ofCovenant = { fields: { agencia: ANY, conta: ANY, carteira: ANY, variacao: ANY, convenio: ANY } };

/**
 * Runs first in the handlers that receive a contract, before they read or change slips.
 */
function checkCovenant(customer: Customer, { convenio }: operations.CovenantData) {
  if (convenio !== billCovenantOf(customer).convenio) throw refuse(404, 'Convênio não localizado');
}

export const answers = [
  answer(operations.findBillCovenant, ({ customer, account }) => ({
    convenio: issuesBills(customer) ? { agencia: account.branch, conta: account.number, ...billCovenantOf(customer) } : undefined,
  })),
  answer(
    operations.getCovenantData,
    ({ customer, body }) => {
      checkCovenant(customer, body);
      const { monthlyInterest, fine } = agreementsOf(customer).slipRules;
      return {
        covenantCode: body.convenio,
        portfolioCode: body.carteira,
        variationCode: body.variacao,
        textModality: 'Simples',
        valorTarifaBoletoPago: agreedFee(customer, 'bill', PAYMENT),
        percentualJuroMoraTitulo: monthlyInterest,
        percentualMultaTitulo: fine,
      };
    },
    ofCovenant,
  ),
  answer(
    operations.listBills,
    ({ bank, customer, body }) => {
      checkCovenant(customer, body);
      // Missing or 0 means every state. No status code is 0, so the two can't be confused.
      const wanted = body.codigoEstadoTituloCobranca;
      return {
        boletos: billsOf(bank, customer)
          .filter((bill) => !wanted || stateOf(bank, bill) === wanted)
          .map((bill) => ({
            numeroBoleto: bill.number,
            nomePagador: bill.terms.nomePagador ?? '',
            dataVencimento: bill.terms.dataVencimentoTituloCobranca,
            valorOriginal: bill.terms.valorOriginalTituloCobranca,
            valorPago: paidFor(bill),
            codigoEstadoTituloCobranca: stateOf(bank, bill),
          })),
      };
    },
    ofCovenant,
  ),
  answer(operations.getBill, ({ bank, customer, body }) => {
    const bill = billOf(bank, customer, body.numeroBoleto);
    // The stored terms come first, so that the values worked out now replace any of the same name,
    // such as the last day of payment.
    return {
      ...bill.terms,
      valorPago: paidFor(bill),
      codigoEstadoTituloCobranca: stateOf(bank, bill),
      dataLimiteRecebimentoTitulo: bill.slip.lastDay && DateUtil.format(bill.slip.lastDay, DOTS),
      valorTarifaCancelamento: agreedFee(customer, 'bill', CANCELLATION),
    };
  }),
  answer(operations.getBillPdfFile, async ({ bank, customer, body }) => {
    // A paid or cancelled slip is refused before anything is drawn.
    const { slip, terms } = openBill(bank, customer, body.numeroBoleto);
    return { boletoPdf: await drawPdf(billDocument(slip, bank.clock.now(), terms.nomePagador)) };
  }),
  answer(
    operations.issueBill,
    ({ bank, customer, body }) => {
      checkCovenant(customer, body);
      const all = billsOf(bank, customer);
      // Must come before `issue`, which would already have registered the slip.
      checkDue(bank, body.dataVencimentoTituloCobranca);
      // The list's length gives the next number. Cancelled slips stay in the list, so numbers
      // don't repeat.
      const bill = issue(bank, customer, all.length, body);
      all.push(bill);
      return { numeroBoleto: bill.number };
    },
    {
      fields: {
        ...ofCovenant.fields,
        dataVencimentoTituloCobranca: ANY,
        valorOriginalTituloCobranca: ANY,
        documentoPagador: ANY,
      },
    },
  ),
  answer(
    operations.changeBill,
    ({ bank, customer, body }) => {
      checkCovenant(customer, body);
      const bill = openBill(bank, customer, body.numeroBoleto);
      const due = body.dataVencimentoTituloCobranca;
      checkDue(bank, due);
      // 0 counts as given here, so switching protest off is also refused once the slip has been
      // handed over. Other changes remain possible.
      const isAboutProtest = due ?? body.quantidadeDiaProtesto ?? body.quantidadeDiaNegativacao;
      if (bill.isHandedOver && isAboutProtest !== undefined)
        throw refuse(422, 'O boleto já foi enviado a protesto, ou o pagador já está no cadastro de devedores');
      // Later spreads win: the old terms, then the dates moved with the due date, then what the
      // request says. A fine date in the request therefore overrides the moved one.
      const terms = { ...bill.terms, ...(due && movedTo(due, bill.terms)), ...body };
      // `pricing` may refuse the new terms, so they are stored only after this line. A refused
      // change leaves the slip and its plan as they were.
      bank.slips.change(bill.slip, pricing(customer, terms));
      bill.terms = terms;
      // Plans again from the stored terms, since the due date or the number of days may be
      // different now.
      planProtest(bank, customer, bill);
      return {};
    },
    ofCovenant,
  ),
  answer(
    operations.cancelBill,
    ({ bank, customer, body }) => {
      checkCovenant(customer, body);
      // Comes before the fee, so a slip that can't be cancelled costs nothing.
      openBill(bank, customer, body.numeroBoleto).slip.cancel();
      chargeFee(bank, customer, 'bill', CANCELLATION);
      return {};
    },
    ofCovenant,
  ),
];
