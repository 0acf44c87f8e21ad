import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { type Plan, writeYears } from './plans';

interface Props {
  plan: Plan;
  term?: number;
  onChange(term: number): void;
}

/** The number of years to buy at once. */
export function TermChoice({ plan, term = 0, onChange }: Props) {
  if (plan.terms.length < 2) return null;
  const options = plan.terms.map(({ years, discount }, place) => ({
    id: String(place),
    label: writeYears(years),
    description: discount ? `${discount}% de desconto` : undefined,
  }));
  return (
    <RadioButtonGroup
      label="Por quanto tempo?"
      options={options}
      selectedId={String(term)}
      onSelect={(place) => onChange(Number(place))}
    />
  );
}
