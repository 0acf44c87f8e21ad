/*
 * Joins camera, hints and cropping into one screen, with the capture logic in `useFaceCapture`.
 * The camera feeds that hook with faces and the resolution, and the hook returns the hint to show
 * and, later, a `photo`. Once there is one, `PictureCrop` cuts out the region and passes the
 * result to `sendPicture`. The state kept here only covers the camera itself: how it is doing,
 * whether it can detect faces, and which attempt this is.
 */
import { useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { useAfter } from '@/core/state';
import { useLiveRegion } from '@/design-system/accessibility';
import { useInsets } from '@/design-system/components/screen/insets';
import { Title } from '@/design-system/components/text/Title';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';
import type { CameraState } from '@/ui-kit/scanner/camera';
import { NoCamera } from '@/ui-kit/scanner/NoCamera';
import { useInFront } from '@/ui-kit/useInFront';
import { FaceCamera } from './FaceCamera';
import { PictureCrop } from './PictureCrop';
import { useFaceCapture } from './useFaceCapture';

export interface FaceCaptureCameraProps {
  /** Called once with the picture, and with the value of `renderCameraAutenticar`. */
  onResultCamera(uri: string, renderCameraAutenticar: boolean): void;
  /**
   * Called with 'Usar senha' when the customer chooses the password instead.
   */
  onCloseCamera(reason: string): void;
  /** Set it if the picture is for a login and not for registering the face. */
  renderCameraAutenticar?: boolean;
  /** Hides the option to use the password instead. */
  obrigatorio?: boolean;
}

/** After this time a button appears, for customers who can't keep still. */
const PATIENCE = 10_000;

/** Takes a picture as soon as the face is still, and crops it to the face. */
export function FaceCaptureCamera(props: FaceCaptureCameraProps) {
  // A missing `renderCameraAutenticar` becomes false, because the callback promises a boolean. The
  // flag changes nothing on this screen and is only handed back.
  const { onResultCamera, onCloseCamera, renderCameraAutenticar = false, obrigatorio } = props;
  const styles = useStyles(FaceCaptureStyles);
  const insets = useInsets();
  // The camera is drawn only while this is true, so it is mounted anew when the screen comes back
  // to the front.
  const inFront = useInFront();
  // Serves as the camera's key. Each retry raises it, so React discards the old camera and mounts
  // a fresh one.
  const [attempt, setAttempt] = useState(0);
  // Anything but 'ready' shows `NoCamera`, so that is what the customer sees until the camera
  // first reports.
  const [state, setState] = useState<CameraState>('starting');
  // Stays true even after a retry, so the button for taking the photo by hand doesn't vanish
  // again.
  const [isBlind, setBlind] = useState(false);
  // A camera that can't detect faces gets the button at once. Otherwise the customer would wait
  // for an automatic picture that can't come.
  const byHand = useAfter(PATIENCE) || isBlind;
  const { photo, ...capture } = useFaceCapture((uri) => onResultCamera(uri, renderCameraAutenticar));

  // No text is given before the camera is ready, so that no hint is announced for a picture that
  // isn't visible yet.
  const advice = useLiveRegion(state === 'ready' ? capture.message : undefined);

  // The camera stays mounted beneath the other layers even before it is ready, because it is the
  // one that reports the state. Frame, hint and button disappear once there is a photo, so a
  // second one can't be taken by hand while the first is being cropped.
  return (
    <View role="main" style={[styles.screen, { paddingTop: insets.top }]}>
      <View style={styles.camera}>
        {inFront && (
          <FaceCamera
            key={attempt}
            ref={capture.camera}
            onState={setState}
            onResolution={capture.setResolution}
            onFaces={capture.followFaces}
            onBlind={() => setBlind(true)}
            style={styles.fill}
          />
        )}
        {state !== 'ready' && (
          <NoCamera state={state} purpose="Com ela confirmamos que é você." onRetry={() => setAttempt(attempt + 1)} />
        )}
        {state === 'ready' && !photo && (
          <>
            <View pointerEvents="none" style={styles.frame} />
            <View {...advice} style={styles.message}>
              <Title size="xSmall" color="white">
                {capture.message}
              </Title>
            </View>
            {byHand && <PressArea accessibilityLabel="Tirar foto" onPress={() => capture.takePicture()} style={styles.shutter} />}
          </>
        )}
        {photo && (
          <View accessibilityRole="progressbar" accessibilityLabel="Processando" style={[styles.fill, styles.processing]}>
            <ActivityIndicator size="large" color="white" />
            <PictureCrop {...photo} picture={capture.resolution} onEnd={capture.sendPicture} />
          </View>
        )}
      </View>
      <View style={styles.band} />
      <View style={[styles.foot, { marginBottom: insets.bottom }]}>
        {!obrigatorio && (
          <PressArea onPress={() => onCloseCamera('Usar senha')} style={styles.password}>
            <Title size="small" color={styles.passwordColor}>
              Entrar com senha
            </Title>
          </PressArea>
        )}
      </View>
    </View>
  );
}

/**
 * `passwordColor` is a plain colour and not a style. It is kept here because it comes from the
 * tokens, and `Title` takes it as a property.
 */
const FaceCaptureStyles = createStyles((tokens) => {
  // `as const` keeps 'absolute' as a literal type, which the style types demand, instead of
  // widening it to a string.
  const fill = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 } as const;
  // The camera's format fixes its height: a width of 360 gives 480. The frame then measures 216 by
  // 288 and begins 72 from the left and about 86 from the top. The foot has a fixed height, and
  // the band takes what remains between the two.
  return {
    screen: { flex: 1, backgroundColor: 'black' },
    // The same format as the pictures, so that the customer sees exactly what is taken.
    camera: {
      width: tokens.WidthBlocked,
      aspectRatio: 3 / 4,
      alignItems: 'center',
      justifyContent: 'center',
      overflow: 'hidden',
    },
    fill: { ...fill, width: tokens.WidthBlocked, height: tokens.WidthBlocked },
    frame: {
      position: 'absolute',
      top: '18%',
      left: '20%',
      width: '60%',
      height: '60%',
      borderWidth: 3,
      borderColor: 'white',
      borderRadius: 999,
    },
    message: {
      position: 'absolute',
      top: 16,
      paddingHorizontal: 16,
      paddingVertical: 8,
      borderRadius: tokens.SizeBorderRadiusPill,
      backgroundColor: 'rgba(0, 0, 0, 0.6)',
    },
    shutter: {
      position: 'absolute',
      bottom: 16,
      width: 64,
      height: 64,
      borderWidth: 5,
      borderColor: 'rgba(0, 0, 0, 0.4)',
      borderRadius: 32,
      backgroundColor: 'white',
    },
    processing: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.6)' },
    band: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
    foot: { alignItems: 'center', justifyContent: 'center', height: 100, backgroundColor: 'black' },
    password: {
      alignItems: 'center',
      justifyContent: 'center',
      width: '50%',
      height: 45,
      borderRadius: 16,
      backgroundColor: tokens.ColorBackgroundEmphasisDefault,
    },
    passwordColor: tokens.ColorSpecificBrandFocus,
  };
});
