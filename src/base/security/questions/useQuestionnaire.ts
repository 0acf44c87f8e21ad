import { KovError } from '@/core/errors';
import type { ScreenFor, ScreenProps } from '@/core/navigation';
import { useBack } from '@/journeys/flow/useBack';
import { resumable } from '@/journeys/task/resumable';
import { run } from '@/journeys/task/run';
import { SecurityFlowAlert } from '@/ui-kit/overlays/KovAlert';
import type { AnalysisParams } from '../alert/alert-item';
import { closeAsFraud } from '../closeAnalysis';
import { insertAnswers } from '../operations';
import { SecurityFlowTexts } from '../texts';
import { nextStep, type QuestionChain } from './chain';

const { TITLE, TEXT, ERROR_MESSAGE, VALUE, NAVIGATE } = SecurityFlowTexts;

type AlertScreen = ScreenFor<AnalysisParams & { codeScreen: number }>;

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

  return (options: Option[], chosen?: Option, typed?: string) => {
    const step = nextStep(chain, { options, chosen, typed, answers });
    if (step.kind === 'choose') SecurityFlowAlert.alert(TITLE.OOOPS, TEXT.SELECT_ONE_OPTION_PLEASE);
    else if (step.kind === 'type') SecurityFlowAlert.alert(TITLE.OOOPS, TEXT.FIELD_REQUIRED);
    else if (step.kind === 'leave') goTo(NAVIGATE.SCREEN_CARD_ALERT, step.answers);
    else if (step.kind === 'ask') goTo(name as AlertScreen, step.answers);
    else void end(step.answers);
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
  await closeAsFraud(params.analysisCode);
  await chain.clear();
  return numberScreen;
}
