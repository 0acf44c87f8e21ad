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

/** What customers read, because the list may be loaded again in another order. */
const idOf = ({ title, lead, description }: PlanCard<unknown>) => [title, lead, description].join(' ');

/** The customer chooses a term and one of its amounts. */
export function PlanChoice<P>({ title, question, deadlines, deadline, cards, onDeadline, onChoose }: Props<P>) {
  const [picked, pick] = useState<{ deadline: string; id: string }>();
  const all = cards.data ?? [];
  const card =
    picked?.deadline === deadline ? all.find((each) => idOf(each) === picked.id) : all.at(firstCard(deadline, all.length));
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
            options={list.map((each) => ({
              id: idOf(each),
              label: each.title,
              description: `${each.lead} · ${each.description}`,
            }))}
            selectedId={card && idOf(card)}
            onSelect={(id) => pick({ deadline, id })}
          />
        )}
      </Loaded>
    </ScreenContainer>
  );
}
