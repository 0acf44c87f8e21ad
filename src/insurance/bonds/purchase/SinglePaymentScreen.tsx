/*
 * Starts the purchase of a bond that is paid once. It opens a sale, loads the amounts for each
 * term and shows them in PlanChoice. When the customer has chosen, it looks up the matching plan
 * and begins CapFlow with that plan and the same sale.
 */
import { useState } from 'react';
import { KovError } from '@/core/errors';
import type { ScreenProps } from '@/core/navigation';
import { useAskedOnce } from '@/core/query';
import { run } from '@/journeys/task/run';
import { getListPlans, getListValueByDeadline, openSale } from '../sale';
import { CapFlow } from './flow';
import { PlanChoice } from './PlanChoice';
import { deadlineOptions, valueCard } from './plans';

const TITLE = 'Tallir Pagamento Único';

/**
 * The sale has to be opened first, because the request for the amounts needs it. Terms without
 * valores are dropped, so the code below can map over them unchecked.
 */
async function loadValues() {
  const sale = await openSale();
  const { listaPrazoValor = [] } = await getListValueByDeadline(sale);
  return { sale, terms: listaPrazoValor.flatMap(({ prazo, valores }) => (valores ? { prazo, valores } : [])) };
}

export default function SinglePaymentScreen({ navigation }: ScreenProps) {
  const { data, error, refetch } = useAskedOnce(loadValues);
  const [picked, pick] = useState<string>();
  const terms = data?.terms ?? [];
  // At first picked is undefined, and Number(undefined) is NaN, which equals no prazo, so the
  // first term is used. After a choice, '24' finds the term with prazo 24.
  const term = terms.find(({ prazo }) => prazo === Number(picked)) ?? terms.at(0);
  const cards = term?.valores.map((value) => valueCard(term.prazo, value)) ?? [];

  // A card holds just a term and an amount, so the plan itself is requested here. If none matches,
  // the error is thrown inside run, and the flow doesn't begin without a plan.
  async function begin({ deadline, installmentValue }: (typeof cards)[number]['plano']) {
    if (!data) return;
    const plan = await run(async () => {
      const found = (await getListPlans(deadline, installmentValue, data.sale)).listaMatrizItem?.at(0);
      if (!found) throw new KovError('Este plano não está mais disponível. Escolha outro valor.', { nothingDone: true });
      return found;
    });
    if (plan) CapFlow.begin({ sale: data.sale, plan, isSingle: true }, navigation);
  }

  return (
    <PlanChoice
      title={TITLE}
      question="Quanto quer guardar?"
      deadlines={deadlineOptions(terms.map(({ prazo }) => prazo))}
      deadline={String(term?.prazo)}
      cards={{ data: data && cards, error, refetch }}
      onDeadline={pick}
      onChoose={begin}
    />
  );
}
