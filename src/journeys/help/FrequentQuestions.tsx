/*
 * Shows the questions inside one containing question as accordions. The route's parameter picks
 * that question, the query fetches its contents, and the rows come from the answer, or an empty
 * state offers contact with the bank.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Accordion } from '@/design-system/components/line/Accordion';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { talkToUs } from '@/journeys/pages/talkToUs';
import { LoadedRows } from '../lists/LoadedRows';
import { fetchFaqData } from './questions';

/** Id of the question that contains the others. */
type Props = ScreenProps<{ question?: string }>;

/** The bank's answers to what customers ask most. */
export default function FrequentQuestions({ route }: Props) {
  // Without a parameter the screen asks for '0', which contains all questions. A caller that
  // passes '7100' gets just what is inside that one.
  const numeroQuestaoHabitual = route.params.question ?? '0';
  const query = useAnswer(fetchFaqData, { numeroQuestaoHabitual, numeroQuestaoOrigem: 0 });
  return (
    <ScreenContainer header="Dúvidas frequentes">
      <LoadedRows
        query={query}
        empty={{ iconName: 'interface-question-mark', title: 'Ainda não há perguntas aqui', action: talkToUs }}
      >
        {({ textoQuestao, textoResposta }) => (
          <Accordion key={textoQuestao} title={textoQuestao}>
            <Paragraph>{textoResposta}</Paragraph>
          </Accordion>
        )}
      </LoadedRows>
    </ScreenContainer>
  );
}
