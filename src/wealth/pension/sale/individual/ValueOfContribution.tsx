/*
 * Asks for the monthly amount and the age at which the income starts, and simulates while the
 * customer types. Both inputs form one choice, so a change to either keeps the other and prices
 * the pair again. Whether the amount is a contribution or an income depends on the previous step.
 * The choice and its simulation are saved together once the result is current.
 */
import type { Cents } from '@/core/text';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { QuoteScreen, useQuote, useSimulation } from '@/insurance';
import type { FlowProps } from '@/journeys/flow/flow';
import { currentOf, Priced, SimulatedAmount, simulationFacts, TYPING_PAUSE, WHILE_TYPING } from '../Priced';
import { getYear } from '../people';
import { type IndividualDraft, isByIncome, simulateIncome } from './product';

const USUAL_EXIT_AGE = 65;

/** Multiples of five, starting at least five years ahead. */
function exitAgesOf(age: number): number[] {
  // At 52 the age is rounded up to 55 and five is added, so the list runs from 60 to 80. At 30 the
  // result would be 35, and the minimum of 50 applies instead. An unknown birth date counts as age
  // 0 and also starts at 50.
  const first = Math.max(50, Math.ceil(age / 5) * 5 + 5);
  return [0, 5, 10, 15, 20].map((years) => first + years);
}

export default function ValueOfContribution(props: FlowProps) {
  const quote = useQuote<IndividualDraft>(props);
  const { draft } = quote;
  const byIncome = isByIncome(draft);
  const { dataNascimento } = draft.personalData;
  // Without the date of birth, only the insurer knows which ages have passed, and refuses them.
  const ages = exitAgesOf(dataNascimento ? getYear(dataNascimento) : 0);
  const wanted: Cents = draft.amountInvested ?? 0;
  // Starts at 65 unless the first available age is higher: at 62 the list begins at 70, and so
  // does the choice. An age already in the draft wins. An amount of 0 gives null without a
  // request, which keeps the next button disabled.
  const live = useSimulation(
    { amountInvested: wanted, exitAge: draft.exitAge ?? Math.max(USUAL_EXIT_AGE, ages[0]) },
    // Only the insurer knows the lowest amount, and its refusal says it.
    async (choice) => (choice.amountInvested > 0 ? simulateIncome({ ...draft, ...choice }) : null),
    WHILE_TYPING,
  );
  const { choice } = live;
  const simulation = currentOf(live);

  return (
    <QuoteScreen
      quote={quote}
      title={byIncome ? 'Que renda você quer ter?' : 'Quanto você quer guardar?'}
      next={{ disabled: !simulation, onPress: () => quote.next({ ...choice, simulation }) }}
    >
      <SimulatedAmount
        label={byIncome ? 'Renda por mês' : 'Valor por mês'}
        cents={choice.amountInvested}
        onChange={(amountInvested) => live.change({ ...choice, amountInvested }, TYPING_PAUSE)}
      />
      <SelectField
        label="Começar a receber aos"
        optionsList={ages.map((age) => ({ id: String(age), label: `${age} anos` }))}
        value={String(choice.exitAge)}
        onSelect={(id) => live.change({ ...choice, exitAge: Number(id) })}
      />
      <Priced live={live} detailsOf={simulationFacts} />
    </QuoteScreen>
  );
}
