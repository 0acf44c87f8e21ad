/*
 * Lets the customer choose a monthly bond plan by term. The sale, the terms and the personal offer
 * are loaded together first; the chosen term then decides which plans are loaded as cards.
 * Choosing a card starts the purchase flow with the sale and the plan.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { optional, useAnswer, useAskedOnce } from '@/core/query';
import { consultOfferUAN, listDeadlines, listPeriodicPlans, listPeriodicPlansByDeadline } from '../operations';
import { BOND_OFFER, openSale } from '../sale';
import { CapFlow } from './flow';
import { PlanChoice } from './PlanChoice';
import { BEST_OFFER, deadlineOptions, planCard } from './plans';

async function loadTerms() {
  // If the customer's personal offer can't be loaded, the usual plans are still available.
  const [sale, { listaPrazo = [] }, offer] = await Promise.all([
    openSale(),
    listDeadlines(),
    optional(consultOfferUAN(BOND_OFFER)),
  ]);
  // The second argument says whether a personal offer exists. A failed request, a missing list and
  // an empty one all count as no offer.
  const months = listaPrazo.map((each) => each.quantidadePrazoCapitalizacao);
  return { sale, deadlines: deadlineOptions(months, Boolean(offer?.listaOferta?.length)) };
}

async function loadCards(deadline: string) {
  // An empty term means that none is known yet, so no request is made.
  if (!deadline) return [];
  const { listaMatrizItem = [] } = await (deadline === BEST_OFFER
    ? listPeriodicPlans()
    : listPeriodicPlansByDeadline({ deadline }));
  return listaMatrizItem.map(planCard);
}

export default function MonthlyPlansScreen({ navigation }: ScreenProps) {
  const terms = useAskedOnce(loadTerms);
  const [picked, pick] = useState<string>();
  const { sale, deadlines = [] } = terms.data ?? {};
  // The customer's own pick wins over the first term in the list. Until the terms arrive this is
  // an empty string.
  const deadline = picked ?? deadlines.at(0)?.id ?? '';
  // Plans are requested only once the sale is open. Before that, the cards show the loading state
  // or error of the terms.
  const cards = useAnswer(loadCards, deadline, { enabled: Boolean(sale) });
  return (
    <PlanChoice
      title="Tallir Mensal"
      question="Quanto quer guardar por mês?"
      deadlines={deadlines}
      deadline={deadline}
      cards={sale ? cards : { data: undefined, error: terms.error, refetch: terms.refetch }}
      onDeadline={pick}
      onChoose={(plan) => sale && CapFlow.begin({ sale, plan, isOffer: deadline === BEST_OFFER }, navigation)}
    />
  );
}
