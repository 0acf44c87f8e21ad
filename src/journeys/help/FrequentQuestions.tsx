import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Accordion } from '@/design-system/components/line/Accordion';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { CardRows } from '../pages/CardRows';
import { Loaded } from '../pages/Loaded';
import { Message } from '../pages/Message';
import { fetchFaqData } from './questions';

interface Props {
  /** The question that holds the others. */
  route: { params?: { question?: string } };
}

/** The bank's answers to what customers ask most. */
export default function FrequentQuestions({ route }: Props) {
  const numeroQuestaoHabitual = route.params?.question ?? '0';
  const queryFn = () => fetchFaqData({ numeroQuestaoHabitual, numeroQuestaoOrigem: 0 });
  const query = useQuery({ queryKey: ['frequent questions', numeroQuestaoHabitual], queryFn }, queryClient);
  return (
    <ScreenContainer header={<NavbarHeader title="Dúvidas frequentes" />}>
      <Loaded query={query}>
        {({ listaQuestao = [] }) =>
          listaQuestao.length === 0 ? (
            <Message iconName="interface-question-mark" title="Ainda não há perguntas aqui" />
          ) : (
            <CardRows>
              {listaQuestao.map(({ numeroQuestaoHabitual, textoQuestao, textoResposta }) => (
                <Accordion key={numeroQuestaoHabitual} title={textoQuestao}>
                  <Paragraph>{textoResposta}</Paragraph>
                </Accordion>
              ))}
            </CardRows>
          )
        }
      </Loaded>
    </ScreenContainer>
  );
}
