/*
 * Turns the components of a served description into controls. `wizardTypes` picks a renderer by
 * the component's `type`, and the renderers read the answers from `WizardContext` and report
 * changes and presses back through it, keeping no state of their own. A component therefore shows
 * a new value only after the provider has passed it down again.
 */
import { createContext, useContext } from 'react';
import { View } from 'react-native';
import { Switch } from '@/design-system/components/choice/Switch';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { CardRows } from '@/journeys/pages/CardRows';
import type { ItemProps, ItemTypes } from '@/templates';
import { QuestionField } from '../quote/questions/QuestionField';
import type { WizardComponent, WizardItem } from './description';
import { givenOf, questionOf, shownValue } from './values';

interface Wizard {
  values: Record<string, unknown>;
  /** The screen's title is already the question, so don't repeat it. */
  isSingle: boolean;
  /**
   * Replaces the component's whole value, so a multiple choice must hand over its full list, not
   * just the option that changed.
   */
  change(id: string, value: WizardComponent['value']): void;
  /** Runs the expression for a press. */
  run(expression: string): void;
}

export const WizardContext = createContext<Wizard | null>(null);
/**
 * The cast hides the `null` default: a renderer used outside the provider fails as soon as it
 * destructures the result.
 */
const useWizard = () => useContext(WizardContext) as Wizard;

function Field({ item }: ItemProps) {
  const component = item as WizardComponent;
  const { values, isSingle, change } = useWizard();
  const question = questionOf(component);
  const given = givenOf(component, values);
  // A component that yields no question is shown as a plain line, with several values joined by
  // commas.
  if (!question) {
    return (
      <CardRows>
        <SimpleLine label={component.title ?? ''} value={given.join(', ')} />
      </CardRows>
    );
  }
  // `QuestionField` reports a list in every case. Only 'choices' keeps it; other kinds store the
  // first element, so an empty list becomes `undefined` and clears the answer.
  const isSeveral = question.kind === 'choices';
  return (
    <QuestionField
      question={question}
      isTitled={isSingle && question.kind.startsWith('choice')}
      given={given}
      onChange={(next) => change(component.id, isSeveral ? next : next[0])}
    />
  );
}

function Toggle({ item }: ItemProps) {
  // In the switch below, `value` and `onValueChange` come after the served props, so those can't
  // override them. A toggle without a value shows as off, since only `true` counts as on.
  const { change } = useWizard();
  return (
    <CardRows>
      <Switch
        label={item.title}
        disabled={item.disabled}
        {...item.props}
        value={item.value === true}
        onValueChange={(isOn) => change(item.id, isOn)}
      />
    </CardRows>
  );
}

function Text({ item }: ItemProps) {
  const { values } = useWizard();
  // Wrapping and flattening treats a single value and a list alike: ['Alarme', 'Câmeras'] becomes
  // "Alarme, Câmeras". An empty result falls back to the title.
  const value = [shownValue(item as WizardComponent, values)].flat().join(', ');
  return <Paragraph {...item.props}>{value || item.title}</Paragraph>;
}

function SimpleItem({ item }: ItemProps) {
  const { run } = useWizard();
  // The served `props` are spread last and so win over the component's own fields.
  const { title, subtitle, description, evalOnPressExp, enabledChevron = false } = { ...item, ...item.props };
  // Missing parts are dropped before joining, so one text alone gets no stray line break, and none
  // at all gives `undefined`.
  const line = { label: title, description: [subtitle, description].filter(Boolean).join('\n') || undefined };
  return (
    <CardRows>
      {evalOnPressExp ? (
        <NavigationLine chevron={enabledChevron} {...line} onPress={() => run(evalOnPressExp)} />
      ) : (
        <SimpleLine {...line} />
      )}
    </CardRows>
  );
}

function ListSimpleItem({ item }: ItemProps) {
  // Rows are keyed by title unless `useIdSimpleItem` is set, so without it the titles must differ
  // within the list.
  const rows: WizardItem[] = item.items ?? [];
  return (
    <CardRows title={item.title}>
      {rows.map(({ id, title, value, description }) => (
        <SimpleLine key={item.useIdSimpleItem ? id : title} label={title} value={value} description={description} />
      ))}
    </CardRows>
  );
}

/** Buttons are missing here because they are in the footer, and sheets because they only open when something is pressed. */
export const wizardTypes: ItemTypes = {
  text: Text,
  sectionHeader: ({ item }) => <SectionHeading>{item.title}</SectionHeading>,
  space: ({ item }) => <View style={{ height: item.props?.height ?? 8 }} />,
  input: Field,
  date: Field,
  radio: Field,
  listItem: Field,
  checkbox: Field,
  select: Field,
  optionListSearch: Field,
  toggle: Toggle,
  simpleItem: SimpleItem,
  listSimpleItem: ListSimpleItem,
};
