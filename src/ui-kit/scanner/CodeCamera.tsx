import { Suspense, useEffect, useRef } from 'react';
import { Camera, type CameraApi, CameraType, type CodeFormat } from 'react-native-camera-kit';
import type { CodeCameraProps } from './camera';
import type { CodeType } from './code-read';
import { useCameraPermission } from './useCameraPermission';

/** Android and iOS have different names for these bar codes. */
const formats: Record<CodeType, CodeFormat[]> = {
  qr: ['qr'],
  itf: ['itf', 'itf-14', 'interleaved-2of5'],
  code128: ['code-128'],
};

const typeOf = (format: CodeFormat) => (Object.keys(formats) as CodeType[]).find((type) => formats[type].includes(format));

/** The phone's back camera, which looks for codes. */
export function CodeCamera({ codes, torch, onRead, onState, style }: CodeCameraProps) {
  const camera = useRef<CameraApi>(null); // without a ref, the library couldn't modify its props
  const permission = useCameraPermission(camera);
  const state = permission === 'granted' ? 'ready' : (permission ?? 'starting');
  useEffect(() => onState(state, true), [state]);
  if (state !== 'ready') return null;
  return (
    <Suspense>
      <Camera
        ref={camera}
        cameraType={CameraType.Back}
        resizeMode="cover" // otherwise iPhones leave bars, and the frame for bar codes is larger than the picture
        scanBarcode
        scanThrottleDelay={0} // otherwise Android pauses after each code, even if it's the QR code next to a bar code
        allowedBarcodeTypes={codes.flatMap((type) => formats[type])}
        torchMode={torch ? 'on' : 'off'}
        onReadCode={({ nativeEvent }) => onRead({ type: typeOf(nativeEvent.codeFormat), data: nativeEvent.codeStringValue })}
        onError={() => onState('missing')}
        style={style}
      />
    </Suspense>
  );
}
