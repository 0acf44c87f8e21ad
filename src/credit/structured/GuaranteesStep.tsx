/*
 * Lets the customer tick the investments that secure a loan, then hands the resulting pledges to
 * the next step. The query supplies the investments, the financed total and the amount to block;
 * the only local state is the set of ticked ids. Pledges and their sum are derived again on each
 * render, so the figures shown and the data passed on come from the same calculation.
 */
import { useState } from 'react';
import { Money, writeMoney } from '@/core/text';
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import { Button } from '@/design-system/components/press/Button';
import { tell } from '@/journeys/asking/ask';
import type { FlowProps } from '@/journeys/flow/flow';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { talkToUs } from '@/journeys/pages/talkToUs';
import { adding } from '../contracting/draft';
import { useJourney } from '../contracting/useJourney';
import { CreditPage } from '../shared/CreditPage';
import { additionOf, blockedBy, capacityOf, idOf, pledgesOf, useGuarantees, withGuarantees } from './guarantees';

export default function GuaranteesStep(props: FlowProps) {
  const { draft, next, page } = useJourney(props);
  const query = useGuarantees(draft);
  // Holds ids in the form that idOf builds, such as "1/1/12", because pledgesOf looks products up
  // by that string.
  const [checked, setChecked] = useState(new Set<string>());
  // Until the query has data, the empty list also hides the footer button, so goOn can't run on
  // the zero defaults.
  const { products = [], financed = 0, toBlock = 0 } = query.data ?? {};
  // Ticking isn't the same as pledging: a ticked product that the amount doesn't need gets no
  // pledge.
  const pledges = pledgesOf(products, checked, toBlock);
  const realValueToBeBlocked = blockedBy(pledges);

  function goOn() {
    // The pledges may add up to more than the financed total, since toBlock is the larger of that
    // total and the bank's figure. Hence the test for zero or less.
    const missing = Money.minus(financed, realValueToBeBlocked);
    if (missing <= 0)
      return void next({
        ...adding(draft, 'guarantees', additionOf(pledges)),
        backEnd: withGuarantees,
        resultScreen: 'StructuredCreditSummary',
      });
    tell({
      title: `Faltam ${writeMoney(missing)} de garantia`,
      text: 'Escolha mais um investimento, ou volte e peça um valor menor.',
    });
  }

  return (
    <CreditPage
      {...page}
      progress={70}
      title="Quais investimentos ficam como garantia?"
      text="Eles continuam rendendo. Só o valor bloqueado não pode ser resgatado até você quitar o empréstimo."
      footer={products.length > 0 && <Button label="Continuar" onPress={goOn} />}
    >
      <Loaded
        query={query}
        listIn={() => products}
        empty={{ iconName: 'dollar-rising', title: 'Nenhum investimento serve de garantia agora', action: talkToUs }}
      >
        {() => (
          <>
            <CheckboxGroup
              accessibilityLabel="Investimentos"
              options={products.map((product) => {
                const capacity = capacityOf(product);
                // An unknown capacity shows no description, while pledgesOf lets such a product
                // cover the whole remainder.
                const description = capacity === undefined ? undefined : `Garante até ${writeMoney(capacity)}`;
                return { id: idOf(product), label: product.nomeProdutoGarantia, description };
              })}
              checkedIds={checked}
              onCheck={setChecked}
            />
            <Details
              details={[
                { label: 'Total financiado', value: writeMoney(financed) },
                { label: 'Valor bloqueado', value: writeMoney(realValueToBeBlocked) },
              ]}
            />
          </>
        )}
      </Loaded>
    </CreditPage>
  );
}
