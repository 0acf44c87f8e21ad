import type { ReactNode } from 'react';
import type { Navigation } from '@/core/navigation';
import { ServerTextScreen } from '@/journeys/pages/ServerTextScreen';
import { SecurityQuestionnaireService } from '../SecurityQuestionnaireService';
import type { AnalysisParams } from './alert-item';
import { goHome, tellFailure, type Way } from './ways';

export interface AlertResultProps {
  navigation: Navigation;
  route: { params: Partial<AnalysisParams> };
}

interface Props extends AlertResultProps {
  worksWithoutTexts?: boolean;
  /** Where else than home the customer may want to go. */
  ways?: Way[];
  children?: ReactNode;
}

/** Ends an alert with the texts that the bank has chosen for it. */
export const AlertResult = ({ navigation, route: { params }, ways = [], ...rest }: Props) => (
  <ServerTextScreen
    navigation={navigation}
    code={params.alertItem?.screen ?? 0}
    load={() => SecurityQuestionnaireService.getScreenTexts(params.alertItem?.screen)}
    shown={['textoTituloTela', 'textoSubtituloTela', 'textoSubtituloInformativo']}
    onFailure={tellFailure}
    onBack={() => goHome(navigation)}
    buttons={[{ label: 'Ir para o início', onPress: () => goHome(navigation) }, ...ways]}
    {...rest}
  />
);
