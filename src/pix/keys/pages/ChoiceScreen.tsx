/*
 * Shows a question whose options come from a query, and hands the chosen option's value to the
 * caller. The query's data supplies the options and the initial id, `useChosen` keeps track of the
 * customer's selection, and submitting the form calls `onChosen`. The frame's button and the form
 * depend on the same options.
 */
import type { ComponentProps, ReactNode } from 'react';
import type { Option } from '@/design-system/components/choice/options';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { useChosen } from '@/journeys/asking/useChosen';
import { Loaded } from '@/journeys/pages/Loaded';
import { KeyScreen, type KeyScreenFrame } from './KeyScreen';

/**
 * `means` is the value that `onChosen` receives; the id only serves to mark and find an option.
 */
export interface Choices<T> {
  options: (Option & { means: T })[];
  /** Id of the initially selected option. */
  initialId?: string;
}

interface Props<T> extends Pick<KeyScreenFrame, 'navigation' | 'heading'> {
  title: string;
  text?: string;
  query: ComponentProps<typeof Loaded<Choices<T>>>['query'];
  listLabel: string;
  /** Shown if there are no options. */
  empty: string;
  button: string;
  onChosen(chosen: T): void;
  /** Below the options. Also shown if they couldn't be loaded. */
  children?: ReactNode;
}

/** Loads options, lets the customer choose one, and continues with it. */
export function ChoiceScreen<T>({ title, text, query, listLabel, empty, button, onChosen, children, ...frame }: Props<T>) {
  // As long as the query has no data, the list is empty, and the screen has no button.
  const { options = [], initialId } = query.data ?? {};
  // Null if no option has the initial id, so the customer starts without a suggestion.
  const suggested = options.find(({ id }) => id === initialId) ?? null;
  const [marked, press] = useChosen(options, ({ id }) => id, { suggested });
  // A disabled option can be marked, even as the suggestion, but it doesn't count as chosen: the
  // group gets an empty id and submitting doesn't call `onChosen`.
  const chosen = marked?.disabled ? undefined : marked;

  // The button sits in the frame's buttons, outside ScreenForm, and has no press handler of its
  // own. Its submit behaviour is what leads to `onSubmit`.
  return (
    <KeyScreen {...frame} buttons={options.length > 0 ? [{ label: button, onPressFormBehavior: 'submit' }] : []}>
      <Title size="large">{title}</Title>
      {text && <Paragraph>{text}</Paragraph>}
      <Loaded query={query} listIn={() => options} empty={{ iconName: 'ui-information', title: empty }}>
        {() => (
          <ScreenForm onSubmit={() => chosen && onChosen(chosen.means)}>
            <RadioButtonGroup
              accessibilityLabel={listLabel}
              options={options}
              selectedId={chosen?.id ?? ''}
              onSelect={press}
              missing="Escolha uma opção para continuar"
            />
          </ScreenForm>
        )}
      </Loaded>
      {children}
    </KeyScreen>
  );
}
