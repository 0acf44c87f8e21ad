import { type ReactNode, type RefObject, useEffect, useId, useLayoutEffect, useRef, useState } from 'react';
import { Animated, View } from 'react-native';
import { a11y, type Box } from '../../box';
import { checkRequiredProps } from '../../log';
import { animate } from '../../motion';
import { closeOverlay, openOverlay } from '../../overlay';
import { createStyles, getShadowLevelStyle, useStyles } from '../../theme';
import { useInsets } from '../screen/insets';
import { type Frame, measureInWindowFromRef } from './measure';

export interface AbsoluteViewPropsType extends Box {
  /** The panel opens when this becomes true. */
  visible?: boolean;
  /** Called when the customer closes the panel, by tapping beside it or with the back key. */
  onHide?(): void;
  absoluteComponent: ReactNode;
  /** The panel opens below this element. By default it opens below the children. */
  anchorRef?: RefObject<any>;
  /** The panel is only as high as its content. Otherwise it reaches to the bottom of the screen. */
  relativeSize?: boolean;
  bottomOffset?: number;
  /** Draws the children again above the panel, so that the customer can go on typing. */
  renderChildrenInModal?: boolean;
  withBackdropColor?: boolean;
  withElevation?: boolean;
}

export const AbsoluteViewStyles = createStyles((tokens) => ({
  place: { position: 'absolute', left: 0, right: 0, overflow: 'hidden' },
  panel: { width: tokens.WidthBlocked, backgroundColor: tokens.ColorBackgroundNeutralDefault },
  withElevation: getShadowLevelStyle(tokens, '01'),
}));
export type AbsoluteViewStylesType = ReturnType<typeof AbsoluteViewStyles>;

/** A panel that opens below an element and covers the rest of the screen. */
export function AbsoluteView(props: AbsoluteViewPropsType) {
  const { visible, onHide, absoluteComponent, anchorRef, withBackdropColor, children, style } = props;
  const id = useId();
  const wrapper = useRef<View>(null);
  const [anchor, setAnchor] = useState<Frame>();
  const [shown] = useState(() => new Animated.Value(0));
  const isOpen = useRef(false);

  useEffect(() => checkRequiredProps('AbsoluteView', { children, absoluteComponent }), [children, absoluteComponent]);

  useEffect(() => {
    if (!visible) return;
    let isWanted = true;
    measureInWindowFromRef(anchorRef ?? wrapper, (frame) => isWanted && setAnchor(frame));
    return () => {
      isWanted = false;
      setAnchor(undefined);
    };
  }, [visible]);

  // On every render, because the panel's content may have changed.
  useEffect(() => {
    if (!anchor) return;
    const leave = () => {
      setAnchor(undefined);
      onHide?.();
    };
    openOverlay({
      id,
      position: 'full',
      backdrop: withBackdropColor ? 'dim' : 'clear',
      onBackdrop: leave,
      onBack: leave,
      content: <Panel {...props} anchor={anchor} shown={shown} />,
    });
  });

  useEffect(() => {
    if (!anchor) return;
    isOpen.current = true;
    animate(shown, 1);
    return () => {
      isOpen.current = false;
      animate(shown, 0, () => isOpen.current || closeOverlay(id));
    };
  }, [anchor, shown, id]);

  return (
    <View ref={wrapper} {...a11y(props)} style={style}>
      {children}
    </View>
  );
}

const ROOM_FOR_SHADOW = 32;

function Panel(props: AbsoluteViewPropsType & { anchor: Frame; shown: Animated.Value }) {
  const { anchor, shown, absoluteComponent, relativeSize, bottomOffset = 0, renderChildrenInModal, withElevation } = props;
  const styles = useStyles(AbsoluteViewStyles);
  const insets = useInsets();
  const area = useRef<View>(null);
  const [frame, setFrame] = useState<Frame>();
  const [height, setHeight] = useState(0);
  useLayoutEffect(() => measureInWindowFromRef(area, setFrame), []);

  // The overlay area may not start at the window's top left corner.
  const top = anchor.y - (frame?.y ?? 0) + (renderChildrenInModal ? 0 : anchor.height) + bottomOffset;
  const place = relativeSize
    ? { top, maxHeight: (frame?.height ?? 0) - top, paddingBottom: ROOM_FOR_SHADOW }
    : { top, bottom: 0 };
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [-height, 0] });
  return (
    <View ref={area} pointerEvents="box-none" style={{ flex: 1 }}>
      {frame && (
        <View pointerEvents="box-none" style={[styles.place, place]}>
          <Animated.View
            onLayout={(event) => setHeight(event.nativeEvent.layout.height)}
            style={[
              styles.panel,
              relativeSize ? { flexShrink: 1, marginBottom: insets.bottom } : { flex: 1, paddingBottom: insets.bottom },
              withElevation && styles.withElevation,
              { opacity: height ? 1 : 0, transform: [{ translateY }] },
            ]}
          >
            {renderChildrenInModal && props.children}
            {absoluteComponent}
          </Animated.View>
        </View>
      )}
    </View>
  );
}
