import { useEffect, useLayoutEffect, useRef, useSyncExternalStore } from 'react';
import { BackHandler, Pressable, StyleSheet, View } from 'react-native';
import { useInsets } from '../components/screen/insets';
import { KeyboardSpace } from '../KeyboardSpace';
import { useTokens } from '../theme';
import { Appear } from './Appear';
import type { Away } from './appear-props';
import { coverPage, focusInside, hasFocusInside, returnFocus } from './focus';
import { OverlayNet } from './OverlayNet';
import {
  type Layer,
  type OverlayEntry,
  openLayers,
  passBackKey,
  removeLayer,
  type StateHandler,
  subscribeToLayers,
  takesOver,
  tapBackdrop,
} from './stack';
import { startAgain } from './start';

interface Props {
  /** Called with true when an overlay blocks the screens below, and with false when they can be used again. */
  onCover?(covered: boolean): void;
}

/** Draws all overlays. There is one host, above all screens. */
export function OverlayHost({ onCover }: Props) {
  const layers = useSyncExternalStore(subscribeToLayers, openLayers, openLayers);
  const top = layers.findLastIndex(takesOver);
  const covers = top >= 0;

  useEffect(() => onCover?.(covers), [onCover, covers]);
  useEffect(() => {
    if (layers.length === 0) return;
    // The newest listener is asked first, so we register again after every change to stay the first.
    const subscription = BackHandler.addEventListener('hardwareBackPress', passBackKey);
    return () => subscription.remove();
  }, [layers]);

  if (layers.length === 0) return null;
  return (
    <View style={styles.fill} pointerEvents="box-none" accessibilityViewIsModal={covers}>
      {covers && <Cover />}
      {layers.map((layer, index) => (
        <LayerView key={layer.key} layer={layer} covered={layer.closing || index < top} />
      ))}
    </View>
  );
}

/** While this is mounted, keyboard and screen reader can't reach the screens. */
function Cover() {
  const ref = useRef<View>(null);
  useLayoutEffect(() => coverPage((ref.current as any)?.parentElement), []);
  return <View ref={ref} />;
}

const slides: Partial<Record<string, Away>> = {
  top: ['translateY', -48],
  bottom: ['translateY', 48],
  left: ['translateX', -48],
  right: ['translateX', 48],
};

const awayOf = ({ position, slideFrom, zoomsOutTo }: OverlayEntry, closing: boolean): Away | undefined =>
  zoomsOutTo && closing ? ['scale', 0] : slides[slideFrom ?? position ?? 'center'];

function LayerView({ layer, covered }: { layer: Layer; covered: boolean }) {
  const { entry, closing, key, openers } = layer;
  const { backdrop = 'dim', position = 'center', positionOffset = 0, duration, zoomsOutTo } = entry;
  const tokens = useTokens();
  const insets = useInsets();
  const content = useRef<View>(null);

  const isModal = backdrop !== 'none' && !covered;
  // A layout effect, because later the browser would already have removed the focus from the closing overlay.
  useLayoutEffect(() => {
    // When it opens, and when the overlay above it has closed.
    if (isModal) return focusInside(content.current);
  }, [isModal]);
  useLayoutEffect(() => {
    if (!closing) return;
    const isOnTop = backdrop !== 'none' && !openLayers().some((other) => takesOver(other) && other.key > key);
    if ((isOnTop || hasFocusInside(content.current)) && !returnFocus(openers)) startAgain();
  }, [closing]);

  return (
    <View
      style={styles.fill}
      pointerEvents={closing ? 'none' : 'box-none'}
      accessibilityViewIsModal={isModal}
      onAccessibilityEscape={passBackKey}
      importantForAccessibility={covered ? 'no-hide-descendants' : 'auto'}
      {...({ inert: covered } as object)}
    >
      {backdrop !== 'none' && (
        <Appear isIn={!closing} duration={duration} style={styles.fill}>
          <Pressable
            testID="MODAL_CHILDREN_BACKDROP_TEST_ID"
            accessible={false}
            tabIndex={-1}
            style={[styles.backdrop, backdrop === 'dim' && { backgroundColor: tokens.ColorSpecificBackdrop }]}
            onPress={() => tapBackdrop(entry)}
          />
        </Appear>
      )}
      <KeyboardSpace
        // At the bottom, overlays leave room for the phone's own bar, which the keyboard covers.
        keyboardVerticalOffset={position === 'bottom' ? -insets.bottom : 0}
        style={[styles.space, styles[position]]}
        pointerEvents="box-none"
      >
        <Appear
          ref={content}
          isIn={!closing}
          away={awayOf(entry, closing)}
          duration={duration}
          onGone={() => removeLayer(key)}
          testID="MODAL_CONTENT_VIEW_TEST_ID"
          // This stays while the overlay closes: removing it from the focused element would force the browser to lay out the
          // page.
          tabIndex={backdrop === 'none' ? undefined : -1}
          style={[
            styles.content,
            position === 'full' && styles.filled,
            position === 'center' && styles.centred,
            // Phones read 10.5px as 0 and 5.
            zoomsOutTo && { transformOrigin: `${Math.round(zoomsOutTo.x)}px ${Math.round(zoomsOutTo.y)}px` },
            position === 'top' && { marginTop: positionOffset },
            position === 'bottom' && { marginBottom: positionOffset },
          ]}
          pointerEvents="box-none"
        >
          <OverlayNet id={entry.id} closing={closing}>
            {entry.useStateHandler ? <StatefulContent entry={entry} /> : <Content entry={entry} />}
          </OverlayNet>
        </Appear>
      </KeyboardSpace>
    </View>
  );
}

const noState: StateHandler = { states: {}, setStates: {} };

const draw = ({ content }: OverlayEntry, state: StateHandler) => (typeof content === 'function' ? content(state) : content);

const Content = ({ entry }: { entry: OverlayEntry }) => draw(entry, noState);

function StatefulContent({ entry }: { entry: OverlayEntry }) {
  const useStateHandler = entry.useStateHandler ?? (() => noState);
  return draw(entry, useStateHandler());
}

const styles = StyleSheet.create({
  fill: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  backdrop: { flex: 1, cursor: 'auto' },
  space: { flex: 1 },
  center: { justifyContent: 'center' },
  top: { justifyContent: 'flex-start' },
  bottom: { justifyContent: 'flex-end' },
  full: {},
  content: { maxWidth: '100%', maxHeight: '100%', outlineStyle: 'none' } as object,
  filled: { flex: 1 },
  centred: { alignItems: 'center' },
});
