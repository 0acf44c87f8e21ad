/*
 * Decides which stage of the missions game the customer sees: the tutorial, the terms of use or
 * the season itself. `useDashboard` holds the state and the steps that change it, and this screen
 * only picks a page from them. Loading, errors and a missing game share the last branch.
 */
import type { ScreenProps } from '@/core/navigation';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { TutorialScreen } from '@/journeys/pages/TutorialScreen';
import { noGame } from './messages';
import { Season } from './Season';
import { gameAt } from './seasons';
import { TermsOfUse } from './TermsOfUse';
import { useDashboard } from './useDashboard';

const pages = [
  {
    illustration: 'image-page-1',
    text: 'Faça o de sempre',
    description: 'Pix, contas e compras do dia a dia contam como missões.',
  },
  {
    illustration: 'image-page-2',
    text: 'Ganhe recompensas',
    description: 'Cada missão completa libera pontos Pontara para você.',
  },
  { illustration: 'image-page-3', text: 'Siga as temporadas', description: 'De tempos em tempos, há missões novas.' },
];

/** The invitation code, if a friend has invited the customer. */
type Props = ScreenProps<{ codigoConvite?: string }>;

export default function MissionsDashboardScreen({ navigation, route }: Props) {
  const dashboard = useDashboard(navigation, route.params.codigoConvite);
  const { state, error } = dashboard;
  // Undefined while the state hasn't loaded, and also when there is no game at the current place.
  // Both skip the tutorial and the terms.
  const game = state && gameAt(state.groupData, state);

  // Checked before the terms, so a newcomer sees the tutorial first. Its last button then leads to
  // the terms, or ends the tutorial if they were accepted earlier.
  if (game && state.showOnboarding) {
    const onPress = state.useTermsAccepted ? dashboard.finishOnboarding : dashboard.goToTerms;
    const close = () => navigation.goBack();
    return <TutorialScreen pages={pages} end={{ label: 'Quero participar', onPress }} onClose={close} />;
  }
  // Keeps the season out of reach until the terms are accepted, even when the tutorial isn't
  // shown.
  if (game && !state.useTermsAccepted) {
    return <TermsOfUse link={state.useTermsURL} onAccept={() => void dashboard.onAcceptUseTerms()} />;
  }
  return (
    <ScreenContainer header="Trilhon">
      <Loaded query={{ data: state, error, refetch: dashboard.retry }}>
        {({ groupData, ...place }) =>
          game ? (
            <Season game={game} groupData={groupData} place={place} {...dashboard} navigation={navigation} />
          ) : (
            <Message iconName="flag" {...noGame} />
          )
        }
      </Loaded>
    </ScreenContainer>
  );
}
