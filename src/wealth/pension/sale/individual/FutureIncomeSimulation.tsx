/*
 * Lets the customer choose for how many years the income is paid and shows what each choice does
 * to the simulation. The available terms are loaded once, while a change of term asks for a new
 * simulation based on the rest of the draft. The customer can go on only with a current
 * simulation, which is saved together with its term.
 */
import { optional, useAskedOnce } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { QuoteScreen, useQuote, useSimulation } from '@/insurance';
import type { FlowProps } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { currentOf, Priced, simulationFacts } from '../Priced';
import { getTimeFrames } from './operations';
import { type IndividualDraft, simulateIncome } from './product';

const TITLE = 'Por quanto tempo quer receber?';

/** If the company names no terms, customers go on with the usual one. */
async function termsOr(usual: number): Promise<number[]> {
  // An empty list is treated like a missing answer. With a usual term of 10, both give [10], so
  // there is still an option to select.
  const terms = await optional(getTimeFrames());
  return terms?.length ? terms : [usual];
}

export default function FutureIncomeSimulation(props: FlowProps) {
  const quote = useQuote<IndividualDraft>(props);
  const { draft } = quote;
  const timeFrames = useAskedOnce(() => termsOr(draft.rightTermYearChoose));
  // Replaces just the term in the draft, so the amount, exit age and profile from the earlier
  // steps stay the same and the results can be compared.
  const live = useSimulation(draft.rightTermYearChoose, (rightTermYearChoose) =>
    simulateIncome({ ...draft, rightTermYearChoose }),
  );
  const simulation = currentOf(live);
  return (
    <QuoteScreen
      quote={quote}
      title={TITLE}
      next={{ disabled: !simulation, onPress: () => quote.next({ rightTermYearChoose: live.choice, simulation }) }}
    >
      <Loaded query={timeFrames} isPart>
        {(terms) => (
          <RadioButtonGroup
            accessibilityLabel={TITLE}
            options={terms.map((years) => ({ id: String(years), label: `${years} anos` }))}
            selectedId={String(live.choice)}
            onSelect={(id) => live.change(Number(id))}
          />
        )}
      </Loaded>
      <Priced live={live} detailsOf={simulationFacts} />
      <Note>Saldo e renda são estimativas, e não garantia de resultado.</Note>
    </QuoteScreen>
  );
}
