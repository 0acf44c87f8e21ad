/*
 * Offers three ways to save for a child: the plan itself, a plan for studies, and the simulation
 * of a goal. They depend on one loaded opening, which also supplies the text at the top. The first
 * two start a sale with that opening as their initial draft, while the goal simulator is opened
 * without it and asks for it by itself.
 */
import type { ScreenProps } from '@/core/navigation';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { LinkLine } from '@/insurance';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { PensionPage } from '../../shared/PensionPage';
import { findTextByFieldName } from '../../shared/texts';
import { prevJrJourneyId } from '../draft';
import { educationSale } from '../education/product';
import { OnlyAtBranch } from '../OnlyAtBranch';
import { startJunior, useJuniorOpening } from './entry';

/**
 * An opening of null shows the notice about the branch instead of the links. An opening without a
 * card only hides the first link, since the other two don't need it. The education sale gets its
 * own journey id, and the card is removed from its draft because it belongs to the other plan.
 */
export default function JuniorEntry({ navigation }: ScreenProps) {
  const query = useJuniorOpening();
  return (
    <PensionPage title="Plano para uma criança">
      <Loaded query={query}>
        {(opening) =>
          opening ? (
            <>
              <Title>Comece cedo a guardar por ela</Title>
              <Paragraph>{findTextByFieldName(opening.texts, 'txtJunior')}</Paragraph>
              <CardRows>
                {opening.card && (
                  <LinkLine
                    icon="tv-investimentos"
                    label={opening.card.textoTitulo}
                    description={opening.card.textoDescricao}
                    onPress={() => startJunior(opening, navigation)}
                  />
                )}
                <LinkLine
                  icon="file-document"
                  label="Planejar os estudos"
                  description="Diga quanto custa o curso e veja quanto guardar."
                  onPress={() =>
                    educationSale.flow.begin({ ...opening, card: undefined, journeyId: prevJrJourneyId.EDUCATION }, navigation)
                  }
                />
                <LinkLine
                  icon="ui-clock"
                  label="Simular um objetivo"
                  description="Um intercâmbio, o primeiro carro, uma viagem."
                  onPress={() => navigation.navigate('JuniorGoalSimulator')}
                />
              </CardRows>
            </>
          ) : (
            <OnlyAtBranch />
          )
        }
      </Loaded>
    </PensionPage>
  );
}
