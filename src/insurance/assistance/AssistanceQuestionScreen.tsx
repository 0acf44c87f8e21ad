/*
 * Shows one question of the service's questionnaire at a time and keeps the progress in the
 * quote's draft: `asked` is the current question, `results` the answers given on the way and
 * `answers` the values of the fields. Each move forward or back writes a new question and its
 * results to the draft, which brings up that question. When none is left, the quote goes on to its
 * next step.
 */
import type { FlowProps } from '@/journeys/flow/flow';
import { useBack } from '@/journeys/flow/useBack';
import { QuoteScreen } from '../quote/QuoteScreen';
import { QuestionField } from '../quote/questions/QuestionField';
import { useQuote } from '../quote/quote';
import { answerIn, fieldsOf } from './fields';
import type { AssistanceDraft } from './product';
import { goBack, goForward, withAnswer } from './questionnaire';

/** Asks the insurer's questions about a request for assistance, one by one. */
export default function AssistanceQuestionScreen(props: FlowProps) {
  const quote = useQuote<AssistanceDraft>(props);
  const { service, results = [], asked, answers = {} } = quote.draft;
  const questions = service?.questionario ?? [];
  const question = questions.find(({ perguntaId }) => perguntaId === asked);
  const fields = question ? fieldsOf(question) : [];

  const turnTo = ({ next, results: given }: ReturnType<typeof goForward>) =>
    quote.change({ results: given, asked: next?.perguntaId });
  useBack(() => {
    // Results from the current question onwards are dropped before going back. With results for
    // questions 1, 2 and 3, asking 2 keeps only 1, while asking 4 keeps all three.
    const place = results.findIndex(({ questionId }) => questionId === asked);
    const former = goBack(questions, place < 0 ? results : results.slice(0, place));
    if (former) turnTo(former);
    else props.navigation.goBack();
  });

  function goOn() {
    if (!question) return;
    const after = goForward(
      questions,
      withAnswer(results, { questionId: question.perguntaId, answer: answerIn(question, answers) }),
    );
    if (after.next) turnTo(after);
    else void quote.next({ results: after.results });
  }

  // The key changes with the question, so no local state of a screen is carried over to the next
  // question.
  return (
    <QuoteScreen key={asked} quote={quote} title={question?.descricaoPergunta} next={{}} onSubmit={goOn}>
      {fields.map((field) => (
        <QuestionField
          key={field.id}
          question={field}
          isTitled={field.title === question?.descricaoPergunta}
          given={answers[field.id]}
          onChange={(given) => quote.change({ answers: { ...answers, [field.id]: given } })}
        />
      ))}
    </QuoteScreen>
  );
}
