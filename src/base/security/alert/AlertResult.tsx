import type { ReactNode } from 'react';
import type { Navigation } from '@/core/navigation';
import { goHome } from '@/journeys/flow/goHome';
import { type ScreenTexts, ServerTextScreen } from '@/journeys/pages/ServerTextScreen';
import { SecurityQuestionnaireService } from '../SecurityQuestionnaireService';
import { AttendanceRatingButton } from './AttendanceRatingButton';
import type { AnalysisParams } from './alert-item';
import { leaveAlert, tellFailure } from './ways';

export interface AlertResultProps {
  navigation: Navigation;
  /** `output`: the texts, from a step before that has already got them. */
  route: { params: Partial<AnalysisParams> & { output?: ScreenTexts } };
}

interface Props extends AlertResultProps {
  worksWithoutTexts?: boolean;
  /** Where else than home the customer may want to go. */
  ways?: { label: string; onPress(): void }[];
  children?: ReactNode;
}

/** Ends an alert with the texts that the bank has chosen for it. */
export const AlertResult = ({ navigation, route: { params }, ways = [], ...rest }: Props) => (
  <ServerTextScreen
    navigation={navigation}
    code={params.output ? JSON.stringify(params.output) : (params.alertItem?.screen ?? 0)}
    load={async () => params.output ?? SecurityQuestionnaireService.getScreenTexts(params.alertItem?.screen)}
    shown={params.output ? undefined : ['textoTituloTela', 'textoSubtituloTela', 'textoSubtituloInformativo']}
    renderEnd={({ urlAvaliacao }) => urlAvaliacao && <AttendanceRatingButton url={urlAvaliacao} />}
    onFailure={tellFailure}
    onBack={() => leaveAlert(navigation)}
    buttons={[{ label: 'Ir para o início', onPress: goHome }, ...ways]}
    {...rest}
  />
);
