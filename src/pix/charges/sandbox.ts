/*
 * Answers the bank operations with which customers issue, change, archive and look up their
 * charges. `answers` ties each operation to a handler. Handlers that write check the request first
 * and then store or alter a `Charge` in the shared register, from which payments also read;
 * handlers that read turn such charges back into the fields of the operation. Requests and answers
 * carry reais, the register cents, so every amount is converted on its way in or out. What isn't
 * allowed is thrown as a refusal.
 */
import { BUNDLES } from '@/core/bundles/names';
import { DateUtil } from '@/core/date';
import {
  ANY,
  type Answer,
  answer,
  type Bank,
  type CustomerVisit,
  cents,
  drawQrCode,
  type FeatureSandbox,
  hasAccount,
  type MenuEntry,
  reais,
  refuse,
  sumOf,
} from '@/sandbox';
import { activeKeysOf } from '../keys/directory/sandbox';
import { tellGuardian } from '../requests/notice/sandbox';
import { documentDigits } from '../shared/document';
import { type Person, personOfKey } from '../shared/sandbox';
import { DATES, OPERATION_TYPE, PersonType } from '../shared/tables';
import { transferOf } from '../statement/transfers/sandbox';
import {
  CASH_MODE,
  type CashBody,
  CHARGE_STATE,
  type ChangeBody,
  type ChargeBlock,
  type ChargeQuery,
  changeDynamicPixRequest,
  createPixDynamicRequest,
  createPixDynamicRequestV2,
  createPixPaymentRequest,
  createPixPaymentRequestV2,
  getTransactionRequestDetailsV2,
  getTransactionRequestDetailsV3,
  getTransactionsRequests,
  getTransactionsRequestsByDate,
  getTransactionsRequestsPayments,
  OWN_SYSTEM,
  type PixChargeRecord,
  type StateBody,
} from './operations';
import { type Charge, charges, chargesOf, codeOf, created, type Due, issue, paymentsOf, stateOf } from './record/sandbox';

/**
 * Only what the handlers use, so that `change` can put together a visit of its own for `termsOf`.
 */
type Visit<Body> = Pick<CustomerVisit<Body>, 'body' | 'bank' | 'customer'>;

/**
 * Finds who receives the money. The key must be active for this very customer, otherwise a charge
 * could name somebody else's.
 */
function receiver({ body: { codigoDictCliente: key }, bank, customer }: Visit<{ codigoDictCliente: string }>) {
  if (!activeKeysOf(bank, customer).some(({ text }) => text === key))
    throw refuse(422, 'Esta chave Pix não está ativa na sua conta');
  // The cast relies on the check above, which has just found the key among the active ones.
  return { key, payee: personOfKey(bank, key) as Person };
}

const writeMoment = (moment: Date) => DateUtil.format(moment, DATES.TIMESTAMP);

type Terms = Omit<ChangeBody, 'estado'>;

/**
 * Gives undefined for a charge without a due date, which then lives by its expiry instead.
 */
function dueOf(body: Terms, now: Date): Due | undefined {
  const { dataVencimento, dataLimitePagamento, listaDesconto = [], valorAbatimento = 0 } = body;
  if (!dataVencimento) return undefined;
  // Dates written as year, month and day sort like text, so no parsing is needed. A charge due
  // today is accepted.
  if (dataVencimento < DateUtil.format(now, 'YYYY-MM-DD')) throw refuse(422, 'O vencimento já passou');
  if (!body.cpfCnpjDevedor) throw refuse(422, 'Uma cobrança com vencimento precisa do CPF ou CNPJ de quem paga');
  // A discount may last until the due date itself, but not longer.
  if (listaDesconto.some(({ dataLimite }) => dataLimite > dataVencimento)) throw refuse(422, 'Um desconto passa do vencimento');
  // Without a limit `lastDay` stays undefined, and the register then takes the due date as the
  // last day. Percentages are kept as they come; only amounts become cents.
  return {
    day: DateUtil.newDate(dataVencimento),
    lastDay: dataLimitePagamento ? DateUtil.newDate(dataLimitePagamento) : undefined,
    interest: body.percentualJuro ?? 0,
    fine: body.percentualMulta ?? 0,
    discounts: listaDesconto.map(({ dataLimite, valorDesconto }) => ({
      until: DateUtil.newDate(dataLimite),
      amount: cents(valorDesconto),
    })),
    rebate: cents(valorAbatimento),
  };
}

/** The data that new and changed charges have in common. */
function termsOf(visit: Visit<Terms>) {
  const { body, bank } = visit;
  const now = bank.clock.now();
  const due = dueOf(body, now);
  const { timestampExpiracao: expiry } = body;
  // Without a given moment, a charge is open for one day from now.
  const expiresAt = expiry ? DateUtil.newDate(expiry) : DateUtil.addDays(now, 1);
  // The negated comparison also refuses an invalid date, for which `expiresAt <= now` would be
  // false. The check applies to charges with a due date too, although their expiry is dropped
  // below.
  if (!(expiresAt > now)) throw refuse(422, 'A data de expiração já passou');
  const document = documentDigits(body.cpfCnpjDevedor, body.pjDevedor ? PersonType.LEGAL_ENTITY : PersonType.NATURAL_PERSON);
  // `due`, `expiresAt` and `debtor` are present even when undefined. `change` copies this object
  // over the old charge, and a missing key would leave the old value in place. A charge gets
  // either a due date or an expiry, not both.
  return {
    ...receiver(visit),
    name: body.textoDescricaoCobranca,
    amount: cents(body.valorOriginal),
    isAmountOpen: body.valorOriginal === 0 || body.indicadorAlteraValor === 'S',
    due,
    expiresAt: due ? undefined : expiresAt,
    debtor: document ? { document, address: body.devedor } : undefined,
  };
}

/**
 * The guardian is told after `issue`, so a charge refused there, for example for a repeated
 * identification, isn't announced.
 */
function create(visit: Visit<Terms & { aceitaVariosPagamentos: boolean }>) {
  const { body, bank } = visit;
  const charge = issue(bank, {
    ...termsOf(visit),
    isSingle: !body.aceitaVariosPagamentos,
    conciliation: body.idConciliacaoRecebedor,
  });
  tellGuardian(bank, charge);
  return created(charge);
}

/**
 * Issues charges for withdrawal and change. `more` has the cash and the expiry. Without it only
 * withdrawals are possible, and these never expire.
 */
function createForCash(visit: Visit<CashBody>, more?: Pick<Charge, 'cash' | 'expiresAt'>) {
  const { body, bank } = visit;
  const isWithdrawal = body.tipoOperacao === OPERATION_TYPE.REQUEST_WITHDRAWAL_QR_CODE;
  // A charge with change needs both `more` and a purchase above zero. For a purchase of 35.50 with
  // 20 in change, `amount` becomes 3_550 and `cash` 2_000.
  if (!isWithdrawal && !(more && body.valorSolicitacao > 0)) throw refuse(422, 'Um Pix Troco precisa do valor da compra');
  return created(
    issue(bank, {
      ...receiver(visit),
      ...more,
      name: body.textoSolicitacao,
      kind: body.tipoOperacao,
      amount: cents(body.valorSolicitacao),
      isAmountOpen: isWithdrawal && body.codigoModalidadeAlteracaoRetirada !== CASH_MODE.FIXED,
      isSingle: !body.aceitaVariosPagamentos,
      conciliation: body.codigoConciliacaoSolicitacao,
    }),
  );
}

/**
 * The same answer for a charge that doesn't exist and for one that the customer may not see.
 */
const notFound = () => refuse(404, 'Cobrança não localizada');

/**
 * Takes two kinds of request, told apart by the field `estado`: with it the body has new terms,
 * without it only a state, which archives the charge or brings it back. The charge is found by its
 * identification, not by its id.
 */
function change({ body, bank, customer }: Visit<ChangeBody | StateBody>) {
  const code = 'estado' in body ? body.idConciliacaoRecebedor : body.codigoConciliacaoSolicitacao;
  // Searches only the customer's own charges, without those that other areas sell.
  const charge = chargesOf(bank, customer).find(({ conciliation }) => conciliation === code);
  if (!charge) throw notFound();
  if ('estado' in body) {
    // Applies to new terms only. A charge that has received payments can still be archived.
    if (paymentsOf(charge).length > 0) throw refuse(422, 'Uma cobrança que já recebeu pagamento não pode ser alterada');
    // `termsOf` runs before anything is copied, so a refusal leaves the charge as it was. The
    // object is altered in place: id, code and payments stay, and payments already prepared see
    // the new terms at their next check. New terms also bring back an archived charge.
    Object.assign(charge, termsOf({ body, bank, customer }), { isArchived: false });
  } else charge.isArchived = body.textoEstadoSolicitacao === CHARGE_STATE.ARCHIVED;
  // Scheduled payments were meant for the charge before its change.
  for (const { scheduled } of charge.payments) scheduled?.refuse('Quem emitiu a cobrança a mudou ou cancelou');
}

/**
 * The part that lists and details share. The state is worked out on every reading from the bank's
 * clock, the key and the payments, so nothing has to be written when a charge expires.
 */
const recordOf = (bank: Bank, charge: Charge): PixChargeRecord => ({
  codigoIdentificacaoSolicitacaoPagamento: charge.id,
  codigoIdentificadorSolicitacaoBancoCentralBrasil: charge.conciliation,
  siglaSistemaResponsavelSolicitacao: OWN_SYSTEM,
  textoDescricaoSolicitacao: charge.name,
  timestampCriacaoSolicitacaoPagamento: writeMoment(charge.createdAt),
  // In lists, this is the total with the change. The details have both parts.
  valorSolicitacaoPagamento: reais(
    charge.kind === OPERATION_TYPE.REQUEST_CHANGE_QR_CODE ? charge.amount + (charge.cash ?? 0) : charge.amount,
  ),
  indicadorSolicitacaoExcluido: charge.isArchived ? 'S' : 'N',
  textoEstadoSolicitacao: stateOf(bank, charge),
  quantidadePagamento: paymentsOf(charge).length,
  tipoOperacao: charge.kind,
});

/**
 * An id that isn't a number becomes NaN, which equals no id, so nothing is found.
 */
const withId = (some: Charge[], { codigoIdentificadorSolicitacao: wanted }: ChargeQuery) =>
  some.find(({ id }) => id === Number(wanted));

async function blockOf({ body, bank, asker, customer }: CustomerVisit<ChargeQuery>): Promise<ChargeBlock> {
  // Searches the charges of all customers, because the debtor may read the details as well as the
  // issuer. The check below then decides.
  const charge = withId(charges(bank), body);
  const isOwn = hasAccount(customer, charge?.payee.account);
  if (!charge || !(isOwn || charge.debtor?.document === asker.document)) throw notFound();
  const { due, debtor, cash, expiresAt } = charge;
  // The spread must come first, since the next field replaces the total from the list by the
  // purchase alone. A charge of 3_550 with 2_000 in change is listed with 55.50, but has 35.50
  // here and 20 in `valorRetirada`. A debtor's document of 14 digits is a company's; as a number
  // it loses leading zeros, so `pjDevedor` is sent along.
  return {
    ...recordOf(bank, charge),
    valorSolicitacaoPagamento: reais(charge.amount),
    qrcode: codeOf(charge),
    imagemQrcode: await drawQrCode(codeOf(charge)),
    codigoDictCliente: charge.key,
    aceitaVariosPagamentos: !charge.isSingle,
    valorTotalPago: reais(sumOf(paymentsOf(charge))),
    valorRetirada: cash && reais(cash),
    indicadorAlteraValor: charge.isAmountOpen ? 'S' : 'N',
    timestampExpiracao: expiresAt && writeMoment(expiresAt),
    ...(debtor && { pjDevedor: debtor.document.length === 14, cpfCnpjDevedor: Number(debtor.document), devedor: debtor.address }),
    ...(due && {
      dataVencimento: DateUtil.format(due.day, 'YYYY-MM-DD'),
      dataLimitePagamento: due.lastDay && DateUtil.format(due.lastDay, 'YYYY-MM-DD'),
      percentualJuro: due.interest,
      percentualMulta: due.fine,
      listaDesconto: due.discounts.map(({ until, amount }) => ({
        dataLimite: DateUtil.format(until, 'YYYY-MM-DD'),
        valorDesconto: reais(amount),
      })),
      valorAbatimento: reais(due.rebate),
    }),
  };
}

/**
 * Three payments are enough to need a second page.
 */
const PAGE = 2;

/**
 * The number in the request is the position of the first payment wanted, and the one in the answer
 * is where the next page starts, with 0 for the end. With five payments the requests 0, 2 and 4
 * are answered with 2, 4 and 0, and the last page has one payment.
 */
function paymentsPage({ body, bank, customer }: Visit<ChargeQuery & { numeroPagamentoContinuidade: number }>) {
  const charge = withId(chargesOf(bank, customer), body);
  if (!charge) throw notFound();
  // `paymentsOf` filters into a new array, so reversing it doesn't disturb the order in the
  // charge.
  const all = paymentsOf(charge).reverse();
  const end = body.numeroPagamentoContinuidade + PAGE;
  // `paidAt` is set on all of these, because `paymentsOf` leaves out payments without it.
  return {
    numeroPagamentoContinuidade: end < all.length ? end : 0,
    listaPagamento: all.slice(end - PAGE, end).map(({ endToEndId, amount, paidAt }) => ({
      codigo: endToEndId,
      nomePagador: transferOf({ bank, customer }, endToEndId).payer.name,
      valorPagamento: reais(amount),
      timestampPagamento: writeMoment(paidAt as Date),
    })),
  };
}

const anyOf = (...names: string[]) => Object.fromEntries(names.map((name) => [name, ANY]));
/**
 * Shared by both operations for ordinary charges. One field has a fixed value, the others are
 * listed by name only.
 */
const ordinary = {
  fields: {
    ...anyOf('pj', 'textoDescricaoCobranca', 'codigoDictCliente', 'valorOriginal', 'idConciliacaoRecebedor'),
    ...anyOf('aceitaVariosPagamentos', 'pjDevedor', 'cpfCnpjDevedor'),
    sistemaResponsavelCobranca: 'QEL',
  },
};
const forCash = {
  fields: anyOf('pjLogado', 'tipoOperacao', 'valorSolicitacao', 'codigoModalidadeAgente', 'codigoIspbFacilitador'),
};
const one = { fields: anyOf('codigoIdentificadorSolicitacao', 'pj') };

/**
 * The two generations of cash operations share `createForCash`, but only the later one passes cash
 * and expiry. Both versions of the details come from `blockOf`; V2 blanks the type of operation.
 */
export const answers: Answer[] = [
  answer(createPixPaymentRequest, create, ordinary),
  answer(createPixDynamicRequest, create, ordinary),
  answer(createPixPaymentRequestV2, (visit) => createForCash(visit), forCash),
  answer(
    createPixDynamicRequestV2,
    (visit) => {
      // The period is in seconds and the clock in milliseconds: 3_600 means one hour from now.
      const expiresAt = new Date(+visit.bank.clock.now() + visit.body.prazoExpiracao * 1000);
      return createForCash(visit, { cash: cents(visit.body.valorRetirada), expiresAt });
    },
    { fields: { ...forCash.fields, ...anyOf('valorRetirada', 'prazoExpiracao') } },
  ),
  answer(changeDynamicPixRequest, change),
  answer(
    getTransactionsRequests,
    ({ body, bank, customer }) => {
      // Paid and expired charges stay in this list.
      const kept = chargesOf(bank, customer).filter(({ isArchived }) => !isArchived);
      // Cut after filtering, so archived charges take up no places. The count returned with it is
      // that of the rows sent, not of all charges kept.
      const listaLancamento = kept.slice(0, body.quantidadeLancamento).map((charge) => recordOf(bank, charge));
      return { quantidadeRegistro: listaLancamento.length, listaLancamento };
    },
    { fields: anyOf('quantidadeLancamento') },
  ),
  answer(
    getTransactionsRequestsByDate,
    ({ body: { mes, ano }, bank, customer }) => {
      // `getMonth` counts from 0, the request from 1. Archived charges are included here, marked
      // as such in their records.
      const isOfMonth = ({ createdAt }: Charge) => createdAt.getFullYear() === ano && createdAt.getMonth() + 1 === mes;
      return {
        listaLancamento: chargesOf(bank, customer)
          .filter(isOfMonth)
          .map((charge) => recordOf(bank, charge)),
      };
    },
    { fields: anyOf('mes', 'ano') },
  ),
  answer(getTransactionRequestDetailsV3, async (visit) => ({ consultarSolicitacaoPixOutputV3: await blockOf(visit) }), one),
  answer(
    getTransactionRequestDetailsV2,
    async (visit) => ({ consultarSolicitacaoPixOutputV3: { ...(await blockOf(visit)), tipoOperacao: undefined } }),
    one,
  ),
  answer(getTransactionsRequestsPayments, paymentsPage, { fields: { ...one.fields, numeroPagamentoContinuidade: ANY } }),
];

/** Operations that customers can start before the login. */
export const operations: FeatureSandbox['operations'] = [
  { rn: true, opr: 'Pixrecebercompix', target: 'PixQRCodeGenerate', targetBundle: BUNDLES.PIX, loginRequired: true },
];

const begin = { group: 'Pix', screen: 'PixQRCodeGenerate' } as const;

/**
 * The first three entries open the same screen. Those for change and withdrawal preset the type of
 * charge, and are limited to one kind of customer.
 */
export const menu: MenuEntry[] = [
  { ...begin, place: 40, text: 'Cobrar', description: 'Receber com QR Code' },
  {
    ...begin,
    place: 41,
    text: 'Pix Troco',
    description: 'Vender e dar troco em dinheiro',
    kinds: ['PJ'],
    params: { type: OPERATION_TYPE.REQUEST_CHANGE_QR_CODE },
  },
  {
    ...begin,
    place: 42,
    text: 'Pix Saque',
    description: 'Oferecer saque no seu caixa',
    kinds: ['PJ'],
    params: { type: OPERATION_TYPE.REQUEST_WITHDRAWAL_QR_CODE },
  },
  {
    group: 'Pix',
    place: 43,
    text: 'Minhas cobranças',
    screen: 'PixTransactionsRequest',
    description: 'Acompanhar, alterar e arquivar',
  },
];
