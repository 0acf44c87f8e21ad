/*
 * Loads one group of card questions at a time and offers its options as choices. The previous
 * answers come from the route parameters and determine the group; useQuestionnaire adds the new
 * answer and opens the screen again or reports the case.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { LoadingScreen } from '@/journeys/pages/LoadingScreen';
import type { AnalysisParams } from '../alert/alert-item';
import { findCardQuestion } from '../operations';
import { SecurityFlowTexts } from '../texts';
import { type CardAnswer, cardChain } from './card-chain';
import { QuestionScreen } from './QuestionScreen';
import { codesOf, useQuestionnaire } from './useQuestionnaire';

/** A question about a card purchase that the customer doesn't recognise. */
export default function QuestionCardScreen({ navigation, route }: ScreenProps<AnalysisParams>) {
  const answers: CardAnswer[] = route.params.listOptionSelected ?? [];
  // Without answers group 0 is loaded; after an answer with numberNextOrderGroup 2 it's group 2.
  const codes = { ...codesOf(route.params), numberOrderGroup: answers.at(-1)?.numberNextOrderGroup ?? 0 };
  const query = useAnswer(findCardQuestion, codes);
  // Called before the early return, so that the order of the hooks stays the same while the query
  // loads.
  const next = useQuestionnaire({
    navigation,
    route,
    chain: cardChain,
    resultScreen: SecurityFlowTexts.NAVIGATE.SCREEN_CARD_ALERT,
  });
  if (!query.data) return <LoadingScreen query={query} />;

  const options = query.data;
  return (
    <QuestionScreen
      title={options[0]?.textDescriptionTransactionOrder ?? SecurityFlowTexts.TEXT.NO_MORE_QUESTIONS}
      choices={options.map((option) => ({
        label: option.textDescriptionParticularityReason,
        textLength: cardChain.needsText?.(option) ? option.quantityByteParticularityMotive : undefined,
        textLabel: 'Conte o que aconteceu',
        option,
      }))}
      onNext={(chosen, typed) => next(options, chosen, typed)}
    />
  );
}
