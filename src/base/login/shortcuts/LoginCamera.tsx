import { StatusBar } from 'react-native';
import { AnalyticsCentral } from '@/core/analytics';
import type { ScreenProps } from '@/core/navigation';
import { QrLinkCodeTypes } from '@/core/operations';
import { type ReplyTo, reply } from '@/journeys/flow/reply';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { KovCameraReader } from '@/ui-kit/scanner/KovCameraReader';
import { leaveOperation } from './leaveOperation';
import { mayEnableKovCode, openKovCode } from './openKovCode';
import { payAfterLogin } from './pix';
import { Swipe } from './Swipe';

/** The login screen, which then logs in with the selected account. */
type Props = ScreenProps<{ login: ReplyTo<void> }>;

/** The camera to the left of the login. It reads Pix codes, requests for payment, and a computer's Kov Code. */
export default function LoginCamera({ navigation, route: { params } }: Props) {
  const logIn = () => reply(params.login, undefined);

  function take(code: string, kind?: QrLinkCodeTypes) {
    const isPix = kind === QrLinkCodeTypes.PIX;
    const isRequest = /^https:/i.test(code); // the bank decides whether the link is a request for payment
    if (!isPix && !isRequest && !mayEnableKovCode(code, kind)) {
      return KovAlert.alert('Este QR Code não é de um Pix nem do Kov Code.', 'ERROR');
    }
    navigation.goBack();
    if (isPix) payAfterLogin(code, logIn);
    else if (isRequest) {
      leaveOperation({ opr: 'PG', qrcode: code });
      logIn();
    } else void openKovCode(code);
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
        onGoBackIconPressed={navigation.goBack}
      />
    </Swipe>
  );
}
