/*
 * Shows one question of a list that the bank sends as a whole. The answers so far travel in the
 * route parameters; from them the screen derives the current question, and useQuestionnaire either
 * opens it again with one more answer or ends the case.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { isNo } from '@/core/text';
import { ask } from '@/journeys/asking/ask';
import { LoadingScreen } from '@/journeys/pages/LoadingScreen';
import type { AnalysisParams } from '../alert/alert-item';
import { findOtherQuestions } from '../operations';
import { SecurityAlertUtils } from '../SecurityAlertUtils';
import { SecurityFlowTexts } from '../texts';
import { currentQuestion, type OtherOption, otherChain } from './other-chain';
import { QuestionScreen } from './QuestionScreen';
import { codesOf, useQuestionnaire } from './useQuestionnaire';

const { TITLE, DESCRIPTION, TEXT } = SecurityFlowTexts;

/** A question about a login or account transaction that the customer doesn't recognise. */
export default function QuestionCardOtherScreen({ navigation, route }: ScreenProps<AnalysisParams>) {
  const codes = codesOf(route.params);
  // The bank sends all questions together, so the screens share them.
  const query = useAnswer(findOtherQuestions, codes);
  // Has to stay above the early return, because React needs the same hooks in the same order on
  // each render.
  const next = useQuestionnaire({ navigation, route, chain: otherChain, resultScreen: 'AlertInfo' });
  if (!query.data) return <LoadingScreen query={query} />;

  const { listQuestions = [] } = query.data;
  // Without answers this is the first question; after an answer with codeQuestionNext 2 it's
  // question 2. If nothing matches, options is empty and next goes to the card alert screen.
  const question = currentQuestion(listQuestions, route.params.listOptionSelected ?? []);
  const options = question?.listOption ?? [];

  async function goOn(chosen?: OtherOption) {
    // Unless askAgain yields a truthy value, next isn't called and the customer stays on this
    // question.
    if (!isNo(chosen?.indicatorLock) || (await askAgain())) next(options, chosen);
  }

  return (
    <QuestionScreen
      title={SecurityAlertUtils.getInfoItemQuestion(question?.textQuestion, 1) ?? TEXT.NO_MORE_QUESTIONS}
      text={SecurityAlertUtils.getInfoItemQuestion(question?.textQuestion, 2) || undefined}
      choices={options.map((option) => ({
        label: option.textItemQuestion,
        description: option.textInfoItemQuestion,
        option,
      }))}
      onNext={(chosen) => void goOn(chosen)}
    />
  );
}

/** Explains the consequences to customers who don't want to block the account. */
const askAgain = () => ask({ title: TITLE.WISH_NOT_LOCK, text: DESCRIPTION.WISH_NOT_LOCK_INFO, yes: TITLE.NEXT });
