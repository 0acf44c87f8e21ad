import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Animated, Platform, View } from 'react-native';
import { Caption } from '@/design-system/components/text/Caption';
import { createStyles, useStyles } from '@/design-system/theme';

interface Props {
  hint: string;
  /** Draws the field, which has to call `onFocus`. */
  children(onFocus: () => void): ReactNode;
}

/** Briefly shows a hint whenever the customer focuses the field. */
export function PixFieldFocusHint({ hint, children }: Props) {
  const notice = useRef<TimedNoticeHandle>(null);
  const [height, setHeight] = useState(0);
  return (
    <View style={{ zIndex: 1 }} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      {children(() => notice.current?.show())}
      <PixTimedNotice ref={notice} height={height}>
        {hint}
      </PixTimedNotice>
    </View>
  );
}

interface TimedNoticeHandle {
  show(): void;
}

interface NoticeProps {
  ref: Ref<TimedNoticeHandle>;
  /** Height of the element that it covers, needed to centre the notice. */
  height: number;
  children: string;
}

const offset = () => (Platform.OS !== 'android' ? 50 : Number(Platform.Version) > 28 ? 20 : 0);

/** A short text that appears for two seconds. */
function PixTimedNotice({ ref, height, children }: NoticeProps) {
  const styles = useStyles(TimedNoticeStyles);
  const [opacity] = useState(() => new Animated.Value(0));
  const running = useRef<Animated.CompositeAnimation>(undefined);
  const fade = (toValue: number) => Animated.timing(opacity, { toValue, duration: 500, useNativeDriver: Platform.OS !== 'web' });
  function show() {
    running.current?.stop(); // otherwise the previous showing would hide this one too early
    running.current = Animated.sequence([fade(1), Animated.delay(2000), fade(0)]);
    running.current.start();
  }
  useImperativeHandle(ref, () => ({ show }));
  return (
    <Animated.View aria-hidden pointerEvents="none" style={[styles.notice, { opacity, bottom: height / 2 + offset() }]}>
      <Caption color={styles.color}>{children}</Caption>
    </Animated.View>
  );
}

const TimedNoticeStyles = createStyles((tokens) => ({
  notice: {
    position: 'absolute',
    alignSelf: 'center',
    paddingHorizontal: tokens.SizeSpaceSemiregular,
    paddingVertical: tokens.SizeSpaceSmall,
    borderRadius: tokens.SizeBorderRadiusLarge,
    backgroundColor: tokens.ColorBackgroundHighlightDefault,
  },
  color: tokens.ColorTextOnHighlight,
}));
