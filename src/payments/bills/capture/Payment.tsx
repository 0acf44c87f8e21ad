/*
 * Decides where a customer starts to pay a bill and where the captured code goes. Companies
 * without the feature are sent on to `PaymentPJ`; everyone else gets `CaptureScreen`. A captured
 * code then leads a company to its own details, while for a person the bill is requested first and
 * the details open only with the answer.
 */
import { useLayoutEffect } from 'react';
import { View } from 'react-native';
import { AnalyticsCentral } from '@/core/analytics';
import { FeatureFlag } from '@/core/features';
import type { ScreenProps } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { closeBottomSheet, openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';
import { run } from '@/journeys/task/run';
import { requestPrePayment } from '../person/operations';
import { type CaptureParameters, CaptureScreen } from './CaptureScreen';
import { CodeForm } from './CodeForm';
import { openCompanyDetail } from './openCompanyDetail';
import { type CapturedCode, type OnCode, useCapture } from './useCapture';

/**
 * Opening and closing must use the same id, or the sheet would stay open after a code was
 * captured.
 */
const bottomSheetId = 'PaymentCameraWidget';

/** For companies: the keyboard opens in a sheet above the camera. */
const openPaymentCameraWidget = (onCode: OnCode) =>
  openBottomSheet({ bottomSheetId, title: 'Qual é o código?', children: <Widget onCode={onCode} /> });

function Widget({ onCode }: { onCode: OnCode }) {
  // The sheet has its own capture state, apart from that of the screen below. The callback runs
  // only for a code whose type is known, so the sheet stays open for corrections otherwise.
  const capture = useCapture((captured) => {
    closeBottomSheet(bottomSheetId);
    return onCode(captured);
  });
  return (
    <View style={{ gap: 12 }}>
      <CodeForm capture={capture} />
      <Button label="Continuar" onPress={() => void capture.submit()} />
    </View>
  );
}

/** Parameters that this screen doesn't know are passed on to the bill's details. */
type Props = ScreenProps<CaptureParameters>;

/** First screen for paying a bill. */
export default function Payment({ navigation, route: { params } }: Props) {
  const isCompany = KovUser.isPJ();
  const hasOwnScreen = isCompany && !FeatureFlag.isFeatureEnabled('PGTO_QOR_PJ');
  // A layout effect runs before the screen is painted. Replacing instead of navigating keeps this
  // screen out of the history, so going back from `PaymentPJ` doesn't lead here and forward again.
  useLayoutEffect(() => {
    // `showCamera` comes after the spread so that it wins over a value in the parameters.
    if (hasOwnScreen) navigation.replace('PaymentPJ', { ...params, showCamera: true });
  }, [hasOwnScreen, navigation, params]);
  // This return has to stay below the hooks, which must run in the same order on each render.
  if (hasOwnScreen) return null;

  async function openDetail(captured: CapturedCode) {
    if (isCompany) return openCompanyDetail(captured, navigation);
    // Without a bill there is no navigation, and the customer stays with the code in the field.
    const bill = await run(() => requestPrePayment(captured));
    // Takes out the parameters that only concern capturing. The rest goes to the details.
    const { showCamera, pasteOk, codigoBarraCapturado, clipboardBarCode, ...forDetail } = params ?? {};
    // Typed codes and those from elsewhere set both flags to false.
    const origin = { isPaymentFromClipboard: captured.from === 'clipboard', isCameraOpen: captured.from === 'camera' };
    // Later spreads win: the bank's answer replaces parameters of the same name, and the origin
    // replaces both.
    if (bill) navigation.navigate('PaymentDetail', { ...forDetail, ...bill, ...origin });
  }

  function typeOverCamera() {
    openPaymentCameraWidget(openDetail);
    AnalyticsCentral.getInstance().sendPiwikEvent('PAGAMENTO', 'CLICK', 'PAGAMENTO||DIGITAR_CODIGO_BARRAS');
  }

  return (
    <CaptureScreen
      navigation={navigation}
      params={params}
      onCode={openDetail}
      onCloseCamera={isCompany ? typeOverCamera : undefined}
    />
  );
}
