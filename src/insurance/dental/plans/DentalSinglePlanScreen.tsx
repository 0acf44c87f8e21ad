/*
 * Looks up one monthly plan by the code in the route and lets the customer sign up for it. The
 * plans come from usePlans, the choice of user is kept here, and goOnWith passes both on to the
 * quote. The yearly variants aren't shown apart: waysToPay collects them for the price and for the
 * next step.
 */
import { useState } from 'react';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import type { FlowProps } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { QuoteScreen } from '../../quote/QuoteScreen';
import { useQuote } from '../../quote/quote';
import { dentalSale } from '../product';
import { goOnWith, waysToPay, writePrice } from './chosen';
import { PlanContent } from './PlanContent';
import { isForChildren } from './plans';
import { usePlans } from './usePlans';

interface Props extends FlowProps {
  route: FlowProps['route'] & { params?: { planGroupCode?: number; isGift?: boolean } };
}

/**
 * The ids are compared as literals below, where everything except 'other' counts as the customer.
 */
const USERS = [
  { id: 'self', label: 'Para mim', description: 'Depois você pode incluir dependentes' },
  { id: 'other', label: 'Para outra pessoa', description: 'Você paga, e ela usa o plano' },
];

/** Offers a single plan, for the customer or as a gift. */
export default function DentalSinglePlanScreen(props: Props) {
  const { planGroupCode, isGift = false } = props.route.params ?? {};
  const quote = useQuote(props, { sale: dentalSale });
  const query = usePlans();
  const { data } = query;
  // The route only gives the first value. After that the customer's choice counts, and for a
  // children's plan, where the question is left out, goOnWith sets the gift itself.
  const [isForOther, setForOther] = useState(isGift);
  // From a link, the code arrives as a text.
  const plan = query.data?.monthly.find(({ codigoProdutoOdontologico: code }) => String(code) === String(planGroupCode));
  // Title, price and next step stay undefined until the plan is found, so nobody can continue with
  // a code that isn't on sale.
  return (
    <QuoteScreen
      quote={quote}
      leavesAtOnce
      title={plan?.textoItemComercializacaoLista}
      subtitle={plan && data && writePrice(waysToPay(plan, data))}
      next={plan && data && { onPress: () => goOnWith(quote, waysToPay(plan, data), isForOther) }}
    >
      <Loaded query={query}>
        {() =>
          plan ? (
            <>
              {!isForChildren(plan) && (
                <RadioButtonGroup
                  label="Para quem é o plano?"
                  options={USERS}
                  selectedId={isForOther ? 'other' : 'self'}
                  onSelect={(id) => setForOther(id === 'other')}
                />
              )}
              <PlanContent plan={plan} />
            </>
          ) : (
            <Message iconName="ui-information" title="Este plano não está mais à venda" action={{ label: 'Ver outros planos' }} />
          )
        }
      </Loaded>
    </QuoteScreen>
  );
}
