/*
 * Loads the offered plans and shows them as radio buttons. The page calls usePlans itself and
 * spreads the result into PlanChoice, so that the list and the page's own button share one
 * selection.
 */
import { useAnswer } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { useChosen } from '@/journeys/asking/useChosen';
import { Loaded } from '@/journeys/pages/Loaded';
import { listPlans } from './operations';

/** The offered plans. At first none is chosen. */
export function usePlans() {
  const query = useAnswer(listPlans);
  const [plan, choose] = useChosen(query.data, ({ id }) => id, { suggested: null });
  return { query, plan, choose };
}

interface Props extends ReturnType<typeof usePlans> {
  /** The title of a plan that can't be chosen. */
  disabled?: string;
}

/**
 * A plan is disabled by comparing titles, since the callers know the current plan by its name.
 * Without a name, no plan is disabled.
 */
export function PlanChoice({ query, plan, choose, disabled }: Props) {
  return (
    <Loaded query={query} empty={{ iconName: 'ui-notification', title: 'Nenhum plano disponível agora' }}>
      {(plans) => (
        <RadioButtonGroup
          label="Selecione o plano"
          selectedId={plan?.id}
          onSelect={choose}
          options={plans.map(({ id, title, description, value }) => ({
            id,
            label: title,
            description,
            value,
            disabled: title === disabled,
          }))}
        />
      )}
    </Loaded>
  );
}
