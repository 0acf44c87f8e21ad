/*
 * Introduces the adhesion and makes sure that an investor profile has been dealt with before the
 * summary opens. With a suitable profile the customer goes straight to the summary; without one,
 * the profile questions replace this screen and call goOn when they end. Both paths meet in goOn,
 * which hands the profile and the chosen strategy's code to the summary.
 */
import type { Navigation, ScreenProps } from '@/core/navigation';
import { KovNavigation } from '@/core/navigation';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { ask } from '@/journeys/asking/ask';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { hasInvestorProfile, type ProfileParams, useInvestorProfile } from '../../profile/gate';
import type { InvestorProfile } from '../../profile/operations';
import { StocksHeader } from '../shared/StocksHeader';

const STEPS = [
  { icon: 'user-check', label: 'Perfil de investidor', description: 'Conferimos se ações combinam com você.' },
  { icon: 'file-document', label: 'Termos', description: 'Você lê e aceita as condições de uso.' },
  { icon: 'business-graph-line', label: 'Sugestões', description: 'Você escolhe o que comprar, e quando.' },
];

export default function AdhesionEntryScreen({ navigation, route: { params } }: ScreenProps<{ strategyCod: number }>) {
  const query = useInvestorProfile();

  // Uses the navigation it is handed and not the screen's own, because this screen has already
  // been replaced when the profile questions call it. Without a profile there is nothing to adhere
  // with, so the flow is left.
  function goOn(from: Navigation, profile?: InvestorProfile) {
    if (profile) from.replace('AdhesionVerificationSummary', { profile, strategyCod: params.strategyCod });
    else KovNavigation.goBackOrCloseBundle();
  }

  // The button for this appears once query.data is there. If the customer declines the question,
  // the screen stays as it is.
  async function begin() {
    if (hasInvestorProfile(query.data, 'REFUSAL')) return goOn(navigation, query.data);
    const agrees = await ask({
      title: 'Falta o seu perfil de investidor',
      text: 'Responda a algumas perguntas antes de aderir.',
      yes: 'OK',
    });
    // Passes the same 'REFUSAL' that the check above uses.
    if (agrees) navigation.replace('KovInvestorProfileV2', { typeCall: 'REFUSAL', onCallback: goOn } satisfies ProfileParams);
  }

  return (
    <ScreenContainer
      header={<StocksHeader navigation={navigation} title="Adesão" />}
      footer={query.data && <Button label="Começar" onPress={begin} />}
    >
      <Title>Faça a adesão ao Corvane</Title>
      <Paragraph>É uma vez só, e vale para a carteira sugerida e para o Radar.</Paragraph>
      <Loaded query={query} isPart>
        {() => (
          <CardRows>
            {STEPS.map(({ icon, ...step }) => (
              <SimpleLine key={icon} {...step} prefixIconProps={{ name: icon }} />
            ))}
          </CardRows>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
