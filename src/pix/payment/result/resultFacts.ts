/*
 * Assembles the labelled values shown with the result, in the order in which they appear. The
 * helpers return lists that are spread into one, so a fact that doesn't apply can add nothing. The
 * state decides on wording and dates, while the draft supplies the values.
 */
import { DateUtil } from '@/core/date';
import { writeMoney } from '@/core/text';
import { KovUser } from '@/core/user';
import type { Detail } from '@/journeys/pages/Details';
import { dayOfTransfer } from '@/journeys/series/series';
import { pixProfile } from '../../shared/profile';
import { isCancelled, isRefused, PIX_ESTADO_PAGAMENTOS as states } from '../../shared/states';
import { AccountOrigin, DATES } from '../../shared/tables';
import { answersDependant, isPaidBy, type PixDraft } from '../draft';
import { changeFacts, commentFact, fundsFacts, payeeFacts, repetitionFacts } from '../facts';
import { priceDetails } from '../value/contents';
import { summaryDates } from './summaryResult';

const ofPayment = { amount: 'Valor do pagamento', day: 'Data do pagamento', funds: 'Pago com' } as const;
const ofDependant = { amount: 'Valor da transferência', day: 'Data da transferência', funds: 'Transferido da' } as const;

function whenOf({ date, outcome, repetition }: PixDraft, state: number, label: string, shownAt: Date): Detail[] {
  // The first transfer of the series has been made, so number 2 is the next one.
  if (state === states.PAGO.code && repetition) {
    return [
      { label: 'Agendado para', value: dayOfTransfer(date, repetition.frequency, 2) },
      { label: 'Transferido a 1ª vez em', value: date },
    ];
  }
  // The time in the outcome wins over the moment at which the screen was shown.
  const moment = outcome?.moment ?? shownAt;
  // Also for payments that were cancelled or wait for a signature, because they weren't carried out today.
  if (DateUtil.isAfter(date, DateUtil.format(shownAt, DATES.DATE), DATES.DATE)) return [{ label: 'Agendado para', value: date }];
  // With 15/02 as the date, a screen shown on 14/02 says just that the payment is scheduled; one
  // shown on 15/02 gets here and gives day and time.
  return [
    { label, value: DateUtil.format(moment, DATES.DATE) },
    { label: 'Horário', value: DateUtil.format(moment, 'HH:mm') },
  ];
}

/** `shownAt` is used if the answer didn't contain a time. */
export function resultFacts(draft: PixDraft, state: number, shownAt = KovUser.serverNow()): Detail[] {
  const words = answersDependant(draft) ? ofDependant : ofPayment;
  // Changes just the label of the amount; day and funds keep their words.
  const isTransfer = isPaidBy(draft, AccountOrigin.CDC) && pixProfile().callsLoanTransfer;
  // The funds are labelled as used only once the payment is paid. A cancelled or refused payment
  // leaves out its repetition.
  return [
    { label: isTransfer ? ofDependant.amount : words.amount, value: writeMoney(draft.amount) },
    ...fundsFacts(draft, state === states.PAGO.code ? words.funds : 'Pagar com'),
    ...changeFacts(draft),
    ...priceDetails(draft),
    ...(pixProfile().hasSummaryResult ? summaryDates(draft, state) : whenOf(draft, state, words.day, shownAt)),
    ...(isCancelled(state) || isRefused(state) ? [] : repetitionFacts(draft)),
    ...payeeFacts(draft),
    ...commentFact(draft),
  ];
}
