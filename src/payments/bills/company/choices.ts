import { useState } from 'react';
import { KovError } from '@/core/errors';
import { type Cents, Money } from '@/core/text';
import { choose } from '@/journeys/asking/choose';
import { currentSource, type PaymentSource, planTerms, planTitle, useSources } from '@/journeys/source';
import { run } from '@/journeys/task/run';
import { type BillPlan, cardSources, findPlans } from '../shared/cards';
import type { CreditCard } from '../shared/operations';
import { companyOptionOf } from './rules';

/** The company's choices for paying a bill. */
export interface Choices {
  /** In cents. */
  amount: Cents;
  day: string;
  source: PaymentSource;
  plan?: BillPlan;
}

/** The company's account and cards, with the selected one. Company cards don't need a security code. */
export function useCompanySources(cards?: CreditCard[]) {
  const [account] = useSources();
  const [chosen, onChange] = useState<PaymentSource>();
  const sources: PaymentSource[] = [
    { ...account, name: companyOptionOf(account.kind).label },
    ...cardSources(cards).map((card) => ({ ...card, terms: companyOptionOf(card.kind).label, inInstalments: true })),
  ];
  return { sources, chosen: currentSource(sources, chosen), onChange };
}

/** If a card is used, asks for the number of instalments. Resolves to undefined if the customer cancels. */
export async function withPlan(choices: Choices): Promise<Choices | undefined> {
  const { card } = choices.source;
  if (!card) return choices;
  const plans = await run(async () => {
    const found = await findPlans({ id: card.id, amount: choices.amount });
    if (found.length === 0) throw new KovError('Este cartão não paga esta conta. Escolha outra forma de pagamento.');
    return found;
  });
  const options = plans?.map((value) => ({ label: planTitle(value), description: planTerms(value), value }));
  const plan = options && (await choose({ title: 'Em quantas parcelas?', options }));
  return plan && { ...choices, plan };
}

/** The choices in the format for both types of bills. */
export const wireChoices = ({ amount, day, source, plan }: Choices) => ({
  data: day,
  valor: Money.format(amount),
  identificadorCartao: source.card?.id,
  quantidadeParcelas: plan?.count,
});
