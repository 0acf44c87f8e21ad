import { DateUtil } from '@/core/date';
import { GAP, Money, writeMoney } from '@/core/text';
import type { Movement } from '@/journeys/movement/movement';
import type { Detail } from '@/journeys/pages/Details';
import { fact } from '@/journeys/pages/Details';
import { seriesFacts } from '@/journeys/series/series';
import { accountName } from '@/journeys/source/source';
import { describeKey } from '../shared/key';
import { AccountOrigin, DATES, type OperationType, PAYMENT_ORIGIN, type PaymentOrigin } from '../shared/tables';
import { describePlan } from './credit/plans';
import { isPaidBy, type PixDraft } from './draft';
import { describeAccount, describeDocument } from './payee/payee';

// The details of a payment, used before and after it is confirmed.

/** What the recipient gets. The interest of a card or a loan is listed in the details. */
export const pixOf = ({ refundOf, amount, payee, date, source }: PixDraft): Movement => ({
  does: refundOf ? 'give back' : 'send',
  amount,
  payee: payee.name,
  day: date,
  source,
});

/** What the customer confirms. Somebody may have paid them several times, so a refund also tells when. */
export function titleOf(draft: PixDraft): Movement {
  const movement = pixOf(draft);
  const moment = draft.refunded?.moment;
  return moment ? { ...movement, payee: `${movement.payee} (Pix de ${DateUtil.format(moment, DATES.DATE_TIME)})` } : movement;
}

/** Whoever signs a loan has to notice if the bank hasn't told this about it. */
const orGap = (text: string) => text || GAP;

/** `paidWith` is a label, such as "Pagar com" or "Transferido da". */
export function fundsFacts(draft: PixDraft, paidWith: string): Detail[] {
  const { source, consult, instalments, card } = draft;
  if (isPaidBy(draft, AccountOrigin.CREDIT_CARD) && card) {
    return [
      { label: card.name || 'Cartão', value: card.ending },
      { label: 'Valor total', value: writeMoney(card.total) },
      { label: 'Taxas de juros', value: orGap(card.monthlyRate) },
    ];
  }
  if (isPaidBy(draft, AccountOrigin.CDC) && instalments) {
    return [
      { label: 'Parcela Pix', value: describePlan(instalments) },
      { label: 'Taxas', value: `${instalments.monthlyRate}% a.m.` },
      { label: '1ª parcela', value: orGap(instalments.firstDay) },
    ];
  }
  const { overdraft = 0 } = consult ?? {};
  const account = source ? accountName(source) : '';
  return [
    ...fact(paidWith, paidWith.endsWith(' da') ? account.toLowerCase() : account),
    ...fact('Cheque especial (suj. a juros)', overdraft > 0 ? writeMoney(overdraft) : undefined),
  ];
}

export const repetitionFacts = ({ repetition }: PixDraft) => seriesFacts(repetition);

/** For these origins, the recipient's bank is shown. */
const withBank: (PaymentOrigin | undefined)[] = [
  PAYMENT_ORIGIN.MANUAL,
  PAYMENT_ORIGIN.KEY,
  PAYMENT_ORIGIN.RECENTS,
  PAYMENT_ORIGIN.READ_QRCODE,
  PAYMENT_ORIGIN.COPY_PASTE,
  PAYMENT_ORIGIN.FAVORITES,
];
export const canShowBankInfo = (origin?: PaymentOrigin) => withBank.includes(origin);

export const payeeFacts = ({ payee, origin }: PixDraft): Detail[] => [
  ...fact('Chave', payee.key && describeKey(payee.key)),
  // Don't repeat the document if it is also the key.
  ...fact('Documento', payee.key === payee.document ? undefined : describeDocument(payee)),
  ...fact('Instituição', canShowBankInfo(origin) ? payee.bank : undefined),
  ...fact('Conta', payee.account && describeAccount(payee.account)),
];

export const refundedParts: Partial<Record<OperationType, string>> = {
  REFUND_BUY: 'Compra',
  REFUND_PIX_CHANGE: 'Troco',
  REFUND_WITHDRAWAL: 'Saque',
};

export const refundFacts = (draft: PixDraft, takenFrom: 'Devolver da' | 'Devolvido da'): Detail[] => [
  { label: 'Valor da devolução', value: writeMoney(draft.amount) },
  ...fact('Referente a', refundedParts[draft.operation]),
  ...fundsFacts(draft, takenFrom),
];

export const commentFact = ({ comment }: PixDraft) => fact('Seu comentário', comment);

/** The part of the amount that the customer gets in cash. */
export function changeFacts({ amount, withdrawal }: Pick<PixDraft, 'amount' | 'withdrawal'>): Detail[] {
  if (!withdrawal) return [];
  if (amount === withdrawal) return [{ label: 'Saque', value: writeMoney(withdrawal) }];
  return [
    { label: 'Compra', value: writeMoney(Money.minus(amount, withdrawal)) },
    { label: 'Troco', value: writeMoney(withdrawal) },
  ];
}
