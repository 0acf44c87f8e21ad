import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { queryClient } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { listPlans, type Plan } from './operations';

interface Props {
  /** The title of one that can't be chosen. */
  disabled?: string;
  onConfirm(plan: Plan): void;
}

export function PlanChoice({ disabled, onConfirm }: Props) {
  const query = useQuery({ queryKey: ['notification plans'], queryFn: () => listPlans() }, queryClient);
  const [id, setId] = useState<string>();
  return (
    <Loaded query={query}>
      {(plans) => {
        if (plans.length === 0) return <Message iconName="ui-notification" title="Nenhum plano disponível agora" />;
        const plan = plans.find((each) => each.id === id);
        return (
          <>
            <RadioButtonGroup
              label="Selecione o plano"
              selectedId={id}
              onSelect={setId}
              options={plans.map(({ id: planId, title, description, value }) => ({
                id: planId,
                label: `${title} · ${value}`,
                description,
                disabled: title === disabled,
              }))}
            />
            <Button label="Continuar" width="auto" disabled={!plan} onPress={() => plan && onConfirm(plan)} />
          </>
        );
      }}
    </Loaded>
  );
}
