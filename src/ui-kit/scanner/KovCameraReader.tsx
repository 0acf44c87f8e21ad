import { type ComponentType, useEffect, useRef, useState } from 'react';
import { StatusBar, useWindowDimensions, View } from 'react-native';
import { AccessibilityUtil } from '@/core/device';
import { KovFileSelector } from '@/core/shell';
import { a11y, type Box } from '@/design-system/box';
import { useInsets } from '@/design-system/components/screen/insets';
import { areScreensCovered } from '@/design-system/overlay';
import { createStyles, useStyles } from '@/design-system/theme';
import { KovIcon } from '../basics/KovIcon';
import { KovText } from '../basics/KovText';
import { KovTouchable } from '../basics/KovTouchable';
import { type Held, useHandle } from '../held';
import { KovAlert } from '../overlays/KovAlert';
import { useFollowed } from '../useFollowed';
import { useInFront } from '../useInFront';
import { CodeCamera } from './CodeCamera';
import type { CameraState } from './camera';
import type { CodeType } from './code-read';
import { ModeSelector } from './ModeSelector';
import { type CameraType, defaultModes, hints, type Mode, readerRectangle, typeOf } from './modes';
import { NoCamera } from './NoCamera';
import { readPictureCodes } from './picture-codes';
import { ScannerFrame } from './ScannerFrame';
import { type OnReceivedData, useCodeGate } from './useCodeGate';

interface Handle {
  showCamera(on: boolean): void;
  getSelectedCameraType(): CameraType;
}

export interface KovCameraReaderProps extends Box, Held<Handle> {
  showCamera?: boolean;
  /** Called once per code. The next one is only reported when this function has returned or its promise has settled. */
  onReceivedData?: OnReceivedData;
  /** The kinds of codes that the customer can choose. */
  selectorData?: Mode[];
  onlyQrcode?: boolean;
  /** Additional buttons. */
  actions?: ActionProps[];
  /** Drawn above the camera's picture. */
  overlay?: ComponentType;
  goBackIcon?: string;
  onGoBackIconPressed?(): void;
  goBackIconAccessibilityLabel?: string;
  /** Puts the back button at the left and hides the selector. */
  backLeft?: boolean;
}

const KovCameraReaderStyles = createStyles((tokens) => {
  const fill = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 } as const;
  return {
    reader: { flex: 1, overflow: 'hidden', backgroundColor: tokens.ColorBackgroundHighlightHard },
    fill,
    camera: { ...fill, width: tokens.WidthBlocked, height: tokens.WidthBlocked },
    page: { flex: 1 },
    top: { minHeight: 56, paddingHorizontal: 16 },
    middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
    // Above the darkened area around the frame.
    hint: { zIndex: 1, paddingHorizontal: 20, paddingBottom: tokens.SizeSpaceSemiregular },
    hintText: { color: tokens.ColorTextOnHighlight, textAlign: 'center' },
    actions: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'center',
      gap: tokens.SizeSpaceSmall,
      padding: tokens.SizeSpaceSemiregular,
    },
    action: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: tokens.SizeSpaceSmall,
      minHeight: 44,
      paddingHorizontal: tokens.SizeSpaceRegular,
      borderRadius: tokens.SizeBorderRadiusPill,
      backgroundColor: 'rgba(0, 0, 0, 0.55)',
    },
    activeAction: { backgroundColor: tokens.ColorButtonPrimaryDefault },
    onCamera: { color: tokens.ColorTextOnHighlight },
    selector: { backgroundColor: tokens.ColorBackgroundNeutralDefault },
  };
});

const barCodes: CodeType[] = ['itf', 'code128'];
const qrCodes: CodeType[] = ['qr'];
const allCodes = [...qrCodes, ...barCodes];

/** A full-screen camera that reads QR codes and bar codes. */
export function KovCameraReader(props: KovCameraReaderProps) {
  const { selectorData = defaultModes, onlyQrcode, overlay: Overlay, goBackIcon, onGoBackIconPressed, backLeft, style } = props;
  const styles = useStyles(KovCameraReaderStyles);
  const insets = useInsets();
  const window = useWindowDimensions();
  const inFront = useInFront();
  const hint = useRef<View>(null);
  const [isOn, showCamera] = useFollowed(props.showCamera ?? true);
  const [selected, select] = useState(0);
  const [camera, setCamera] = useState<{ state: CameraState; hasTorch?: boolean }>({ state: 'starting' });
  const [torch, setTorch] = useState(false);
  const [attempt, setAttempt] = useState(0);
  const gate = useCodeGate(props.onReceivedData);

  const type: CameraType = onlyQrcode || !selectorData[selected] ? 'qrCode' : typeOf(selectorData[selected]);
  // Many bills and invoices have a QR code next to their bar code, and cameras find it first.
  const codes = onlyQrcode ? qrCodes : type === 'barCode' ? barCodes : allCodes;
  useHandle(props, { showCamera, getSelectedCameraType: () => type });
  useEffect(() => {
    if (AccessibilityUtil.isScreenReaderEnabled()) AccessibilityUtil.focusOnView(hint, 2000);
  }, []);

  async function readPicture() {
    const base64 = await new Promise<string>((resolve) => {
      KovFileSelector.fileSelector(KovFileSelector.FROM_GALLERY, {}, resolve);
    });
    if (!base64) return;
    const found = (await readPictureCodes?.(base64).catch(() => [])) ?? [];
    const code = found.find((each) => !each.type || codes.includes(each.type));
    if (code) await gate.take(code);
    else KovAlert.alert('Não encontramos um código nesta imagem. Escolha outra em que ele apareça inteiro e nítido.', 'ERROR');
  }

  const hasCamera = camera.state === 'starting' || camera.state === 'ready';
  const isRunning = isOn && inFront;
  const hasModes = !onlyQrcode && !backLeft && selectorData.length > 1;
  return (
    <View {...a11y(props)} role="main" style={[styles.reader, style]}>
      <StatusBar barStyle="light-content" />
      {isRunning && (
        <CodeCamera
          key={attempt}
          codes={codes}
          torch={torch}
          onRead={(code) => gate.see(code, areScreensCovered())}
          onState={(state, hasTorch) => setCamera({ state, hasTorch })}
          style={styles.camera}
        />
      )}
      <View style={[styles.page, { paddingTop: insets.top }]} pointerEvents="box-none">
        <View style={styles.top} />
        <View ref={hint} accessible={hasCamera} style={styles.hint}>
          {hasCamera && (
            <KovText medium style={styles.hintText}>
              {hints[type]}
            </KovText>
          )}
        </View>
        <View style={styles.middle} pointerEvents="box-none">
          {camera.state === 'ready' && !onlyQrcode && <ScannerFrame {...readerRectangle(type, window)} />}
          <NoCamera state={camera.state} onRetry={() => setAttempt(attempt + 1)} />
        </View>
        <View style={styles.actions}>
          {props.actions?.map((action) => (
            <Action key={action.label} {...action} />
          ))}
          {readPictureCodes && <Action icon="image-page" label="Ler de uma imagem" onPress={readPicture} />}
          {camera.state === 'ready' && camera.hasTorch && (
            <Action icon="camera-flashlight" label="Lanterna" isActive={torch} onPress={() => setTorch(!torch)} />
          )}
        </View>
        <View style={[hasModes && styles.selector, { paddingBottom: insets.bottom }]}>
          {hasModes && <ModeSelector modes={selectorData} selected={selected} onSelect={select} />}
        </View>
      </View>
      {Overlay && (
        <View style={styles.fill} pointerEvents="box-none">
          <Overlay />
        </View>
      )}
      {goBackIcon && onGoBackIconPressed && (
        <View style={[styles.fill, { top: insets.top, bottom: undefined }]} pointerEvents="box-none">
          <KovTouchable
            type="opacity"
            accessible
            accessibilityLabel={props.goBackIconAccessibilityLabel ?? (goBackIcon === 'close' ? 'Fechar' : 'Voltar')}
            onPress={() => onGoBackIconPressed()}
            style={[styles.top, { alignSelf: backLeft ? 'flex-start' : 'flex-end', justifyContent: 'center' }]}
          >
            <KovIcon secondary name={goBackIcon} color="white" />
          </KovTouchable>
        </View>
      )}
    </View>
  );
}

interface ActionProps {
  icon: string;
  label: string;
  isActive?: boolean;
  onPress(): void;
}

function Action({ icon, label, isActive, onPress }: ActionProps) {
  const styles = useStyles(KovCameraReaderStyles);
  return (
    <KovTouchable
      type="opacity"
      debounceTime={0}
      onPress={() => onPress()}
      style={[styles.action, isActive && styles.activeAction]}
    >
      <KovIcon name={icon} size={20} color="white" />
      <KovText body2 medium style={styles.onCamera}>
        {label}
      </KovText>
    </KovTouchable>
  );
}
