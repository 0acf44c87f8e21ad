import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Platform, StatusBar, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useAlert } from '@/design-system/accessibility';
import { useInsets } from '@/design-system/components/screen/insets';
import { animate } from '@/design-system/motion';
import { draggable, releaseDrag, useDrag } from '@/design-system/overlay/drag';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, getShadowLevelStyle, textStyle, useStyles } from '@/design-system/theme';
import { inSentenceCase } from '@/design-system/writing/sentenceCase';
import { KovText } from '../basics/KovText';
import { KovTouchable } from '../basics/KovTouchable';
import { hasMarkup, plainText } from '../basics/markup';
import { type Held, useHandle } from '../held';
import { KovColors } from '../theme/KovColors';
import { type Deltas, placeBanner } from './dropdown-place';

type BannerType = 'info' | 'warn' | 'error' | 'success' | 'custom' | (string & {});

interface DropdownBannerHandle {
  /** Without labels there are no buttons, and the banner disappears by itself. */
  alertWithType(type: BannerType, title: string, message: string, acceptLabel?: string, refuseLabel?: string): void;
  closeDirectly(): void;
  getStyleForType(type: BannerType): object;
  getBackgroundColorForType(type: BannerType): string;
}

export interface DropdownBannerProps extends Partial<Deltas>, Held<DropdownBannerHandle> {
  infoColor?: string;
  warnColor?: string;
  errorColor?: string;
  successColor?: string;
  /** Used for every type. */
  defaultContainer?: any;
  /** Used for custom types. The background has the type's colour. */
  containerStyle?: any;
  titleStyle?: any;
  titleNumOfLines?: number;
  messageStyle?: any;
  messageNumOfLines?: number;
  renderTitle?(props: DropdownBannerProps): ReactNode;
  renderMessage?(props: DropdownBannerProps): ReactNode;
  /** Colours the phone's status bar like the banner. The properties below apply after it has closed. */
  updateStatusBar?: boolean;
  inactiveStatusBarBackgroundColor?: string;
  inactiveStatusBarStyle?: 'default' | 'light-content' | 'dark-content';
  /** Called when the banner's text is tapped, unless there is a button to accept it. */
  onPress?(): void;
  onAccept?(): void;
  onRefuse?(): void;
}

interface Notice {
  title: string;
  message: string;
  acceptLabel?: string;
  refuseLabel?: string;
  container: object;
}

const READING_TIME = 6000;

const DropdownBannerStyles = createStyles((tokens) => ({
  layer: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 3 },
  container: {
    gap: tokens.SizeSpaceXsmall,
    paddingHorizontal: tokens.SizeSpaceRegular,
    paddingBottom: tokens.SizeSpaceRegular,
    borderBottomLeftRadius: tokens.SizeBorderRadiusLarge,
    borderBottomRightRadius: tokens.SizeBorderRadiusLarge,
    ...getShadowLevelStyle(tokens, '02'),
  },
  texts: { gap: tokens.SizeSpaceXsmall },
  title: { ...textStyle(16, '600'), color: tokens.ColorTextOnHighlight },
  message: { ...textStyle(14), color: tokens.ColorTextOnHighlight },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', columnGap: tokens.SizeSpaceLarge },
  button: { minHeight: 44, justifyContent: 'center' },
  label: { ...textStyle(14, '600'), color: tokens.ColorLinkOnHighlightSelected },
}));

/** A banner at the top of the screen. The screen shows and closes it through a ref. */
export function DropdownBanner(props: DropdownBannerProps) {
  const [notice, setNotice] = useState<Notice>();

  function getStyleForType(type: BannerType): object {
    const { CurrentTheme: palette } = KovColors;
    const colours: Record<string, string> = {
      info: props.infoColor ?? palette.btnInfoBg,
      warn: props.warnColor ?? palette.btnWarningBg,
      error: props.errorColor ?? palette.btnDangerBg,
      success: props.successColor ?? palette.btnSuccessBg,
    };
    const own = colours[type]
      ? { backgroundColor: colours[type] }
      : [{ backgroundColor: palette.brandPrimary }, StyleSheet.flatten(props.containerStyle)];
    return StyleSheet.flatten([props.defaultContainer, own]);
  }
  const getBackgroundColorForType = (type: BannerType): string =>
    (getStyleForType(type) as { backgroundColor: string }).backgroundColor;

  function closeDirectly() {
    setNotice(undefined);
    if (!notice || !props.updateStatusBar) return;
    if (Platform.OS === 'android') StatusBar.setBackgroundColor(props.inactiveStatusBarBackgroundColor ?? 'transparent', true);
    else StatusBar.setBarStyle(props.inactiveStatusBarStyle ?? 'default', true);
  }

  useHandle(props, {
    alertWithType(type, title, message, acceptLabel, refuseLabel) {
      if (props.updateStatusBar && Platform.OS === 'android') StatusBar.setBackgroundColor(getBackgroundColorForType(type), true);
      else if (props.updateStatusBar) StatusBar.setBarStyle('light-content', true);
      setNotice({ title, message, acceptLabel, refuseLabel, container: getStyleForType(type) });
    },
    closeDirectly,
    getStyleForType,
    getBackgroundColorForType,
  });

  const close = useRef(closeDirectly);
  close.current = closeDirectly;
  useEffect(() => {
    // A banner with a question stays until it is answered.
    if (!notice || notice.acceptLabel || notice.refuseLabel) return;
    const timer = setTimeout(() => close.current(), READING_TIME);
    return () => clearTimeout(timer);
  }, [notice]);
  useEffect(() => () => close.current(), []);

  // It isn't an overlay, because it would then stay above the next screens and cover their back buttons.
  return notice && <SlidingNotice {...props} notice={notice} onClose={() => close.current()} />;
}

function SlidingNotice({ notice, onClose, ...props }: DropdownBannerProps & { notice: Notice; onClose(): void }) {
  const { startDelta = -1, endDelta = 0, onPress, onAccept, onRefuse } = props;
  const styles = useStyles(DropdownBannerStyles);
  const insets = useInsets();
  const alert = useAlert([notice.title, notice.message].filter(Boolean).map(plainText).join('. '));
  const { height: windowHeight } = useWindowDimensions();
  const [place] = useState(() => new Animated.Value(startDelta < 0 ? -windowHeight : startDelta));
  const { offset, panHandlers } = useDrag(
    'y',
    (moved, { dy }) => releaseDrag(moved, { leaves: dy < -24, to: -windowHeight, onStart: onClose }),
    (moved) => Math.min(0, moved),
  );

  const answer = (act?: () => void) => () => {
    onClose();
    act?.();
  };
  const buttons = [
    { label: notice.acceptLabel, onPress: answer(onAccept) },
    { label: notice.refuseLabel, onPress: answer(onRefuse) },
  ].filter((button) => button.label);

  return (
    <Animated.View
      {...panHandlers}
      {...alert}
      onLayout={({ nativeEvent }) => {
        const deltas = placeBanner(nativeEvent.layout.height, windowHeight, { startDelta, endDelta });
        place.setValue(deltas.startDelta);
        animate(place, deltas.endDelta);
      }}
      style={[styles.layer, draggable, { transform: [{ translateY: Animated.add(place, offset) }] }]}
    >
      <View style={[styles.container, { paddingTop: insets.top + 16 }, notice.container]}>
        {/* Without a button that accepts the notice, its text does. */}
        <PressArea feedback="none" onPress={onPress && !notice.acceptLabel ? answer(onPress) : undefined} style={styles.texts}>
          {props.renderTitle?.(props) ?? (
            <NoticeText text={notice.title} style={[styles.title, props.titleStyle]} lines={props.titleNumOfLines} />
          )}
          {props.renderMessage?.(props) ?? (
            <NoticeText text={notice.message} style={[styles.message, props.messageStyle]} lines={props.messageNumOfLines} />
          )}
        </PressArea>
        {buttons.length > 0 && (
          <View style={styles.buttons}>
            {buttons.map((button) => (
              <KovTouchable key={button.label} type="opacity" onPress={button.onPress} style={styles.button}>
                <KovText style={styles.label}>{inSentenceCase(button.label)}</KovText>
              </KovTouchable>
            ))}
          </View>
        )}
      </View>
    </Animated.View>
  );
}

function NoticeText({ text, style, lines = 3 }: { text: string; style: any; lines?: number }) {
  const isMarkup = hasMarkup(text);
  return (
    <KovText convertHtml={isMarkup} numberOfLines={isMarkup ? undefined : lines} style={style}>
      {text}
    </KovText>
  );
}
