/*
 * Decides which actions the details of a payment offer, and what each one starts. `actionsOf`
 * checks the conditions one after another and pushes an action for each one that holds, so the
 * order of the checks is the order on the page. Nothing is requested while the list is built;
 * receipts, key lookups and refunds start when an action is pressed.
 */
import { inPilot } from '@/core/features';
import type { Navigation } from '@/core/navigation';
import { isYes, Money } from '@/core/text';
import { openReceipt } from '@/journeys/receipt/openReceipt';
import { bankDay } from '@/journeys/source/bankDay';
import { run } from '@/journeys/task/run';
import { newPayment } from '../../payment/draft';
import { pixFlow } from '../../payment/flow';
import { findAgain } from '../../payment/payee/known/findAgain';
import { paymentReceipt, receiverReceipt } from '../../receipt/receipts';
import { pixProfile } from '../../shared/profile';
import { PIX_ESTADO_PAGAMENTOS as states } from '../../shared/states';
import { PAYMENT_NATURE, PAYMENT_ORIGIN, SCREEN_NAMES } from '../../shared/tables';
import type { MedView } from '../med/medView';
import type { AnalysisParams } from '../med/PixAnalysisDetails';
import { type DetailParams, openRelated } from '../openDetail';
import { refundsOffered, startRefund } from '../refund/startRefund';
import { hasBeenPaid } from '../status';
import type { Transaction } from './consultTransaction';
import { cashKindOf, dayOf } from './detailView';
import { receiverOf } from './parties';

export interface Action {
  label: string;
  iconName: string;
  onPress(): void;
}

/** Debit or credit of the related payment, which went in the opposite direction: a refund and its original. */
export const oppositeNature = ({ direction }: Transaction) =>
  direction === 'payment' ? PAYMENT_NATURE.CREDIT : PAYMENT_NATURE.DEBIT;

/** The key is looked up again, because it may belong to somebody else by now. */
async function repeat({ detail }: Transaction, navigation: Navigation) {
  const former = receiverOf(detail);
  // Without a key there is nothing to look up, so the former account data is used directly and
  // there is no end-to-end identifier to pass on.
  const found = former.key ? await run(() => findAgain(former)) : { payee: former, endToEndId: undefined };
  // Without a result from the lookup, no payment is begun.
  if (!found) return;
  // The former amount is filled in again, converted from reais to cents: 12.5 becomes 1250.
  const known = { amount: Money.cents(detail.valorPagamento), endToEndId: found.endToEndId };
  pixFlow.begin(newPayment(found.payee, former.key ? PAYMENT_ORIGIN.KEY : PAYMENT_ORIGIN.MANUAL, bankDay(), known), navigation);
}

/** The actions that are possible in this state, except cancelling. */
export function actionsOf(transaction: Transaction, { entry }: MedView, params: DetailParams, navigation: Navigation): Action[] {
  const { direction, detail, id, consultMed } = transaction;
  const { codigoEstadoPagamento: state, codigoIdentificadorPagamentoPai: parent } = detail;
  const isSent = direction === 'payment';
  const isScheduled = state === states.AGENDADO.code;
  const actions: Action[] = [];
  // `void` drops the promise that some handlers return, because `onPress` promises no result.
  const offer = (label: string, iconName: string, onPress: () => unknown) =>
    actions.push({ label, iconName, onPress: () => void onPress() });

  if (entry) {
    // The same params serve both screens; only the target depends on `opens`.
    const name = entry.opens === 'history' ? SCREEN_NAMES.PIX_MED_HISTORY : SCREEN_NAMES.PIX_TRANSACTION_ANALISYS_DETAILS_FRAUD;
    const analysis: AnalysisParams = { transactionDetail: detail, consultMed, comeFrom: direction };
    offer(entry.title, 'transacao-pendente', () => navigation.navigate(name, analysis));
  }

  const hasReceiverReceipt = inPilot('PIX_BOTAO_COMPROVANTE_COBRANCAS_RECEBIDAS') && !pixProfile().statement.hasPlainDetails;
  // A sent payment has a receipt once it is paid or scheduled. For a received one, the state
  // doesn't matter, only the pilot and the profile.
  if (isSent ? hasBeenPaid(state) || isScheduled : hasReceiverReceipt) {
    const fetchReceipt = () =>
      isSent
        ? paymentReceipt({ date: dayOf(detail), endToEndId: id })
        : receiverReceipt(params.transaction?.codigoIdentificadorPagamento || id);
    offer('Abrir comprovante', 'banking-bill-receive', () => openReceipt(fetchReceipt, navigation));
  }

  const { key, account, ispb } = receiverOf(detail);
  // Refunds, payments with cash and paid charges can't be repeated as an ordinary payment.
  const isOneOfAKind = parent || cashKindOf(detail) || isYes(detail.indicadorPagamentoCobrancaEmitido);
  // The recipient must be reachable again: by key, or by account together with the bank's `ispb`.
  // `receiverOf` gives no account if there is a key.
  if (isSent && (state === states.PAGO.code || isScheduled) && !isOneOfAKind && (key || (account && ispb))) {
    offer('Repetir este Pix', 'banking-transfer-reccuring', () => repeat(transaction, navigation));
  }

  if (!isSent && refundsOffered(detail).length > 0) {
    // The customer received this payment, so the refund starts from a credit.
    const received = { codigo: id, natureza: PAYMENT_NATURE.CREDIT };
    offer('Devolver', 'banking-money-send', () => startRefund(detail, received, navigation));
  }

  // If the customer came from the original, going back returns to it instead of opening it a
  // second time. Any value except null and undefined counts as that, even false.
  if (parent) {
    offer('Ver Pix original', 'fin-pix', () =>
      params.isFromTransactionFather == null
        ? openRelated({ codigo: parent, natureza: oppositeNature(transaction) }, navigation)
        : navigation.goBack(),
    );
  }
  return actions;
}
