/*
 * Shows the questions and answers that the home screen passes as route parameters, so opening it
 * needs no request. Each question becomes an accordion, and without questions the page offers a
 * way to get in touch.
 */
import type { ScreenProps } from '@/core/navigation';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { Accordion } from '@/design-system/components/line/Accordion';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { CardRows } from '@/journeys/pages/CardRows';
import { talkToUs } from '@/journeys/pages/talkToUs';
import { CreditPage } from '../../shared/CreditPage';
import type { PortabilityStart } from '../operations';

export default function PortabilityFAQ({ route }: ScreenProps<Pick<PortabilityStart, 'listaQuestao' | 'listaResposta'>>) {
  // The two lists are matched by position: question 2 opens answer 2. A shorter answer list leaves
  // the paragraph empty instead of failing. The question text is the row key, so it must be
  // unique.
  const { listaQuestao = [], listaResposta = [] } = route.params;
  return (
    <CreditPage heading="Dúvidas frequentes">
      <CardRows
        empty={{
          picture: <Illustration illustration="PortabilityFile" />,
          title: 'Nenhuma pergunta por enquanto',
          action: talkToUs,
        }}
      >
        {listaQuestao.map(({ textoQuestao }, place) => (
          <Accordion key={textoQuestao} title={textoQuestao}>
            <Paragraph>{listaResposta[place]?.textoResposta}</Paragraph>
          </Accordion>
        ))}
      </CardRows>
    </CreditPage>
  );
}
