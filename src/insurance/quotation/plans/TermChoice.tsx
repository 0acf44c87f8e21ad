/*
 * Offers the plan's terms as radio buttons, labelled with their years and any discount.
 */
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { type Plan, writeYears, yearsOf } from './plans';

interface Props {
  plan: Plan;
  term?: number;
  onChange(term: number): void;
}

/** The number of years to buy at once. */
export function TermChoice({ plan, term, onChange }: Props) {
  // With a single term there is nothing to choose.
  if (plan.terms.length < 2) return null;
  // A discount of 10 reads "10% de desconto"; one of 0 gives no description.
  const options = plan.terms.map(({ years, discount }) => ({
    id: String(years),
    label: writeYears(years),
    description: discount ? `${discount}% de desconto` : undefined,
  }));
  return (
    <RadioButtonGroup
      label="Por quanto tempo?"
      options={options}
      selectedId={String(yearsOf(plan, term))}
      onSelect={(years) => onChange(Number(years))}
    />
  );
}
