import { type ReactNode, useState } from 'react';
import { Animated, Platform, View } from 'react-native';
import { Caption } from '@/design-system/components/text/Caption';
import { createStyles, useStyles } from '@/design-system/theme';

interface Props {
  hint: string;
  /** Draws the field, which tells when it takes the focus. */
  children(onFocus: () => void): ReactNode;
}

const offset = () => (Platform.OS !== 'android' ? 50 : Number(Platform.Version) > 28 ? 20 : 0);

/** Explains a field for a moment, each time the customer comes into it. */
export function PixFieldFocusHint({ hint, children }: Props) {
  const styles = useStyles(FocusHintStyles);
  const [opacity] = useState(() => new Animated.Value(0));
  const [height, setHeight] = useState(0);

  function show() {
    const fade = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: 500, useNativeDriver: Platform.OS !== 'web' });
    Animated.sequence([fade(1), Animated.delay(2000), fade(0)]).start();
  }

  return (
    <View style={styles.field} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      {children(show)}
      <Animated.View aria-hidden pointerEvents="none" style={[styles.hint, { opacity, bottom: height / 2 + offset() }]}>
        <Caption color={styles.color}>{hint}</Caption>
      </Animated.View>
    </View>
  );
}

const FocusHintStyles = createStyles((tokens) => ({
  field: { zIndex: 1 },
  hint: {
    position: 'absolute',
    alignSelf: 'center',
    paddingHorizontal: tokens.SizeSpaceSemiregular,
    paddingVertical: tokens.SizeSpaceSmall,
    borderRadius: tokens.SizeBorderRadiusLarge,
    backgroundColor: tokens.ColorBackgroundHighlightDefault,
  },
  color: tokens.ColorTextOnHighlight,
}));
