/*
 * Plays the bank's side of batch payments in the sandbox: it answers the remittance operations
 * from the stored batches of a customer. A release goes from the checks in the `releaseBatch`
 * answer to `signBatch`, which gives the bank an order for two signatures, and on to `carryOut`
 * once the order goes through. `carryOut` moves the money at once or schedules it, payment by
 * payment. The signers, due day and payment results are written onto the stored batch, from which
 * the reading answers build their records. Amounts are kept in cents inside and converted to reais
 * in the answers.
 */
import { onBankingDay } from '@/core/date';
import { formatCnpj } from '@/core/text';
import { PostalCode } from '@/journeys/address/postal-code';
import {
  type Account,
  ANY,
  addUp,
  answer,
  type Bank,
  type Customer,
  cents,
  checkFunds,
  dayText,
  type MenuEntry,
  mainAddressOf,
  partOfOrder,
  reais,
  refuse,
  type User,
  writeMoney,
} from '@/sandbox';
import { agreedFee, chargeFee } from '../agreements/sandbox';
import {
  getBatch,
  getDashboard,
  getDetails,
  getQualifiedCustomer,
  getReleaseSummary,
  listBatches,
  listPayments,
  releaseBatch,
} from './record/operations';
import { MODALITY, PGT_PRODUCTS, sumValueFromObjectsArray } from './record/rules';
import {
  amountOf,
  batchesOf,
  batchRecord,
  dueIn,
  feeOf,
  findBatch,
  isSigned,
  paymentDetails,
  paymentRecords,
  type StoredBatch,
} from './record/sandbox';

export const menu: MenuEntry[] = [
  {
    group: 'Pagamentos',
    place: 50,
    text: 'Liberar remessa',
    screen: 'SpecialReleaseScreen',
    description: 'Pagamentos em lote',
    kinds: ['PJ'],
  },
];

/**
 * Builds the movement for one payment. `signBatch` describes the parts of the order with it and
 * `carryOut` executes it, so what is signed and what is paid agree.
 */
const moveOf = (from: Account, batch: StoredBatch, { payee, amount }: StoredBatch['payments'][number]) => ({
  from,
  to: payee.to,
  amount,
  description: batch.product === PGT_PRODUCTS.SALARY ? 'Salário' : 'Pagamento em lote',
  receivedAs: 'Pagamento recebido',
  counterpart: payee.name,
  isSent: true,
});

/** A TED can only leave on a banking day, anything else on every day. */
const dayFor = ({ modality }: StoredBatch['payments'][number], day: Date) =>
  modality === MODALITY.TED ? onBankingDay(day) : day;

/** The day of the first debit if the batch is released now. */
function debitDayOf({ due, payments }: StoredBatch, now: Date): Date {
  // A due day that has passed counts as now. The minimum matters for mixed batches: if the day is
  // a Saturday and the batch holds a TED and a Pix, the Pix is debited on Saturday, so that is the
  // day of the batch. A batch needs at least one payment, since the minimum of nothing is Infinity
  // and gives an invalid date.
  const day = due > now ? due : now;
  return new Date(Math.min(...payments.map((payment) => +dayFor(payment, day))));
}

/** A batch that is due is paid completely or refused. For later dates, each payment is checked separately. */
function carryOut(bank: Bank, from: Account, batch: StoredBatch) {
  // The time is read once, so that all comparisons in this run use the same moment.
  const now = bank.clock.now();
  const day = debitDayOf(batch, now);
  // The whole amount is checked before the first payment moves. Checking inside the loop could
  // leave a batch half paid.
  if (day <= now) checkFunds(from, amountOf(batch));
  // From here on the stored batch carries its actual first debit day, which can differ from the
  // day the company asked for.
  batch.due = day;
  for (const payment of batch.payments) {
    const move = moveOf(from, batch, payment);
    // Both ways of paying end here, at once or when the scheduled day comes. Only a payment that
    // went through gets a time and is charged its fee, so a refused one costs nothing. The clock
    // is read again because a scheduled payment ends later than `now`.
    const onEnd = (ending: string, reason = 'Pagamento cancelado') => {
      if (ending !== 'done') {
        payment.refusal = reason;
        return;
      }
      payment.paidAt = bank.clock.now();
      chargeFee(bank, from.owner, ...feeOf(batch, payment));
    };
    // Payments of one batch can have different days: on a weekend a TED is scheduled while the
    // others leave at once.
    const date = dayFor(payment, day);
    if (date <= now) {
      bank.move(move);
      onEnd('done');
    } else bank.schedule({ ...move, date, isDue: true, onEnd });
  }
}

/**
 * Counts different names, not payments: three payments to two people give "2 favorecidos", and two
 * payments to Ana give "Ana".
 */
const payeesOf = ({ payments }: StoredBatch) => {
  const names = new Set(payments.map(({ payee }) => payee.name));
  return names.size === 1 ? [...names][0] : `${names.size} favorecidos`;
};

/** What the agreements say. The company's fee package may include some of it. */
const feesOf = (customer: Customer, batch: StoredBatch) =>
  batch.payments.map((payment) => cents(agreedFee(customer, ...feeOf(batch, payment)) ?? 0));

/** Every batch needs the signatures of two users. */
function signBatch(bank: Bank, customer: Customer, batch: StoredBatch) {
  // Batches are always paid from the customer's first account.
  const [from] = customer.accounts;
  const fees = addUp(feesOf(customer, batch));
  const order = {
    title: `Lote de pagamentos: ${batch.description}`,
    amount: amountOf(batch),
    receiver: payeesOf(batch),
    reference: `batch ${batch.number}`,
    takesTwo: true,
    day: batch.due,
    // The money may still arrive before the second signature.
    parts: batch.payments.map((payment) => partOfOrder(moveOf(from, batch, payment), dayFor(payment, batch.due))),
    conditions: fees > 0 ? [`Tarifas dos pagamentos: até ${writeMoney(fees)}`] : [],
    // Drops the signatures along with the order, so that the batch can be signed again from the
    // start, also by the same user.
    callOff() {
      batch.signers = [];
      batch.unsigned = undefined;
    },
  };
  // The actor is looked up when `sign` is called, so inside the callback it is the user who
  // completes the order.
  const sign = () => void batch.signers.push(bank.actor() as User);
  // The payment comes before the signature. If `carryOut` throws because funds are short, the last
  // signature isn't recorded and that user can try again.
  batch.unsigned = bank.giveOrder(customer, order, () => {
    carryOut(bank, from, batch);
    sign();
  });
  // A waiting order means that the callback hasn't run, so this signature must be recorded here.
  // Without the condition, the user who completes the order would be entered twice.
  if (batch.unsigned) sign();
}

/**
 * Shared by the list and the dashboard, which both select batches by date.
 */
const period = { fields: { dataInicio: ANY, dataFim: ANY } };

export const answers = [
  answer(getQualifiedCustomer, ({ customer }) => ({ indicadorAptoLiberacaoEmLote: customer.mode === 'PJ' }), {
    headers: { 'X-QOR-NAO-PREENCHER-ATO-MCI': '1' },
  }),

  answer(
    listBatches,
    ({ bank, customer, user, body }) => ({
      listaLotes: dueIn(batchesOf(bank, customer), body).map((batch) => batchRecord(batch, user)),
    }),
    period,
  ),

  answer(getBatch, ({ bank, customer, user, body }) => {
    const batch = findBatch(bank, customer, body.numeroLote);
    // The debit date and situation below are taken from this record, so the header of the details
    // can't contradict the batch itself.
    const lote = batchRecord(batch, user);
    const [{ branch, number }] = customer.accounts;
    // The first user of the company is shown as the one who generated the batch.
    const [maker] = customer.users;
    return {
      lote,
      accountInfo: `Agência: ${branch}\nConta: ${number}`,
      debitDate: lote.dataDebito,
      typePayment: batch.product === PGT_PRODUCTS.SALARY ? 'Pagto Salários' : 'Pagto Diversos CTA',
      lotSituation: lote.situacao,
      userGenerated: `${maker.key} ${maker.name}`,
      autorizados: customer.users.map((each) => ({ nomeCliente: each.name, assinou: batch.signers.includes(each) })),
    };
  }),

  answer(listPayments, ({ bank, customer, body }) => ({
    listaLancamentos: paymentRecords(findBatch(bank, customer, body.numeroLote)),
  })),

  answer(getDetails, ({ bank, customer, body }) => paymentDetails(bank, customer, body)),

  answer(getReleaseSummary, ({ bank, asker, customer, user, body }) => {
    const batches = body.numerosLote.map((number) => findBatch(bank, customer, number));
    const home = mainAddressOf(customer);
    // Works on copies with the day on which a release now would debit them. The stored batches
    // must keep their own day, since the customer is only looking at a summary here.
    const toDebit = batches.map((batch) => ({ ...batch, due: debitDayOf(batch, bank.clock.now()) }));
    return {
      companyInfo: [
        asker.name,
        `CNPJ ${formatCnpj(asker.document)}`,
        [home.textoLogradouro, home.textoComplemento].join(', '),
        `${PostalCode.write(home.numeroCep)} ${home.textoMunicipioEndereco} ${home.siglaUf}`,
      ],
      debitDate: dayText(new Date(Math.min(...toDebit.map(({ due }) => due.getTime())))),
      batchQtd: batches.length,
      totalValue: reais(batches.reduce((sum, batch) => sum + amountOf(batch), 0)),
      valorTarifas: reais(addUp(batches.flatMap((batch) => feesOf(customer, batch)))),
      lotes: toDebit.map((batch) => batchRecord(batch, user)),
    };
  }),

  answer(
    releaseBatch,
    ({ bank, customer, user, body }) => {
      const batch = findBatch(bank, customer, body.numeroLote);
      // All three checks come before `signBatch`, so a refused release changes nothing. A finished
      // batch is reported first, even to someone who has signed it.
      if (isSigned(batch)) throw refuse(422, 'LOTE JA LIBERADO');
      // `includes` compares object identity, so `signers` has to hold the customer's own user
      // objects, not copies.
      if (batch.signers.includes(user)) throw refuse(422, 'LOTE JA ASSINADO PELO USUARIO');
      // The app sends reais. Compared in cents, 2935.40 becomes 293540 and no rounding error can
      // cause a refusal.
      if (cents(body.valorLancamentos) !== amountOf(batch)) throw refuse(422, 'VALOR DIVERGENTE');
      signBatch(bank, customer, batch);
      return batchRecord(batch, user);
    },
    { fields: { numeroLote: ANY, valorLancamentos: ANY } },
  ),

  answer(
    getDashboard,
    ({ bank, customer, user, body }) => {
      const batches = dueIn(batchesOf(bank, customer), body).map((batch) => batchRecord(batch, user));
      // One total for each situation that occurs, in the order of first appearance. Batches that
      // are Pendente, Agendado and Pendente give two totals, with quantities 2 and 1. A situation
      // without batches is left out.
      const totais = [...new Set(batches.map(({ situacao }) => situacao))].map((situacao) => {
        const own = batches.filter((batch) => batch.situacao === situacao);
        return { situacao, valor: sumValueFromObjectsArray(own, 'valorLancamentos'), quantidade: own.length };
      });
      return { totais };
    },
    period,
  ),
];
