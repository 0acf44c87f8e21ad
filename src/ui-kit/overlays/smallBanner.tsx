/*
 * Shows a small message at the bottom as a modal without a backdrop, under one fixed id, so that
 * it can be closed from anywhere without a reference to it. The banner closes itself after its
 * time, by one of its buttons, by the cross or by a sideways swipe. All of these go through
 * `onCloseBanner`, but only the cross and the swipe also report to `onDismiss`.
 */
import { useEffect, useRef } from 'react';
import { Animated, View } from 'react-native';
import { KovDeviceInfo } from '@/core/device';
import { useAlert } from '@/design-system/accessibility';
import { closeModal, openModal } from '@/design-system/components/overlay/openModal';
import { IconButton } from '@/design-system/components/press/IconButton';
import { draggableSideways, releaseDrag, useDrag } from '@/design-system/overlay/drag';
import { createStyles, getShadowLevelStyle, textStyle, useStyles } from '@/design-system/theme';
import { KovText } from '../basics/KovText';
import { KovTouchable } from '../basics/KovTouchable';

interface BannerButton {
  label: string;
  onPress?(): void;
}

interface Banner {
  title?: string;
  description?: string;
  primaryButton?: BannerButton;
  secondaryButton?: BannerButton;
  /** It closes by itself after this time, in milliseconds. */
  duration?: number;
  /** Distance from the bottom of the screen. */
  positionOffset?: number;
  style?: any;
  onOpen?(modal: any): void;
  /** Called when the customer closes it or swipes it away. */
  onDismiss?(): void;
}

const ID = 'smallBanner';
const SWIPE_THRESHOLD = 80;
/**
 * How far a swiped banner slides before it counts as closed. The sign comes from the direction of
 * the swipe.
 */
const OUTSIDE = 400;

const SmallBannerStyles = createStyles((tokens) => ({
  banner: {
    flexDirection: 'row',
    gap: tokens.SizeSpaceSemiregular,
    marginHorizontal: tokens.SizeSpaceRegular,
    padding: tokens.SizeSpaceRegular,
    borderRadius: tokens.SizeBorderRadiusLarge,
    backgroundColor: tokens.ColorBackgroundHighlightHard,
    ...getShadowLevelStyle(tokens, '02'),
  },
  texts: { flex: 1, gap: tokens.SizeSpaceXsmall },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', columnGap: tokens.SizeSpaceLarge },
  button: { minHeight: 44, justifyContent: 'center' },
  text: { color: tokens.ColorTextOnHighlight },
  label: { ...textStyle(14, '600'), color: tokens.ColorLinkOnHighlightSelected },
  iconColour: tokens.ColorIconOnHighlight,
}));

function SmallBanner({ onCloseBanner, ...banner }: Banner & { onCloseBanner(): void }) {
  const { title, description, primaryButton, secondaryButton, duration, onDismiss, style } = banner;
  const styles = useStyles(SmallBannerStyles);
  // Empty parts are left out before joining, so a title alone is read without a full stop after
  // it.
  const alert = useAlert([title, description].filter(Boolean).join('. '));
  // Keeps the function of the first render, so the effect depends on the duration alone and a new
  // render doesn't start the time again.
  const close = useRef(onCloseBanner);
  useEffect(() => {
    // Without a duration, or with 0, the banner stays until something else closes it.
    if (!duration) return;
    const timer = setTimeout(close.current, duration);
    // Matters when the banner closes early: a timer left running would close the next banner,
    // which has the same id.
    return () => clearTimeout(timer);
  }, [duration]);

  // The banner is told to close before the caller hears about it, in the same order as for the
  // buttons.
  function dismiss() {
    onCloseBanner();
    onDismiss?.();
  }
  // Only more than 80 counts as a swipe: at 80 it doesn't leave, at 100 it leaves towards 400 and
  // at -100 towards -400. `dismiss` is passed as `onEnd`, so `onDismiss` isn't called at the
  // moment of release.
  const { offset, panHandlers } = useDrag('x', (moved, { dx }) =>
    releaseDrag(moved, { leaves: Math.abs(dx) > SWIPE_THRESHOLD, to: Math.sign(dx) * OUTSIDE, duration: 250, onEnd: dismiss }),
  );

  return (
    <Animated.View {...panHandlers} {...alert} style={[draggableSideways, { transform: [{ translateX: offset }] }]}>
      <View style={[styles.banner, style]}>
        <View style={styles.texts}>
          <KovText smallTitle style={styles.text}>
            {title}
          </KovText>
          <KovText small style={styles.text}>
            {description}
          </KovText>
          <View style={styles.buttons}>
            {[primaryButton, secondaryButton].map(
              (button) =>
                button && (
                  <KovTouchable
                    key={button.label}
                    type="opacity"
                    style={styles.button}
                    onPress={() => {
                      // Closes first and then runs the action. `onDismiss` is left out, because
                      // choosing a button isn't a dismissal.
                      onCloseBanner();
                      button.onPress?.();
                    }}
                  >
                    <KovText style={styles.label}>{button.label}</KovText>
                  </KovTouchable>
                ),
            )}
          </View>
        </View>
        <IconButton
          iconProps={{ name: 'ui-clear', color: styles.iconColour }}
          accessibilityLabel="Fechar Banner"
          onPress={dismiss}
        />
      </View>
    </Animated.View>
  );
}

/** A short message at the bottom. The screen can still be used. If one is already open, it stays. */
export function showSmallBanner({ positionOffset = KovDeviceInfo.safeAreaInsets.bottom + 16, onOpen, ...banner }: Banner) {
  // Neither the backdrop nor the back key closes it, so both stay with what is below. The default
  // offset is worked out at each call: a bottom inset of 34 gives 50.
  openModal({
    modalId: ID,
    position: 'bottom',
    positionOffset,
    hasBackdrop: false,
    closeOnBackdropPress: false,
    closeOnBack: false,
    onOpen,
    children: <SmallBanner {...banner} onCloseBanner={closeSmallBanner} />,
  });
}

/**
 * Also serves as the banner's own `onCloseBanner`. Called from elsewhere, it doesn't run
 * `onDismiss`.
 */
export function closeSmallBanner() {
  closeModal(ID);
}
