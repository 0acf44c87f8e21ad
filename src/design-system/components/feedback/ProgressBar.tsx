import { useEffect, useState } from 'react';
import { Animated, View } from 'react-native';
import { a11y, type Box } from '../../box';
import { animate } from '../../motion';
import { createStyles, getWindowWidth, useStyles } from '../../theme';
import { Caption } from '../text/Caption';
import { Moving } from './Moving';
import { course } from './round';

export interface ProgressBarPropsType extends Box {
  /** From 0 to 100. */
  value: number;
  description?: string;
  valueLabel?: string;
  /** Draws a thinner bar. */
  half?: boolean;
  /** Turns off the animated shine, for a bar that shows a share and not work in progress. */
  still?: boolean;
  /** Instead of the action colour, for example that of a category. */
  color?: string;
  /** The filled part is all there was. What lies beyond it is too much, and red. */
  isOver?: boolean;
}

const DURATION = 500;
const SHINE_EVERY = 3300;
const SHINE_WIDTH = 48;

export const ProgressBarStyles = createStyles((tokens) => ({
  bar: { height: 6, borderRadius: 3, overflow: 'hidden', backgroundColor: tokens.ColorBackgroundPressed },
  half: { height: 4 },
  fill: { overflow: 'hidden', width: '100%', height: '100%', borderRadius: 3, backgroundColor: tokens.ColorIconHighlight },
  over: { backgroundColor: tokens.ColorTextCritical },
  shine: { width: SHINE_WIDTH, height: '100%', borderRadius: 4, opacity: 0.35, backgroundColor: tokens.ColorTextOnHighlight },
  labels: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: tokens.SizeSpaceSmall,
    marginTop: tokens.SizeSpaceXsmall,
  },
  description: { flexShrink: 1 },
}));
export type ProgressBarStylesType = ReturnType<typeof ProgressBarStyles>;

/** A bar for progress or for shares of a whole. It slides in from the left. */
export function ProgressBar(props: ProgressBarPropsType) {
  const { value, description, valueLabel, half, still, color, isOver, style } = props;
  const styles = useStyles(ProgressBarStyles);
  const now = Math.min(100, Math.max(0, Number(value) || 0));
  const [filled] = useState(() => new Animated.Value(0));
  useEffect(() => animate(filled, now, undefined, DURATION), [filled, now]);
  const [width, setWidth] = useState(getWindowWidth);
  const translateX = filled.interpolate({ inputRange: [0, 100], outputRange: [-width, 0] });
  return (
    <View
      {...a11y({
        testID: 'PROGRESS_BAR_CONTAINER_TEST_ID',
        accessibilityLabel: description ?? 'Progresso',
        accessibilityRole: 'progressbar',
        ...props,
      })}
      accessible
      accessibilityValue={{ min: 0, max: 100, now: Math.round(now), text: valueLabel }}
      style={style}
    >
      <View
        testID="PROGRESS_BAR_CONTENT_VIEW_TEST_ID"
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={[styles.bar, half && styles.half, isOver && styles.over]}
      >
        <Animated.View
          testID="PROGRESS_BAR_CONTENT_ANIMATED_VIEW_TEST_ID"
          style={[styles.fill, color !== undefined && { backgroundColor: color }, { transform: [{ translateX }] }]}
        >
          {!still && now > 0 && now < 100 && <Shine from={width * (1 - now / 100)} to={width} />}
        </Animated.View>
      </View>
      {(description || valueLabel) && (
        <View testID="PROGRESS_BAR_LABELS_CONTAINER_TEST_ID" style={styles.labels}>
          <Caption testID="PROGRESS_BAR_LABEL_DESCRIPTION_TEST_ID" soft style={styles.description}>
            {description}
          </Caption>
          <Caption testID="PROGRESS_BAR_LABEL_VALUE_TEST_ID">{valueLabel}</Caption>
        </View>
      )}
    </View>
  );
}

/** A shine that moves over the filled part from time to time, to show that the work goes on. */
function Shine({ from, to }: { from: number; to: number }) {
  const styles = useStyles(ProgressBarStyles);
  return (
    <Moving duration={SHINE_EVERY} transform={{ translateX: course([0.65, 1], [from - SHINE_WIDTH, to]) }} style={styles.shine} />
  );
}
