import { type Cents, countOf, writeMoney } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';

/** A way to pay in instalments. Amounts are in cents. */
export interface CardPlan {
  count: number;
  each: Cents;
  /** What the instalments cost in addition to the amount. */
  fee: Cents;
  total: Cents;
}

/** "3x de R$ 42,10" */
export const planTitle = ({ count, each }: CardPlan) => `${count}x de ${writeMoney(each)}`;

const interestOf = ({ fee }: CardPlan) => (fee <= 0 ? 'Sem juros' : `${writeMoney(fee)} de juros`);
const totalOf = ({ total }: CardPlan) => `Total ${writeMoney(total)}`;
export const planTerms = (plan: CardPlan) => `${interestOf(plan)}\n${totalOf(plan)}`;

interface Props<P> {
  plans: P[];
  chosen?: P;
  /** Also called if the chosen plan is tapped, because some screens then close the list. */
  onChange(plan: P): void;
}

/** Lets the customer choose the number of instalments. */
export function CardPlans<P extends CardPlan>({ plans, chosen, onChange }: Props<P>) {
  return (
    <RadioButtonGroup
      accessibilityLabel="Parcelas"
      selectedId={chosen && String(plans.indexOf(chosen))}
      onPress={(place) => onChange(plans[Number(place)])}
      options={plans.map((plan, place) => ({
        id: String(place),
        label: countOf(plan.count, 'parcela'),
        description: interestOf(plan),
        value: writeMoney(plan.each),
        unit: totalOf(plan),
      }))}
    />
  );
}
