/*
 * Shows one video in a small player that floats over the screens or, turned by 90 degrees, fills
 * them. useTurning decides between the two, and from its side follow the player's box, its drag
 * handlers and the place of its buttons. The address comes from findVideo; until it arrives the
 * player is black, and an error appears as text inside it. Closing is left to the caller through
 * onClose.
 */
import { useState } from 'react';
import { Animated, PanResponder, View } from 'react-native';
import { customerText } from '@/core/errors';
import { useAnswer } from '@/core/query';
import { Icon } from '@/design-system/components/icon/Icon';
import { useInsets, useSafeFrame } from '@/design-system/components/screen/insets';
import { Caption } from '@/design-system/components/text/Caption';
import { draggable } from '@/design-system/overlay/drag';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';
import { findVideo } from './operations';
import { useTurning } from './useTurning';
import { Video } from './Video';

/**
 * 240 by 135 is a ratio of 16 to 9.
 */
const SMALL = { width: 240, height: 135 };

/** A video above the screens, which can still be used. It can be dragged, and fills the screen when the phone is turned. */
export function FloatingVideoView({ videoId, onClose }: { videoId: string; onClose(): void }) {
  const styles = useStyles(FloatingVideoStyles);
  const { top } = useInsets();
  // In a frame of 400 by 800, the turned player measures 800 by 400 at left -200 and top 200, so
  // its centre is at 200, 400, like that of the frame.
  const { width, height } = useSafeFrame();
  const [{ side }, toggle] = useTurning();
  // The drag position is kept during the full screen, so the player returns to where it was
  // dragged.
  const { pan, panHandlers } = usePan();
  const { data: address, error } = useAnswer(findVideo, { idVideo: videoId });
  // Rotated by 90 degrees around its centre, so width and height are swapped.
  const turned = {
    width: height,
    height: width,
    left: (width - height) / 2,
    top: (height - width) / 2,
    transform: [{ rotate: side === 'left' ? '90deg' : '-90deg' }],
  };
  const floating = { ...SMALL, top: top + 72, right: 16, transform: pan.getTranslateTransform() };
  // The buttons are placed from the left by this width. With 240 they start at 175 and 205, and as
  // they are 30 wide, they touch without overlapping and end 5 before the edge.
  const size = side ? turned : floating;
  return (
    <View pointerEvents="box-none" style={styles.stage}>
      <Animated.View {...(!side && panHandlers)} style={[styles.player, side ? turned : [floating, styles.small]]}>
        {address && <Video address={address} />}
        {error && <Caption color="white">{customerText(error)}</Caption>}
        <PlayerButton
          iconName="expand"
          label={side ? 'Sair da tela cheia' : 'Tela cheia'}
          left={size.width - 65}
          onPress={toggle}
        />
        <PlayerButton iconName="ui-close-small" label="Fechar vídeo" left={size.width - 35} onPress={onClose} />
      </Animated.View>
    </View>
  );
}

interface ButtonProps {
  iconName: string;
  label: string;
  /**
   * Distance from the left edge of the player, not of the screen.
   */
  left: number;
  onPress(): void;
}

/** Narrow, so that it covers little of the video. */
function PlayerButton({ iconName, label, left, onPress }: ButtonProps) {
  const styles = useStyles(FloatingVideoStyles);
  return (
    <PressArea accessibilityLabel={label} onPress={onPress} style={[styles.button, { left }]}>
      <Icon name={iconName} color="white" />
    </PressArea>
  );
}

/** Lets the customer drag the player to another place. */
function usePan() {
  // Created once, because a new value at a render would throw the player back to its corner.
  const [pan] = useState(() => new Animated.ValueXY());
  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      // Small movements stay with the buttons, so that a shaky press still counts: 3 and 4 give 5,
      // which isn't a drag, but 5 and 5 give about 7.1.
      onMoveShouldSetPanResponder: (_event, { dx, dy }) => Math.hypot(dx, dy) > 6,
      // dx and dy start at 0 with each gesture. Moving the distance so far into the offset keeps
      // the second drag from starting at the original corner.
      onPanResponderGrant: () => pan.extractOffset(),
      onPanResponderMove: (_event, { dx, dy }) => pan.setValue({ x: dx, y: dy }),
    }),
  );
  return { pan, panHandlers };
}

const FloatingVideoStyles = createStyles((tokens) => ({
  stage: { flex: 1 },
  player: { position: 'absolute', alignItems: 'center', justifyContent: 'center', backgroundColor: 'black' },
  small: { overflow: 'hidden', borderRadius: tokens.SizeBorderRadiusLarge, ...draggable },
  // With a background, so that the icon is visible on every picture.
  button: {
    position: 'absolute',
    top: 0,
    width: 30,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
}));
