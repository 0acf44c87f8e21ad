import { ParameterConstants as CODES, comesWithCard } from '@/onboarding/core/codes';
import { TASKS } from '@/onboarding/core/tasks';
import { cents } from '../bank/money';
import { newPlastic } from '../bank/products/cards';
import { refuse } from '../bank/requests/refuse';
import type { OpeningRequest } from './requests';
import type { TaskRow } from './tasks';

export const cardChoice: TaskRow = {
  task: TASKS.CARD_CHOICE,
  applies: ({ product, features }) => comesWithCard(product.code) || features.has(CODES.FEATURE_CODE_TO_CREDIT_CARD),
  needs: ({ product, card }) => card || !comesWithCard(product.code),
};

/** There is no physical card, so nothing has to be delivered. */
export const isDigital = ({ features }: OpeningRequest) => features.has(CODES.FEATURE_CODE_TO_DIGITAL_CARD);

/** For customers who only apply for a card. If they return later, the physical card may have arrived. */
export const newCard: TaskRow[] = [
  { task: TASKS.CARD_LIMIT, needs: ({ card }) => card?.dueDay },
  { task: TASKS.VIRTUAL_CARD },
  {
    task: TASKS.CARD_UNLOCK,
    applies: (request) => request.isResumed && !isDigital(request),
  },
];

/** Customers who only apply for a card can buy with this one until the physical card arrives. */
export const virtualCardOf = ({ records }: OpeningRequest) => records('virtual card', () => newPlastic('virtual'));

/** In reais. Depends on the chosen card. */
export const creditOf = ({ records }: OpeningRequest) => records('credit', () => ({ highestLimit: 0 }));

/** Issues the card with the requested limit, in reais. */
export function grantLimit(request: OpeningRequest, limit = 0) {
  if (!request.card) throw refuse(422, 'Escolha primeiro o seu cartão');
  if (limit > creditOf(request).highestLimit) throw refuse(422, 'Este limite não está disponível');
  request.card.limit = cents(limit);
  return request.card;
}

export const packageOf = ({ records }: OpeningRequest) => records<{ code?: number; debitDay?: number }>('package', () => ({}));

export const benefitPackage: TaskRow = { task: TASKS.BENEFIT_PACKAGE, needs: (request) => packageOf(request).code };
