import { CommonActions } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { KovRNUtils } from '@/core/shell';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { KovCameraReader } from '@/ui-kit/scanner/KovCameraReader';
import { type GivenCode, givenCode } from '../shared/code';
import { CodeForm } from './CodeForm';
import { type OnCode, useCapture } from './useCapture';

export interface CaptureParameters extends GivenCode {
  /** Set it to false to start with the keyboard. */
  showCamera?: boolean;
  /** Pastes the clipboard's content when the screen opens. */
  pasteOk?: boolean | null;
}

interface Props {
  navigation: Navigation;
  params?: CaptureParameters;
  onCode: OnCode;
  /** Called instead of switching to the keyboard. */
  onCloseCamera?(): void;
}

const BARS_ONLY = [{ itemName: 'Código de barras', type: 'barCode' as const }];

/** Reads the code of a bill from the camera, the keyboard, the clipboard or a PDF. */
export function CaptureScreen({ navigation, params = {}, onCode, onCloseCamera }: Props) {
  const { pasteOk } = params;
  const given = givenCode(params);
  const [showsCamera, showCamera] = useState(params.showCamera !== false && !pasteOk && !given);
  const capture = useCapture((captured) => {
    // If the customer returns or the bank refuses the code, it is in the field. The camera stays off, because it would scan the
    // same code again.
    showCamera(false);
    return onCode(captured);
  });

  useEffect(() => void KovRNUtils.restartTouchTypeCapture(), []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each opening that asks for it
  useEffect(() => {
    if (!pasteOk) return;
    navigation.dispatch(CommonActions.setParams({ pasteOk: null }));
    void capture.pasteClipboardBarCode();
  }, [pasteOk]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each code
  useEffect(() => {
    if (given) void capture.enter(given, given === params.clipboardBarCode ? 'clipboard' : 'elsewhere');
  }, [given]);

  if (!showsCamera) {
    return (
      <ScreenContainer header="Pagar conta" footer={<Button label="Continuar" onPress={() => void capture.submit()} />}>
        <Title size="large">Qual é o código?</Title>
        <CodeForm capture={capture} onCamera={() => showCamera(true)} />
      </ScreenContainer>
    );
  }

  return (
    <KovCameraReader
      selectorData={BARS_ONLY}
      onReceivedData={(code) => capture.enter(code, 'camera')}
      actions={[
        { icon: 'ui-number-code', label: 'Digitar código', onPress: onCloseCamera ?? (() => showCamera(false)) },
        { icon: 'arq-pdf', label: 'Ler PDF', onPress: () => void capture.openFilePdf() },
      ]}
      goBackIcon="close"
      onGoBackIconPressed={navigation.goBack}
    />
  );
}
