/*
 * Covers its parent view with an opaque layer while something loads. The visibility lives in the
 * component's own state, and the parent changes it through the handle, so nothing is drawn until
 * `show` is called.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { Box } from '@/design-system/box';
import { createStyles, useStyles } from '@/design-system/theme';
import { KovActivityIndicator } from '../basics/KovActivityIndicator';
import { type Held, useHandle } from '../held';

const KovLoadingStyles = createStyles((tokens) => ({
  layer: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    zIndex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tokens.ColorBackgroundDefault,
  },
}));

/** A loading layer for a part of a screen, opened with `show` and closed with `hide`. It doesn't cover the header. */
export function KovLoading({ style, children, ...props }: Box & Held<{ show(): void; hide(): void }>) {
  // The hooks have to stay above the early return, since React needs them in the same order on
  // each render. While the layer is hidden its children aren't mounted, so they lose their state.
  const styles = useStyles(KovLoadingStyles);
  const [isShown, setIsShown] = useState(false);
  useHandle(props, { show: () => setIsShown(true), hide: () => setIsShown(false) });
  if (!isShown) return null;
  return (
    <View testID={props.testID} accessibilityViewIsModal style={[styles.layer, style]}>
      {children ?? <KovActivityIndicator size="large" />}
    </View>
  );
}
