import type { ReactNode } from 'react';
import { KovLinking } from '@/core/files';
import type { ScreenProps } from '@/core/navigation';
import { Button } from '@/design-system/components/press/Button';
import { goHome } from '@/journeys/flow/goHome';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import type { AnalysisParams } from './alert-item';
import { type ScreenTexts, ServerTextScreen } from './ServerTextScreen';

/** Opens a web page on which the customer can rate the service. */
function AttendanceRatingButton({ url }: { url: string }) {
  async function rate() {
    const isOpen =
      /^https:\/\//i.test(url) &&
      (await KovLinking.openURL(url).then(
        () => true,
        () => false,
      ));
    if (!isOpen) KovAlert.alert('Erro ao abrir link de avaliação');
  }
  return <Button label="Avaliar o Atendimento" kind="secondary" onPress={rate} />;
}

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
