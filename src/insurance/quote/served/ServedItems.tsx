import { createContext, useContext } from 'react';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { bankIcon } from '@/design-system/icons/bankIcon';
import { CardRows } from '@/journeys/pages/CardRows';
import { Note } from '@/journeys/pages/Note';
import { type Item, type ItemProps, Items, type ItemTypes, recordsOf } from '@/templates';
import { QuestionField } from '../questions/QuestionField';
import type { Answers, QuoteQuestion } from '../questions/questions';
import type { ServedAction } from './actions';

interface Serving {
  answers: Answers;
  answer(question: QuoteQuestion, given: string[]): void;
  press(action: ServedAction, item: Item): void;
}

export const ServingContext = createContext<Serving | null>(null);
const useServing = () => useContext(ServingContext) as Serving;

function Row({ item }: ItemProps) {
  const { press } = useServing();
  const { title, subtitle, description, rightTitle, icon, template } = item;
  // A row may lead to another described screen without saying so in an action.
  const action = item.action ?? (template?.tela && { tipo: 'navigation' });
  const line = {
    label: title,
    description: [subtitle, description].filter(Boolean).join('\n') || undefined,
    value: rightTitle,
    prefixIconProps: icon ? { name: bankIcon(icon, 'ui-information') } : undefined,
  };
  return action ? <NavigationLine {...line} onPress={() => press(action, item)} /> : <SimpleLine {...line} />;
}

// `CardRows` draws lines between its children, so each row must be a separate child.
const Section = ({ item }: ItemProps) => (
  <CardRows title={item.title}>
    {recordsOf(item.items).map((row, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the described items have no id
      <Items key={place} items={[row]} types={types} />
    ))}
  </CardRows>
);

function QuestionItem({ item: { question } }: ItemProps) {
  const { answers, answer } = useServing();
  return (
    <QuestionField
      question={question}
      isTitled={false}
      given={answers[question.id]}
      onChange={(given) => answer(question, given)}
    />
  );
}

const types: ItemTypes = {
  row: Row,
  section: Section,
  text: ({ item }) => <Paragraph>{item.title ?? ''}</Paragraph>,
  notice: ({ item }) => <Note>{item.title ?? ''}</Note>,
  question: QuestionItem,
};

/** Groups rows that aren't in a section, so that adjacent ones share a card. */
function inCards(items: Item[]): Item[] {
  const cards: Item[] = [];
  for (const item of items) {
    const card = cards.at(-1);
    if (item.type !== 'row') cards.push(item);
    else if (card?.isOurs) card.items.push(item);
    else cards.push({ type: 'section', isOurs: true, items: [item] });
  }
  return cards;
}

export const ServedItems = ({ items }: { items: Item[] }) => <Items items={inCards(items)} types={types} />;

/** All questions on a described screen, including those in sections. */
export const questionsOf = (items: Item[]): QuoteQuestion[] =>
  recordsOf(items).flatMap((item) => (item.question ? [item.question] : questionsOf(item.items)));
