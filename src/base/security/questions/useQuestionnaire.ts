import { KovError } from '@/core/errors';
import type { ScreenFor, ScreenProps } from '@/core/navigation';
import { useBack } from '@/journeys/flow/useBack';
import { resumable } from '@/journeys/task/resumable';
import { run } from '@/journeys/task/run';
import { SecurityFlowAlert } from '@/ui-kit/overlays/KovAlert';
import type { AnalysisParams } from '../alert/alert-item';
import { finishAnalysis, insertAnswers } from '../operations';
import { SecurityFlowTexts } from '../texts';

const { TITLE, TEXT, ERROR_MESSAGE, VALUE, NAVIGATE } = SecurityFlowTexts;

type AlertScreen = ScreenFor<AnalysisParams & { codeScreen: number }>;

/** The differences between questionnaires in which each option leads to the next question. */
export interface QuestionChain<Option, Answer = Option> {
  /** Converts an option into the answer that is stored. */
  answer(option: Option, typed: string): Answer;
  /** Whether the option needs a text as well. */
  needsText?(option: Option): boolean;
  /** Whether the questionnaire ends with this option. */
  isLast(option: Option): boolean;
}

/** Route of the question screen, which is opened again for each question. */
interface Questionnaire<Option, Answer> extends ScreenProps<AnalysisParams> {
  chain: QuestionChain<Option, Answer>;
  /** Opened after the last answer. */
  resultScreen: AlertScreen;
}

/** Push messages may contain the codes as texts. */
export const codesOf = ({ analysisCode, eventCode, transactionCode }: AnalysisParams) => ({
  analysisCode: Number(analysisCode),
  eventCode: Number(eventCode),
  transactionCode: Number(transactionCode),
});

/** Continues after each question about an unknown transaction. */
export function useQuestionnaire<Option, Answer>({ navigation, route, chain, resultScreen }: Questionnaire<Option, Answer>) {
  const { name, params } = route;
  const { listOptionSelected: answers = [] } = params;
  useBack(() => (answers.length ? navigation.goBack() : navigation.popToTop()));

  const goTo = (screen: AlertScreen, listOptionSelected: Answer[], numberScreen: number = VALUE.SCREEN_DEFAULT) => {
    const alertItem = numberScreen > VALUE.SCREEN_DEFAULT ? { ...params.alertItem, screen: numberScreen } : params.alertItem;
    navigation.push(screen, { ...params, alertItem, listOptionSelected, codeScreen: numberScreen });
  };

  async function end(listCardQuestion: Answer[]) {
    const numberScreen = await run(() => reportFraud(params, listCardQuestion as object[]), { title: TITLE.OOOPS });
    if (numberScreen !== undefined) goTo(resultScreen, listCardQuestion, numberScreen);
  }

  return (options: Option[], chosen?: Option, typed = '') => {
    if (options.length === 0) return goTo(NAVIGATE.SCREEN_CARD_ALERT, answers);
    if (!chosen) return SecurityFlowAlert.alert(TITLE.OOOPS, TEXT.SELECT_ONE_OPTION_PLEASE);
    if (chain.needsText?.(chosen) && !typed) return SecurityFlowAlert.alert(TITLE.OOOPS, TEXT.FIELD_REQUIRED);
    const given = [...answers, chain.answer(chosen, typed)];
    if (chain.isLast(chosen)) void end(given);
    else goTo(name as AlertScreen, given);
  };
}

/**
 * Stores the answers and closes the case. If it fails, the next attempt continues where this one stopped. Returns the code of the
 * result's texts.
 */
async function reportFraud(params: AnalysisParams, listCardQuestion: object[]): Promise<number> {
  const chain = resumable(`fraud ${params.analysisCode}`);
  const store = async () => {
    const { inserted, numberScreen } = await insertAnswers({ ...codesOf(params), listCardQuestion });
    if (!inserted) throw new KovError(ERROR_MESSAGE.ERROR_GENERAL);
    return numberScreen;
  };
  const numberScreen = await chain.step('answers', store, JSON.stringify(listCardQuestion));
  await finishAnalysis({ codigoFicha: params.analysisCode, indicatorFraude: VALUE.FRAUD }).catch((failure) => {
    if (!failure.perhapsDone) throw failure; // after a lost confirmation, the bank refuses because the case is already closed
  });
  await chain.clear();
  return numberScreen;
}
