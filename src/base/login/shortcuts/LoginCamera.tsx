import { StatusBar } from 'react-native';
import { AnalyticsCentral } from '@/core/analytics';
import type { ScreenProps } from '@/core/navigation';
import { QrLinkCodeTypes } from '@/core/operations';
import { kit } from '@/core/ports';
import { KovCameraReader } from '@/ui-kit/scanner/KovCameraReader';
import { leaveOperation } from './leaveOperation';
import { enablesKovCode, openKovCode } from './openKovCode';
import { payAfterLogin } from './pix';
import { Swipe } from './Swipe';

/** Starts the login of the selected account. */
type Props = ScreenProps<{ logIn(): void }>;

/** The camera to the left of the login. It reads Pix codes, requests for payment, and a computer's Kov Code. */
export default function LoginCamera({ navigation, route: { params } }: Props) {
  function take(code: string, kind?: QrLinkCodeTypes) {
    const isPix = kind === QrLinkCodeTypes.PIX;
    const isRequest = kind === QrLinkCodeTypes.PAGAR_RECEBER;
    if (!isPix && !isRequest && !enablesKovCode(kind)) {
      return kit().KovAlert.alert('Este QR Code não é de um Pix nem do Kov Code.', 'ERROR');
    }
    navigation.goBack();
    if (isPix) payAfterLogin(code, params.logIn);
    else if (isRequest) {
      leaveOperation({ opr: 'PG', qrcode: code });
      params.logIn();
    } else openKovCode(code);
  }

  function swipeBack() {
    AnalyticsCentral.getInstance().sendEvent('Camera Fechada por Swipe');
    navigation.goBack();
  }

  return (
    <Swipe towards="left" onSwipe={swipeBack}>
      <StatusBar hidden />
      <KovCameraReader
        onlyQrcode
        onReceivedData={(code, { type }) => take(code, type)}
        goBackIcon="close"
        goBackIconAccessibilityLabel="Fechar"
        onGoBackIconPressed={navigation.goBack}
      />
    </Swipe>
  );
}
