/*
 * Asks whether the customer wants to start from a monthly contribution or from a desired income.
 * The answer is stored in the draft as soon as it is picked, and it decides how the next screen
 * labels the amount and which field the simulation request fills.
 */
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { QuoteScreen, useQuote } from '@/insurance';
import { tell } from '@/journeys/asking/ask';
import type { FlowProps } from '@/journeys/flow/flow';
import type { IndividualDraft } from './product';

const TITLE = 'Como você quer simular?';

/**
 * The ids are exactly the two values that ContributionOrDesired accepts, which is what the cast in
 * pick relies on. A new option needs a matching value in that type.
 */
const OPTIONS = [
  {
    id: 'contributionAmount',
    label: 'Pelo que posso guardar',
    description: 'Você diz o valor por mês e vê a renda que ele traz.',
  },
  { id: 'desiredIncome', label: 'Pela renda que quero ter', description: 'Você diz a renda e vê quanto guardar por mês.' },
];

export default function TypeOfContribution(props: FlowProps) {
  const quote = useQuote<IndividualDraft>(props);
  const picked = quote.draft.ContributionOrDesired;
  // Resets the amount, because a contribution mustn't turn into an income.
  const pick = (id: string) => quote.change({ ContributionOrDesired: id as typeof picked, amountInvested: 0 });
  return (
    <QuoteScreen
      quote={quote}
      title={TITLE}
      next={{}}
      onSubmit={() => void quote.next()}
      onError={() => tell({ title: 'Escolha como simular' })}
    >
      <RadioButtonGroup
        accessibilityLabel={TITLE}
        options={OPTIONS}
        selectedId={picked}
        onSelect={pick}
        missing="Escolha como simular."
      />
    </QuoteScreen>
  );
}
