import type { Navigation } from '@/core/navigation';
import { ServerTextScreen } from '@/journeys/ServerTextScreen';
import { SecurityQuestionnaireService } from '../SecurityQuestionnaireService';
import type { AnalysisParams } from './alert-item';
import { goHome, tellFailure } from './ways';

interface Props {
  navigation: Navigation;
  route: { params: Partial<AnalysisParams> };
}

/** Ends an alert about a card. */
export default ({ navigation, route: { params } }: Props) => (
  <ServerTextScreen
    navigation={navigation}
    code={params.alertItem?.screen ?? 0}
    load={() => SecurityQuestionnaireService.getScreenTexts(params.alertItem?.screen)}
    shown={['textoTituloTela', 'textoSubtituloTela', 'textoSubtituloInformativo']}
    onFailure={tellFailure}
    onBack={() => goHome(navigation)}
    buttons={[{ label: 'IR PARA O INÍCIO', onPress: () => goHome(navigation) }]}
  />
);
