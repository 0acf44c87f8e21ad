import type { ReactNode } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { goHome } from '@/journeys/flow/goHome';
import { AttendanceRatingButton } from './AttendanceRatingButton';
import type { AnalysisParams } from './alert-item';
import { type ScreenTexts, ServerTextScreen } from './ServerTextScreen';

/** `output` contains the texts if the previous screen has already loaded them. */
export type AlertResultProps = ScreenProps<Partial<AnalysisParams> & { output?: ScreenTexts }>;

interface Props extends AlertResultProps {
  /** Additional buttons besides the one for the home. */
  ways?: { label: string; onPress(): void }[];
  children?: ReactNode;
}

/** Last screen of an alert, with texts from the bank. */
export const AlertResult = ({ navigation, route: { params }, ways = [], ...rest }: Props) => (
  <ServerTextScreen
    navigation={navigation}
    code={params.alertItem?.screen}
    known={params.output}
    shown={params.output ? undefined : ['textoTituloTela', 'textoSubtituloTela', 'textoSubtituloInformativo']}
    renderEnd={({ urlAvaliacao }) => urlAvaliacao && <AttendanceRatingButton url={urlAvaliacao} />}
    buttons={[{ label: 'Ir para o início', onPress: goHome }, ...ways]}
    {...rest}
  />
);
