/*
 * Compares the customer's own simulation with one for the recommended contribution and saves
 * whichever is selected. Both the suggestion and the missing amount are optional, so if they fail
 * the customer's own offer remains. The selected simulation and its monthly amount are saved
 * together, because later steps simulate again from that amount.
 */
import { useState } from 'react';
import { optional, useAskedOnce } from '@/core/query';
import { inReais, Money, writeMoney } from '@/core/text';
import { OfferCards, QuoteScreen, useQuote } from '@/insurance';
import type { FlowProps } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { simulationOf } from '../draft';
import type { Simulation } from '../operations';
import { getRetrieveMissingValueRequest, getSugestionCard } from './operations';
import type { IndividualDraft } from './product';

/**
 * Shows the monthly income if the simulation has one, and otherwise the estimated balance.
 */
const offerOf = (id: string, label: string, { monthly, income, reserve }: Simulation) => ({
  id,
  label,
  value: writeMoney(monthly),
  unit: 'por mês',
  description: income > 0 ? `Renda estimada de ${writeMoney(income)} por mês` : `Saldo estimado de ${writeMoney(reserve)}`,
});

/** Shows the recommended contribution next to the lower one that the customer has chosen, which stays selected. */
export default function SuggestedContribution(props: FlowProps) {
  const quote = useQuote<IndividualDraft>(props);
  // Kept from the first render, because going on may write the suggested simulation to the draft,
  // and the card with the customer's own value must not change along with it.
  const [own] = useState(simulationOf(quote.draft));
  const [picked, setPicked] = useState('own');
  const { valorContribuicaoTotal } = quote.draft.dataNegotiation;
  // Nobody needs the suggestion to go on with the amount of their choice.
  const load = () =>
    Promise.all([
      optional(getSugestionCard({ numeroSimulacao: own.id })),
      optional(getRetrieveMissingValueRequest({ valorContribuicao: Money.reais(own.monthly), valorContribuicaoTotal })),
    ]);
  const query = useAskedOnce(load);
  // Both are undefined while loading or after a failure. The subtitle needs both, so a missing
  // amount of 0 also leaves it out.
  const [cardSugestion, missing] = query.data ?? [];
  // The suggested card can be picked only if it was loaded, so a selection has a simulation behind
  // it.
  const simulation = picked === 'own' ? own : cardSugestion;

  return (
    <QuoteScreen
      quote={quote}
      title="Quer guardar um pouco mais?"
      subtitle={missing && cardSugestion ? `Com mais ${inReais(missing)} por mês você chega ao valor que sugerimos.` : undefined}
      next={query.data && { onPress: () => quote.next({ simulation, amountInvested: simulation?.monthly }) }}
    >
      <Loaded query={query}>
        {([suggested]) => (
          <OfferCards
            offers={[offerOf('own', 'Seu valor', own), ...(suggested ? [offerOf('suggested', 'Sugestão', suggested)] : [])]}
            selectedId={picked}
            onSelect={setPicked}
          />
        )}
      </Loaded>
    </QuoteScreen>
  );
}
