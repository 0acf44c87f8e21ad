import { useState } from 'react';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import type { Option } from '@/design-system/components/choice/options';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Loaded } from '@/journeys/pages/Loaded';
import { firstCard, type PlanCard } from './plans';

interface Props<P> {
  title: string;
  question: string;
  deadlines: Option[];
  deadline: string;
  /** The amounts available for the chosen term. */
  cards: { data: PlanCard<P>[] | undefined; error: Error | null; refetch(): unknown };
  onDeadline(deadline: string): void;
  onChoose(plano: P): void;
}

/** The customer chooses a term and one of its amounts. */
export function PlanChoice<P>({ title, question, deadlines, deadline, cards, onDeadline, onChoose }: Props<P>) {
  const [picked, pick] = useState<{ deadline: string; place: number }>();
  const place = picked?.deadline === deadline ? picked.place : firstCard(deadline, cards.data?.length ?? 0);
  const card = cards.data?.[place];
  return (
    <ScreenContainer
      header={<NavbarHeader title={title} />}
      footer={card && <Button label="Continuar" width="auto" onPress={() => onChoose(card.plano)} />}
    >
      {deadlines.length > 1 && (
        <SelectButtons
          stacked
          label="Por quanto tempo?"
          options={deadlines}
          checkedIds={new Set([deadline])}
          onSelect={([id]) => id && onDeadline(id)}
        />
      )}
      <Loaded
        query={cards}
        empty={{ iconName: 'coins', title: 'Nenhum plano disponível agora', text: 'Escolha outro prazo ou volte mais tarde.' }}
      >
        {(list) => (
          <RadioButtonGroup
            label={question}
            options={list.map((each, key) => ({
              id: String(key),
              label: each.title,
              description: `${each.lead} · ${each.description}`,
            }))}
            selectedId={String(place)}
            onSelect={(key) => pick({ deadline, place: Number(key) })}
          />
        )}
      </Loaded>
    </ScreenContainer>
  );
}
