import { useAnswer } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Loaded } from '@/journeys/pages/Loaded';
import { listPlans, type Plan } from './operations';

interface Props {
  chosen?: Plan;
  /** The title of a plan that can't be chosen. */
  disabled?: string;
  onChoose(plan?: Plan): void;
}

export function PlanChoice({ chosen, disabled, onChoose }: Props) {
  const query = useAnswer(listPlans);
  return (
    <Loaded query={query} empty={{ iconName: 'ui-notification', title: 'Nenhum plano disponível agora' }}>
      {(plans) => (
        <RadioButtonGroup
          label="Selecione o plano"
          selectedId={chosen?.id}
          onSelect={(id) => onChoose(plans.find((plan) => plan.id === id))}
          options={plans.map(({ id, title, description, value }) => ({
            id,
            label: `${title} · ${value}`,
            description,
            disabled: title === disabled,
          }))}
        />
      )}
    </Loaded>
  );
}
