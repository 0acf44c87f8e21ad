/*
 * Lets the employee choose the number of monthly instalments among those possible for the current
 * draft. The options are worked out again on each render, and the choice is written to the draft
 * as a number.
 */
import { countOf, Money, writeMoney } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { assistanceFlow } from '../flow';
import { parcelsFor } from './parcels';
import { RequestStep } from './RequestStep';

export default function SetParcels(props: FlowProps) {
  const { draft, change, next } = useFlow(assistanceFlow, props);
  const { value, quantity } = draft;
  const counts = parcelsFor(draft);
  // The draft may hold a count from before the amount was changed. If it says 12 and the options
  // now end at 6, nothing is selected and the button stays disabled until a new choice is made.
  const isChosen = counts.includes(quantity);
  // Each option shows its share of the amount, computed with the same rounding as on the review
  // and summary screens, so the employee sees the same figure throughout.
  return (
    <RequestStep
      navigation={props.navigation}
      draft={draft}
      title="Em quantas parcelas?"
      text="Elas saem do seu salário, todo mês."
      disabled={!isChosen}
      onNext={() => void next()}
    >
      <RadioButtonGroup
        name="count"
        accessibilityLabel="Parcelas"
        selectedId={isChosen ? String(quantity) : undefined}
        onSelect={(count) => change({ quantity: Number(count) })}
        options={counts.map((count) => ({
          id: String(count),
          label: countOf(count, 'parcela'),
          value: writeMoney(Money.share(value, count, 'up')),
        }))}
      />
    </RequestStep>
  );
}
