/*
 * Shows a moving picture with an optional message while work goes on, and swaps it for a growing
 * mark once `result` is set. `Loader` picks the picture by `type` and owns the `hasEnded` flag,
 * which `Result` reads and sets. So the parent steers the change through `result`, and hears back
 * through the two callbacks.
 */
import { type RefObject, useEffect, useRef, useState } from 'react';
import { Animated, View } from 'react-native';
import { a11y, type Box } from '../../box';
import { Glyph } from '../../icons/Glyph';
import type { GlyphNode } from '../../icons/glyph-node';
import { animate } from '../../motion';
import { createStyles, useStyles } from '../../theme';
import { Common } from '../../translations/shared';
import { Icon } from '../icon/Icon';
import { Caption } from '../text/Caption';
import { FillingForm } from './FillingForm';
import { Moving } from './Moving';
import { RipplingMark } from './RipplingMark';
import { course } from './round';

export interface LoaderPropsType extends Box {
  type?: 'branding' | 'spinner' | 'onboard';
  message?: string;
  /** Set it when the work is done: the loader ends with a mark for success or failure. */
  result?: 'success' | 'critical';
  /** For use on the brand colour. */
  light?: boolean;
  onResultAnimationStarted?(): void;
  onResultAnimationEnded?(): void;
}

export const LoaderStyles = createStyles((tokens) => ({
  container: { alignItems: 'center', justifyContent: 'center' },
  picture: { alignItems: 'center', justifyContent: 'center', width: 96, height: 96 },
  label: { marginTop: tokens.SizeSpaceSmall, textAlign: 'center' },
  labelColor: tokens.ColorTextSoft,
  spinnerColor: tokens.ColorIconHighlight,
  lightColor: tokens.ColorTextOnHighlight,
  result: { borderRadius: 48 },
  success: { backgroundColor: tokens.ColorBackgroundSuccessSoft },
  critical: { backgroundColor: tokens.ColorBackgroundCriticalSoft },
}));
export type LoaderStylesType = ReturnType<typeof LoaderStyles>;

export function Loader(props: LoaderPropsType) {
  const { type, message, result, light, style } = props;
  const styles = useStyles(LoaderStyles);
  // Kept here and not in `Result`, which unmounts whenever `result` is cleared. If a result comes
  // back after the first one has ended, its mark appears at full size and neither callback runs
  // again.
  const hasEnded = useRef(false);
  const color = light ? styles.lightColor : styles.spinnerColor;
  return (
    <View
      {...a11y({
        accessible: true,
        accessibilityLabel: message ?? Common.default.loading,
        accessibilityRole: 'progressbar',
        ...props,
      })}
      accessibilityState={{ busy: !result }}
      style={[styles.container, style]}
    >
      {result ? (
        <Result {...props} result={result} hasEnded={hasEnded} />
      ) : (
        <View aria-hidden style={styles.picture}>
          {type === 'spinner' && <TurningRing size={44} color={color} />}
          {type === 'onboard' && <FillingForm color={color} />}
          {type !== 'spinner' && type !== 'onboard' && <RipplingMark size={96} />}
        </View>
      )}
      {message && (
        <Caption color={light ? styles.lightColor : styles.labelColor} style={styles.label}>
          {message}
        </Caption>
      )}
    </View>
  );
}

interface ResultProps extends LoaderPropsType {
  /**
   * Required here, as `Loader` renders the mark only for a result that is set.
   */
  result: NonNullable<LoaderPropsType['result']>;
  /** Makes sure that the end is reported only once. */
  hasEnded: RefObject<boolean>;
}

function Result({ result, hasEnded, onResultAnimationStarted, onResultAnimationEnded }: ResultProps) {
  const styles = useStyles(LoaderStyles);
  const [scale] = useState(() => new Animated.Value(hasEnded.current ? 1 : 0));
  // Runs once per mount, so a change from success to critical swaps the icon and the colour
  // without a second animation or further calls. The callbacks used are those from the first
  // render of the mark.
  useEffect(() => {
    if (hasEnded.current) return;
    let isShown = true;
    onResultAnimationStarted?.();
    animate(
      scale,
      1,
      () => {
        // If the mark goes away before it is fully grown, the end isn't reported and `hasEnded`
        // stays false. The next mark then starts from 0 and reports its start again.
        if (!isShown) return;
        hasEnded.current = true;
        onResultAnimationEnded?.();
      },
      400,
    );
    return () => {
      isShown = false;
    };
  }, []);
  return (
    <Animated.View style={[styles.picture, styles.result, styles[result], { transform: [{ scale }] }]}>
      <Icon name={result === 'success' ? 'check' : 'close'} size="xlarge" status={result} />
    </Animated.View>
  );
}

/**
 * A faint full circle with a quarter arc on top, from the highest point (12, 2) to the rightmost
 * (22, 12). Only the arc makes the turning visible.
 */
const ring: GlyphNode = [
  ['circle', { cx: '12', cy: '12', r: '10', opacity: '0.2' }],
  ['path', { d: 'M12 2a10 10 0 0 1 10 10' }],
];

/**
 * One full turn takes 900 ms. As 360 degrees look the same as 0, the next round starts without a
 * jump.
 */
function TurningRing({ size, color }: { size: number; color: string }) {
  return (
    <Moving duration={900} transform={{ rotate: course([0, 1], [0, 360]) }}>
      <Glyph glyph={ring} size={size} color={color} strokeWidth={2.5} />
    </Moving>
  );
}
