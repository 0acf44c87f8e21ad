import { FeatureFlag, inPilot } from '@/core/features';
import { optional, useAnswer } from '@/core/query';
import { isYes, Money, writeMoney } from '@/core/text';
import { KovUser } from '@/core/user';
import { bankDay } from '@/journeys/source/bankDay';
import { pixProfile } from '../../../shared/profile';
import { AccountOrigin, FEATURE_FLAG, OPERATION_TYPE } from '../../../shared/tables';
import { isPaidBy, type PixDraft, type Source } from '../../draft';
import { consultCardPixAuthorization } from './operations';

export const cardSource: Source = { kind: AccountOrigin.CREDIT_CARD, name: 'Cartão de crédito' };

const isCardOffered = () => pixProfile().paysByCard && inPilot('PIX_CREDIT_CARD_PAYMENT') && !KovUser.isPJ();

/** Whether the customer may pay Pix by card. False if that can't be found out. */
export async function clientApprovedToPaymentByCreditCard(): Promise<boolean> {
  const answer = await optional(consultCardPixAuthorization());
  return isYes(answer?.indicadorAutorizadoPagamentoInstantaneo);
}

export const useCardApproval = () => useAnswer(clientApprovedToPaymentByCreditCard, undefined, { enabled: isCardOffered() }).data;

/** Cards can only be used for single payments today, and not for cash. */
export const canBePaidByCard = ({ operation, repeats, date }: PixDraft) =>
  operation === OPERATION_TYPE.PAYMENT && !repeats && date === bankDay();

/** Minimum amount for payments by card, in cents. */
export const getMinimumAmountCreditCard = () =>
  Money.cents(Number(FeatureFlag.getFeatureValue(FEATURE_FLAG.MIN_PIX_CREDIT_VALUE)) || 10);

/** Why a card can't pay this amount. Undefined if it can. */
export function cardProblem(draft: PixDraft): string | undefined {
  const smallest = getMinimumAmountCreditCard();
  if (!isPaidBy(draft, AccountOrigin.CREDIT_CARD) || draft.amount >= smallest) return undefined;
  return `O valor do pagamento deve ser a partir de ${writeMoney(smallest)}.`;
}

/** The input of `calculateCardCost` for this payment. */
export const costWanted = ({ amount }: PixDraft, identificadorCartao: string) => ({
  identificadorCartao,
  valor: Money.reais(amount),
});
