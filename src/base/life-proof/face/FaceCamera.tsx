/*
 * Shows the phone's front camera and turns its events into the callbacks of `FaceCameraProps`. The
 * permission decides the state, which is reported to the parent, and nothing is drawn until it is
 * granted. From then on detected faces flow to `onFaces`, and the parent takes pictures through
 * the ref.
 */
import { Suspense, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { Camera, type CameraApi, CameraType } from 'react-native-camera-kit';
import { useCameraPermission } from '@/ui-kit/scanner/useCameraPermission';
import type { FaceCameraProps } from './camera';

/** The phone's front camera with face detection. */
export function FaceCamera({ ref, onState, onFaces, onBlind, style }: FaceCameraProps) {
  const camera = useRef<CameraApi>(null);
  const permission = useCameraPermission(camera);
  // A ref, because the value is only read when a picture is taken and a turn of the phone needn't
  // render anything.
  const orientation = useRef(0);
  // No answer yet counts as 'starting', and a refusal is passed on as it is.
  const state = permission === 'granted' ? 'ready' : (permission ?? 'starting');
  // Calls the latest `onState` without making the effect run again when the parent passes a new
  // function.
  const tell = useEffectEvent(onState);
  useEffect(() => tell(state), [state]);
  useImperativeHandle(ref, () => ({
    async takePicture() {
      const photo = await camera.current?.capture();
      // The library's values start at 0, but those in a photo's metadata at 1.
      return photo ? { uri: photo.uri, orientation: orientation.current + 1 } : undefined;
    },
  }));
  if (state !== 'ready') return null;
  return (
    <Suspense>
      <Camera
        ref={camera}
        cameraType={CameraType.Front}
        faceDetectionEnabled
        faceDetectionThrottleMs={200}
        onFaceDetected={({ nativeEvent }) =>
          onFaces(
            nativeEvent.faces.map(({ id, yaw, boundsX, boundsY, boundsWidth, boundsHeight }) => ({
              id,
              x: boundsX,
              y: boundsY,
              width: boundsWidth,
              height: boundsHeight,
              turn: yaw,
            })),
          )
        }
        onFaceDetectionInstallStatus={({ nativeEvent }) => {
          // Without detection no face would ever be reported, so the parent must offer another
          // way. Other installation states are ignored.
          if (nativeEvent.state === 'failed' || nativeEvent.state === 'unavailable') onBlind();
        }}
        onOrientationChange={({ nativeEvent }) => {
          orientation.current = nativeEvent.orientation;
        }}
        onError={() => onState('missing')}
        style={style}
      />
    </Suspense>
  );
}
