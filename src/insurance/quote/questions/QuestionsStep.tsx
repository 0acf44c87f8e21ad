/*
 * Loads the question pages of a step and leads through them on a single route, with `place` as the
 * index of the current page. Edits go into the quote's draft, while the initial answers are worked
 * out on each render and laid under them. After the last page, `quote.next` receives the combined
 * answers.
 */
import { useState } from 'react';
import { useAskedOnce } from '@/core/query';
import { Button } from '@/design-system/components/press/Button';
import type { FlowProps } from '@/journeys/flow/flow';
import { useBack } from '@/journeys/flow/useBack';
import { Loaded } from '@/journeys/pages/Loaded';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { QuoteScreen } from '../QuoteScreen';
import { mustHave, type QuoteDraft, type QuoteStart, useQuote } from '../quote';
import { QuestionField } from './QuestionField';
import { askedOf, type QuestionPage, withInitials } from './questions';

const NOTHING_ASKED = { iconName: 'ui-success', title: 'Nenhuma pergunta desta vez', text: 'Você já pode avançar.' };

/**
 * Shows the pages of a step's `questions`, one by one. Going back keeps all answers. If this is the first step, it needs `start`.
 */
export default function QuestionsStep({ start, ...props }: FlowProps & { start?: QuoteStart<any, any> }) {
  const quote = useQuote<QuoteDraft>(props, start);
  const { draft, step } = quote;
  const query = useAskedOnce(() => mustHave(step?.questions, 'questions')(draft), { of: step?.name });
  const [place, setPlace] = useState(0);
  const pages = query.data ?? [];
  const page: QuestionPage | undefined = pages[place];
  const help = page?.help;
  useErrorAlert(page?.failure, { title: 'Seus dados não carregaram' });
  // Covers the questions of all pages, not just the current one, so that the last page hands over
  // a complete set.
  const answers = withInitials(
    pages.flatMap(({ questions }) => questions),
    draft.answers,
  );
  // Follow-ups stand right after their question, and come and go as its answer changes.
  const shown = page?.defersFollowUps ? page.questions : askedOf(page?.questions ?? [], answers);

  // With `start` this is the first step, so leaving it closes the quote instead of returning to a
  // previous step.
  const leave = start ? quote.close : props.navigation.goBack;
  useBack(() => (place > 0 ? setPlace(place - 1) : leave()));

  // With three pages, places 0 and 1 move on and place 2 finishes the step; with none, the first
  // press finishes it. `answers` is passed along because initial answers that the customer never
  // touched may not be in the draft yet.
  const goOn = () => (place + 1 < pages.length ? setPlace(place + 1) : void quote.next({ answers }));

  return (
    <QuoteScreen
      // A new key scrolls to the top, and creates a new button, so that a quick press isn't ignored.
      key={place}
      quote={quote}
      title={page?.title}
      subtitle={page?.subtitle}
      progress={((place + 1) * 100) / (pages.length || 1)}
      next={query.data && {}}
      onSubmit={goOn}
      onError={page?.tellIncomplete}
    >
      <Loaded query={query} listIn={() => shown} empty={NOTHING_ASKED}>
        {() => (
          <>
            {shown.map((question) => (
              <QuestionField
                key={question.id}
                question={question}
                isTitled={question.title === page?.title}
                given={answers[question.id]}
                onChange={(given) => quote.change({ answers: { ...answers, [question.id]: given } })}
              />
            ))}
            {help && <Button label={help.label} kind="transparent" size="small" onPress={() => quote.show(help.screen)} />}
          </>
        )}
      </Loaded>
    </QuoteScreen>
  );
}
