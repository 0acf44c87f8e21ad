/*
 * Plays the bank's side of the four instalment requests. Nothing is stored per instalment:
 * `planOf` derives them from the card's invoices each time, and the changes write to the purchase,
 * from which the next invoices follow. `planOf` also decides what is allowed, for the answers that
 * show the options as well as for those that carry them out. Amounts are kept in cents and turned
 * into reais in the answers.
 */
import { DateUtil } from '@/core/date';
import { flag } from '@/core/text';
import {
  ANY,
  answer,
  type Card,
  effectiveCostOf,
  interestIn,
  invoicesOf,
  isForContract,
  isRefunded,
  type Purchase,
  partOf,
  priceOn,
  reais,
  refuse,
  sumOf,
} from '@/sandbox';
import { QuotaEnum } from '../../codes';
import { checkCardPassword } from '../../credential/sandbox';
import { cardOfAccount, DONE } from '../../store/sandbox';
import { purchaseOf } from '../sandbox';
import {
  type ParcelList,
  quotaGetRequest,
  requestInstalmentCancellation,
  requestParcelAnticipation,
  requestParcelList,
} from './operations';

/** Instalments on closed invoices count as paid, since the customer pays them with the invoice. */
function planOf({ card, purchase }: { card: Card; purchase: Purchase }, now: Date) {
  const invoices = invoicesOf(card, now);
  // `isAhead` has to be noted here, because the instalment's own state replaces that of the
  // invoice. An invoice that closes exactly now already counts as closed.
  const parcels = invoices.flatMap(({ items, closes, due, state }) =>
    items
      .filter((item) => item.purchase === purchase)
      .map((item) => ({ ...item, due, isAhead: state === 'FUTURA', state: closes <= now ? QuotaEnum.PAID : QuotaEnum.OPEN })),
  );
  // Includes the instalment on the open invoice, which `isAhead` leaves out.
  const remaining = parcels.filter(({ state }) => state === QuotaEnum.OPEN);
  // A refund comes with the instalments, so they can't be paid before it.
  const isFixed = purchase.contestation || isRefunded(card, purchase) || isForContract(card.owner, purchase);
  // At least one instalment must be on a future invoice. Once all have moved to the open one,
  // there is nothing left to bring forward, so a second request is refused.
  const canAnticipate = !isFixed && parcels.some(({ isAhead }) => isAhead);
  // Loans from the bank cost interest, so there is no price in full to return to.
  const canCancel = canAnticipate && !purchase.reference && remaining.length === parcels.length;
  return { parcels, remaining, canAnticipate, canCancel };
}

/** Whoever pays the later instalments with the open invoice owes no interest for the time after it. */
function savingOf({ card, purchase }: { card: Card; purchase: Purchase }, now: Date): number {
  // `interestBack` is what earlier changes have already returned to the customer, and is missing
  // until then.
  const { amount: total, instalments: count, date, interestBack = 0 } = purchase;
  const interest = interestIn(purchase);
  const invoices = invoicesOf(card, now);
  const open = invoices.find(({ state }) => state === 'ABERTA');
  // Purchases without interest save nothing, and without an open invoice there is no day to count
  // from.
  if (!interest || !open) return 0;
  // Finds the monthly rate from the plan itself. For R$ 1.000,00 repaid in three instalments of R$
  // 387,34 it is about 7.9%.
  const rate = effectiveCostOf({ amount: total - interest, count, monthlyRate: 0, faceValue: total / count }, date).monthly;
  // Adds up how much less each future instalment is worth on the open invoice's due date. At 7.9%,
  // R$ 387,34 saves about R$ 28 if it's due one month later and about R$ 55 if two, so R$ 83
  // together.
  const saved = invoices
    .filter(({ state }) => state === 'FUTURA')
    .flatMap(({ due, items }) => items.flatMap((item) => (item.purchase === purchase ? { due, amount: item.amount } : [])))
    .reduce((sum, item) => sum + item.amount - priceOn(open.due, item, rate), 0);
  return partOf(saved, interest - interestBack, interest);
}

function listOf(found: { card: Card; purchase: Purchase }, now: Date): ParcelList {
  const { parcels, remaining, canAnticipate } = planOf(found, now);
  // If early payment isn't possible, the value is 0, while the instalments are still listed.
  return {
    quantidadeRetorno: parcels.length,
    valorAntecipacao: canAnticipate ? reais(sumOf(remaining) - savingOf(found, now)) : 0,
    listaTransacao: parcels.map(({ number, amount, state, due }) => ({
      numeroParcela: number,
      codigoEstadoParcela: state,
      dataTransferenciaPrevisto: DateUtil.format(due, 'DD.MM.YYYY'),
      valorParcela: reais(amount),
      numeroSequencialCompraParcelado: found.purchase.id,
    })),
  };
}

export const answers = [
  answer(
    quotaGetRequest,
    ({ customer, bank, body }) => {
      const found = purchaseOf(customer, body.codigoAprovacaoTransacao, body.dataMovimentoContaCartao);
      // Read once, so that the list and the cancellation flag describe the same moment.
      const now = bank.clock.now();
      return { ...listOf(found, now), indicadorCancelarParcelamento: flag(planOf(found, now).canCancel) };
    },
    { fields: { numeroContaCartao: ANY } },
  ),
  answer(
    requestInstalmentCancellation,
    ({ customer, user, bank, body }) => {
      // Comes before the search, so a wrong password can't change or reveal anything about the
      // purchase.
      checkCardPassword(user, body.entradaValidacaoSenha6);
      const found = purchaseOf(customer, body.codigoAprovacaoTransacao, body.dataMovimentoContaCartao);
      // Checked again here, because an instalment may have been billed since the customer saw the
      // option.
      if (!planOf(found, bank.clock.now()).canCancel) throw refuse(422, 'Este parcelamento não pode mais ser cancelado');
      // The invoices are derived from this number, so the whole amount now falls on a single one.
      found.purchase.instalments = 1;
      // This request goes through the gateway and gets the bare result, while
      // `requestParcelAnticipation` gets `DONE` with its wrapper.
      return DONE.centralCartoesV2;
    },
    { fields: { numeroContaCartao: ANY, numeroSequencialCompraParcelado: ANY } },
  ),
  answer(
    requestParcelList,
    ({ customer, bank, body }) => {
      const found = purchaseOf(customer, body.codAprovacaoTransacao, body.dataMovimentoContaCartao);
      return { centralCartoesV2: { respostaListarParcelas: listOf(found, bank.clock.now()) } };
    },
    { fields: { numeroContaCartao: ANY } },
  ),
  answer(requestParcelAnticipation, ({ customer, user, bank, body }) => {
    checkCardPassword(user, body.entradaValidacaoSenha6);
    const card = cardOfAccount(customer, body.numeroContaCartao);
    // `listOf` sends the purchase's id as the sequential number of each instalment, so it leads
    // back to the purchase.
    const purchase = card.purchases.find(({ id }) => id === body.numeroSequencialCompraParcelado);
    if (!purchase) throw refuse(422, 'Compra não encontrada');
    const { canAnticipate, remaining } = planOf({ card, purchase }, bank.clock.now());
    // The customer has agreed to a certain number of instalments. If one was billed in the
    // meantime, say 2 are left instead of 3, the request is refused.
    if (!canAnticipate || remaining.length !== body.quantidadeParcelas) throw refuse(422, 'As parcelas desta compra mudaram');
    // Has to be worked out before `anticipatedOn` is set. Afterwards the instalments are no longer
    // on future invoices, and the saving would be 0.
    const saving = savingOf({ card, purchase }, bank.clock.now());
    purchase.anticipatedOn = bank.clock.now();
    if (saving > 0) {
      // Added to earlier discounts, so that the next calculation knows how much interest has been
      // returned.
      purchase.interestBack = (purchase.interestBack ?? 0) + saving;
      // A negative charge works as a credit, which lowers what the customer owes on the card.
      bank.levy({ card, amount: -saving, description: 'Desconto de juros por antecipação' });
    }
    return DONE;
  }),
];
