/*
 * Shows the investment questions as a list of accordions, or a message if there are none. The
 * query result goes through Loaded, which calls the inner function with the answer.
 */
import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Accordion } from '@/design-system/components/line/Accordion';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { fetchFaqData } from './operations';

/**
 * Kept outside the component because it depends on nothing in it. The arguments are fixed, which
 * is why the query key needs no variable part.
 */
const queryFn = () => fetchFaqData({ numeroQuestaoHabitual: '0', numeroQuestaoOrigem: 0 });

export default function InvestmentsFaq() {
  // The app's shared client is passed in directly, so the query doesn't depend on a provider
  // around this screen.
  const query = useQuery({ queryKey: ['investment faq'], queryFn }, queryClient);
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
