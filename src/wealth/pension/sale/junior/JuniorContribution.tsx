/*
 * Lets the customer choose between saving monthly and paying once, and simulates the plan for the
 * amount entered. The suggestions are loaded first, because the first choice may depend on them;
 * after that, the choice lives in the live simulation and not in the draft. The draft receives the
 * simulation when the customer goes on or opens one of the screens for a single value, which read
 * it there and store their own result in its place.
 */
import { KovBundleNavigation } from '@/core/bundles';
import { useAskedOnce } from '@/core/query';
import { type Cents, Money, writeMoney } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { defaultOffer, LinkLine, OfferCards, type Quote, QuoteScreen, useQuote, useSimulation } from '@/insurance';
import type { FlowProps } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import type { Simulation } from '../operations';
import { currentOf, Priced, SimulatedAmount, simulationFacts, TYPING_PAUSE, WHILE_TYPING } from '../Priced';
import { getListInvestmentSuggestion, type Suggestion } from './operations';
import { Projection } from './Projection';
import { type Contributions, type JuniorDraft, MONTHLY, PAYMENT_TYPES, SINGLE, simulateJunior } from './product';

const TITLE = 'Quanto você quer guardar?';

interface Choice extends Contributions {
  isSingle: boolean;
  /** The simulation, if another screen has already loaded it. */
  known?: Simulation;
}

/**
 * Prefers the draft's simulation, then the amounts brought along from the goal simulator, then the
 * default suggestion. Without any suggestion, the monthly amount starts at 0.
 */
function firstChoice({ simulation: known, planMembershipInformation }: JuniorDraft, suggestions: Suggestion[]): Choice {
  const suggested: Contributions = { monthly: Money.cents(defaultOffer(suggestions)?.valorSugestao ?? 0), initial: 0 };
  const { monthly, initial } = known ?? planMembershipInformation ?? suggested;
  // Only an initial value without a monthly one counts as a single payment: 0 and 500000 cents do,
  // 20000 and 500000 don't, and neither do two zeros.
  return { monthly, initial, isSingle: monthly === 0 && initial > 0, known };
}

/**
 * An empty list of suggestions also leads to the choices, just without offer cards. Only a list
 * that hasn't arrived keeps the customer on the loading screen.
 */
export default function JuniorContribution(props: FlowProps) {
  const quote = useQuote<JuniorDraft>(props);
  const suggestions = useAskedOnce(() => getListInvestmentSuggestion());
  // The screens for final and initial value store a new simulation in the draft. The new key then resets the choices.
  if (suggestions.data)
    return <Choices key={JSON.stringify(quote.draft.simulation)} quote={quote} suggestions={suggestions.data} />;
  return (
    <QuoteScreen quote={quote} title={TITLE}>
      <Loaded query={suggestions} alert={{ leave: KovBundleNavigation.closeBundle }}>
        {() => null}
      </Loaded>
    </QuoteScreen>
  );
}

function Choices({ quote, suggestions }: { quote: Quote<JuniorDraft>; suggestions: Suggestion[] }) {
  const amountOf = ({ isSingle, initial, monthly }: Choice) => (isSingle ? initial : monthly);
  // A known simulation is used as it is, without a request. Changed choices carry no `known`, so
  // they are simulated anew. An amount of 0 gives null, even if a monthly plan has an initial
  // value, and the customer can't go on.
  const live = useSimulation(
    firstChoice(quote.draft, suggestions),
    async (choice) => choice.known ?? (amountOf(choice) > 0 ? simulateJunior(quote.draft, choice) : null),
    WHILE_TYPING,
  );
  const { isSingle, monthly, initial } = live.choice;
  const simulation = currentOf(live);
  const offers = suggestions.map(({ textoTitulo, valorSugestao }) => {
    const cents = Money.cents(valorSugestao);
    // The amount doubles as the id, so typing exactly 15000 cents also selects the card that
    // offers 15000.
    return { id: String(cents), cents, label: textoTitulo, value: writeMoney(cents), unit: 'por mês' };
  });
  // With a single payment, 20000 cents become the initial value and the monthly one is 0. With a
  // monthly plan they become the monthly amount, and an initial value chosen earlier is kept. Only
  // typing passes a delay.
  const setAmount = (cents: Cents, delay?: number) =>
    live.change(isSingle ? { isSingle, monthly: 0, initial: cents } : { isSingle, monthly: cents, initial }, delay);
  // The simulation must be in the draft before the other screen opens: the one for the final value
  // takes over its initial value, and the one for the initial value its monthly amount.
  function open(screen: 'NewJuniorFinalValueRodudoz' | 'NewJuniorInitialValueRodudoz') {
    if (simulation) quote.change({ simulation });
    quote.show(screen);
  }

  return (
    <QuoteScreen quote={quote} title={TITLE} next={{ disabled: !simulation, onPress: () => quote.next({ simulation }) }}>
      <RadioButtonGroup
        accessibilityLabel="Como quer guardar"
        options={PAYMENT_TYPES}
        selectedId={String(isSingle ? SINGLE : MONTHLY)}
        onSelect={(id) => live.change({ isSingle: Number(id) === SINGLE, monthly: 0, initial: 0 })}
      />
      {!isSingle && offers.length > 0 && (
        <OfferCards
          offers={offers}
          selectedId={String(monthly)}
          onSelect={(id) => setAmount(offers.find((offer) => offer.id === id)?.cents ?? 0)}
        />
      )}
      <SimulatedAmount
        label={isSingle ? 'Valor da contribuição' : 'Valor por mês'}
        cents={amountOf(live.choice)}
        onChange={(cents) => setAmount(cents, TYPING_PAUSE)}
      />
      <Priced live={live} detailsOf={simulationFacts} />
      {!isSingle && (
        <CardRows>
          <LinkLine icon="tv-investimentos" label="Escolher o valor final" onPress={() => open('NewJuniorFinalValueRodudoz')} />
          {simulation && (
            <LinkLine
              icon="add-circle"
              label="Começar com um valor inicial"
              onPress={() => open('NewJuniorInitialValueRodudoz')}
            />
          )}
        </CardRows>
      )}
      {simulation && <Projection simulation={simulation} />}
    </QuoteScreen>
  );
}
