import { DateUtil } from '@/core/date';
import { ANY, answer, type Card, invoicesOf, isForContract, isRefunded, type Purchase, reais, refuse } from '@/sandbox';
import { indicatorOf, QuotaEnum } from '../../codes';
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
  const parcels = invoices.flatMap(({ items, closes, due, state }) =>
    items
      .filter((item) => item.purchase === purchase)
      .map((item) => ({ ...item, due, isAhead: state === 'FUTURA', state: closes <= now ? QuotaEnum.PAID : QuotaEnum.OPEN })),
  );
  const remaining = parcels.filter(({ state }) => state === QuotaEnum.OPEN);
  // A refund comes with the instalments, so they can't be paid before it.
  const isFixed = purchase.contestation || isRefunded(card, purchase) || isForContract(card.owner, purchase);
  const canAnticipate = !isFixed && parcels.some(({ isAhead }) => isAhead);
  // Loans from the bank cost interest, so there is no price in full to return to.
  const canCancel = canAnticipate && !purchase.reference && remaining.length === parcels.length;
  return { parcels, remaining, canAnticipate, canCancel };
}

function listOf(found: { card: Card; purchase: Purchase }, now: Date): ParcelList {
  const { parcels, remaining, canAnticipate } = planOf(found, now);
  return {
    quantidadeRetorno: parcels.length,
    valorAntecipacao: canAnticipate ? reais(remaining.reduce((sum, { amount }) => sum + amount, 0)) : 0,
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
      const now = bank.clock.now();
      return { ...listOf(found, now), indicadorCancelarParcelamento: indicatorOf(planOf(found, now).canCancel) };
    },
    { fields: { numeroContaCartao: ANY } },
  ),
  answer(
    requestInstalmentCancellation,
    ({ customer, user, bank, body }) => {
      checkCardPassword(user, body.entradaValidacaoSenha6);
      const found = purchaseOf(customer, body.codigoAprovacaoTransacao, body.dataMovimentoContaCartao);
      if (!planOf(found, bank.clock.now()).canCancel) throw refuse(422, 'Este parcelamento não pode mais ser cancelado');
      found.purchase.instalments = 1;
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
    const purchase = card.purchases.find(({ id }) => id === body.numeroSequencialCompraParcelado);
    if (!purchase) throw refuse(422, 'Compra não encontrada');
    const { canAnticipate, remaining } = planOf({ card, purchase }, bank.clock.now());
    if (!canAnticipate || remaining.length !== body.quantidadeParcelas) throw refuse(422, 'As parcelas desta compra mudaram');
    purchase.anticipatedOn = bank.clock.now();
    return DONE;
  }),
];
