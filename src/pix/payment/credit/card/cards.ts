import { FeatureFlag } from '@/core/features';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { writeReais } from '@/journeys/amounts/amounts';
import { getCurrentDate } from '../../../shared/customer';
import { inPilot } from '../../../shared/pilots';
import { pixProfile } from '../../../shared/profile';
import { AccountOrigin, FEATURE_FLAG, OPERATION_TYPE } from '../../../shared/tables';
import { isPaidBy, type PixDraft, type Source } from '../../draft';
import { calculateCardCost, consultCardPixAuthorization } from './operations';

export const cardSource: Source = { kind: AccountOrigin.CREDIT_CARD, name: 'Cartão de crédito' };

const isCardOffered = () => pixProfile().paysByCard && inPilot('PIX_CREDIT_CARD_PAYMENT') && !KovUser.isPJ();

/** Whether the bank lets the customer pay by card. Nobody knows: no. */
export async function clientApprovedToPaymentByCreditCard(): Promise<boolean> {
  const answer = await consultCardPixAuthorization().catch(() => undefined);
  return answer?.indicadorAutorizadoPagamentoInstantaneo === 'S';
}

/** For `useQuery`. */
export const cardApproval = () => ({
  queryKey: ['pix card approval'],
  queryFn: clientApprovedToPaymentByCreditCard,
  enabled: isCardOffered(),
});

/** A card pays what leaves today, once, and hands out no cash. */
export const canBePaidByCard = ({ operation, repeats, date }: PixDraft) =>
  operation === OPERATION_TYPE.PAYMENT && !repeats && date === getCurrentDate();

/** The smallest Pix that a card pays, in cents. */
export const getMinimumAmountCreditCard = () =>
  100 * (Number(FeatureFlag.getFeatureValue(FEATURE_FLAG.MIN_PIX_CREDIT_VALUE)) || 10);

/** Why a card can't pay this amount. */
export function cardProblem(draft: PixDraft): string | undefined {
  const smallest = getMinimumAmountCreditCard();
  if (!isPaidBy(draft, AccountOrigin.CREDIT_CARD) || draft.amount >= smallest) return undefined;
  return `O valor do pagamento deve ser a partir de ${writeReais(smallest)}.`;
}

/** For `useQuery`: what this payment costs on the card. */
export function costOf({ amount }: PixDraft, identificadorCartao: string) {
  const query = { identificadorCartao, valor: Money.reais(amount) };
  return { queryKey: ['pix card cost', query], queryFn: () => calculateCardCost(query) };
}
