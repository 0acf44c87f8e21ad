import { type ReactNode, useRef, useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import type { FormCore } from '@/design-system/form';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { Loaded } from '@/journeys/pages/Loaded';
import { FooterWithLink } from '@/journeys/terms/FooterWithLink';
import { QuoteStepHeader } from '../QuoteScreen';
import { type Answers, withInitials } from '../questions/questions';
import { onPressAction, type ServedAction } from './actions';
import { questionsOf, ServedItems, ServingContext } from './ServedItems';
import { SUBMIT, type Template, type WireScreen } from './template';

interface Props {
  navigation: Navigation;
  query: { data: Template | undefined; error: Error | null; refetch(): unknown };
  /** The title in the header until the description has loaded. */
  heading?: string;
  /** What the screens that are opened from here have to know, even if the insurer doesn't say it. */
  known?: object;
  /** The answers from an earlier visit. */
  initial?: Answers;
  /** Called after each answer, with all of them. */
  onAnswer?(answers: Answers): void;
  /** Replaces the label of the button with the action "submit". */
  submitLabel?: string;
  /** Called for the action "submit" once all questions are answered. `title` is the button's label. */
  onSubmit?(answers: Answers, action: ServedAction, title: string): unknown;
  onClose?(): void;
  /** Shown below the described content. */
  children?: ReactNode;
}

/** Layout of all screens described by the insurer: header, items and up to three buttons. */
export function ServedPage({
  navigation,
  query,
  heading,
  known,
  initial,
  onAnswer,
  submitLabel,
  onSubmit,
  onClose,
  children,
}: Props) {
  const { items = [], screen } = query.data ?? {};
  const [given, setGiven] = useState(initial);
  const form = useRef<FormCore>(null);
  const answers = withInitials(questionsOf(items), given);

  function press(action: ServedAction | undefined, title: string) {
    // On a screen that can't submit anything, the customer is told so.
    if (action?.tipo !== SUBMIT || !onSubmit) return onPressAction(action, navigation, known);
    return form.current?.submit() && onSubmit(answers, action, title);
  }

  const serving = {
    answers,
    answer({ id }: { id: string }, answer: string[]) {
      const next = { ...answers, [id]: answer };
      setGiven(next);
      onAnswer?.(next);
    },
    press(action: ServedAction, { title, template }: { title?: string; template?: WireScreen }) {
      // The row may contain the description of the next screen.
      if (template?.tela && !action.destino) navigation.navigate('InsuranceServedScreen', { template });
      else void press(action, title ?? '');
    },
  };
  const { buttons = [], terms } = screen?.footer ?? {};
  const { title, subtitle, description } = screen?.contentHeader ?? {};
  const text = [subtitle, description].filter(Boolean).join('\n') || undefined;
  return (
    <ScreenContainer
      header={<NavbarHeader title={screen?.title ?? heading} onClose={onClose} />}
      footer={
        buttons.length > 0 && (
          <>
            {terms && (
              <FooterWithLink
                texts={[
                  { text: `${terms.before ?? ''} ` },
                  { type: 'link', text: terms.link ?? '', onPress: () => void press(terms.action, terms.link ?? '') },
                  { text: ` ${terms.after ?? ''}` },
                ]}
              />
            )}
            {buttons.map(({ id, title, kind, action }) => (
              <Button
                key={id ?? title}
                label={action?.tipo === SUBMIT ? (submitLabel ?? title) : title}
                kind={kind}
                debounceTime={500}
                onPress={() => void press(action, title)}
              />
            ))}
          </>
        )
      }
    >
      <Loaded query={query}>
        {() => (
          <ScreenForm ref={form}>
            <ServingContext value={serving}>
              {(title || text) && <QuoteStepHeader title={title} subtitle={text} />}
              <ServedItems items={items} />
              {children}
            </ServingContext>
          </ScreenForm>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
