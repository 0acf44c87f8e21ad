import { capitalizeFirst, Money, writeMonths } from '@/core/text';
import type { Movement } from '@/journeys/movement/movement';
import { sendAdjustEvent } from '../../kit/tags';
import type { Parameter, Plan } from '../records';
import { formatCapMoney } from '../texts';
import type { BondDraft } from './flow';

export const BEST_OFFER = '0';

export const deadlineOptions = (deadlines: number[], hasOffer = false) => [
  ...(hasOffer ? [{ id: BEST_OFFER, label: 'Melhor Oferta' }] : []),
  ...deadlines.map((months) => ({ id: String(months), label: writeMonths(months) })),
];

/** Only the amount tells one card from the other. Its id is what customers read, because the list may be loaded again in another order. */
const cardOf = <P>(name: string, price: number, months: number, plano: P) => {
  const [label, description] = [formatCapMoney(price), `${name}, ${writeMonths(months)}`];
  return { id: `${label} ${description}`, label, description, plano };
};

export const planCard = (plano: Plan) =>
  cardOf(capitalizeFirst(plano.nomePlanoReduzido), plano.valorParcela, plano.valorPrazoPagamento, plano);

export const valueCard = (deadline: number, installmentValue: number) =>
  cardOf(`CAP ${installmentValue}`, installmentValue, deadline, { deadline, installmentValue });

/** For the best offer, the second amount is preselected, if there is one. */
export const firstCard = (deadline: string, count: number) => (deadline === BEST_OFFER && count > 1 ? 1 : 0);

export function sendPlanTags(code: number, tags: Parameter[]): void {
  for (const tag of tags) if (tag.codigoItem.includes(String(code))) sendAdjustEvent(tag.textoDescricaoItem);
}

export function purchaseOf({ plan, isSingle, source }: BondDraft): Movement {
  const price = Money.cents(plan.valorParcela);
  return { does: 'hire', amount: isSingle ? price : { monthly: price }, payee: capitalizeFirst(plan.nomePlanoReduzido), source };
}
