/*
 * Offers a choice of terms and, for the current term, a choice of amounts, then hands the plano of
 * the chosen card to the caller. The caller owns the term and the cards; only the chosen card is
 * kept here. A new term goes out through onDeadline, and the caller is expected to pass the
 * matching cards back in.
 */
import type { Option } from '@/design-system/components/choice/options';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { ChoiceButton } from '@/journeys/asking/ChoiceButton';
import { useChosen } from '@/journeys/asking/useChosen';
import { Loaded } from '@/journeys/pages/Loaded';
import { firstCard } from './plans';

/**
 * P is never read here. It travels with a card and comes back in onChoose.
 */
interface Props<P> {
  title: string;
  question: string;
  deadlines: Option[];
  deadline: string;
  /** The amounts available for the chosen term. */
  cards: { data: (Option & { plano: P })[] | undefined; error: Error | null; refetch(): unknown };
  onDeadline(deadline: string): void;
  onChoose(plano: P): void;
}

/** The customer chooses a term and one of its amounts. */
export function PlanChoice<P>({ title, question, deadlines, deadline, cards, onDeadline, onChoose }: Props<P>) {
  const all = cards.data ?? [];
  // For the term '0' with two or more cards the suggestion is index 1, otherwise index 0. With no
  // cards, at() gives undefined.
  const [card, choose] = useChosen(all, ({ id }) => id, { suggested: all.at(firstCard(deadline, all.length)) });

  function changeDeadline(id: string) {
    // Each deadline has amounts of its own.
    choose();
    onDeadline(id);
  }

  // With a single term there is nothing to choose, so its buttons are left out.
  return (
    <ScreenContainer
      header={title}
      footer={all.length > 0 && <ChoiceButton label="Continuar" chosen={card} onPress={({ plano }) => onChoose(plano)} />}
    >
      {deadlines.length > 1 && (
        <SelectButtons
          stacked
          label="Por quanto tempo?"
          options={deadlines}
          checkedIds={new Set([deadline])}
          onSelect={([id]) => id && changeDeadline(id)}
        />
      )}
      <Loaded
        query={cards}
        empty={{ iconName: 'coins', title: 'Nenhum plano disponível agora', text: 'Escolha outro prazo ou volte mais tarde.' }}
      >
        {(list) => <RadioButtonGroup label={question} options={list} selectedId={card?.id} onSelect={choose} />}
      </Loaded>
    </ScreenContainer>
  );
}
