import { useEffect, useState } from 'react';
import { ActivityIndicator, Animated, View } from 'react-native';
import { a11y, type Box } from '../../box';
import { animate, pulse } from '../../motion';
import { createStyles, useStyles } from '../../theme';
import { Common } from '../../translations/shared';
import { BrandMark } from '../icon/BrandMark';
import { Icon } from '../icon/Icon';
import { Caption } from '../text/Caption';

export interface LoaderPropsType extends Box {
  type?: 'branding' | 'spinner' | 'onboard';
  message?: string;
  /** How it went: the loader ends in a mark that says so. */
  result?: 'success' | 'critical';
  onResultAnimationStarted?(): void;
  onResultAnimationEnded?(): void;
}

export const LoaderStyles = createStyles((tokens) => ({
  container: { alignItems: 'center', justifyContent: 'center' },
  picture: { alignItems: 'center', justifyContent: 'center', width: 96, height: 96 },
  label: { marginTop: tokens.SizeSpaceSmall, textAlign: 'center' },
  labelColor: tokens.ColorTextSoft,
  spinnerColor: tokens.ColorIconHighlight,
  result: { borderRadius: 48 },
  success: { backgroundColor: tokens.ColorBackgroundSuccessSoft },
  critical: { backgroundColor: tokens.ColorBackgroundCriticalSoft },
}));
export type LoaderStylesType = ReturnType<typeof LoaderStyles>;

export function Loader(props: LoaderPropsType) {
  const { type = 'branding', message, result, style } = props;
  const styles = useStyles(LoaderStyles);
  return (
    <View
      {...a11y({ accessibilityLabel: message ?? Common.default.loading, ...props })}
      accessibilityRole="progressbar"
      accessibilityState={{ busy: !result }}
      style={[styles.container, style]}
    >
      {result ? (
        <Result {...props} result={result} />
      ) : (
        <View aria-hidden style={styles.picture}>
          {type === 'branding' ? <PulsingMark /> : <ActivityIndicator size="large" color={styles.spinnerColor} />}
        </View>
      )}
      {message && (
        <Caption color={styles.labelColor} style={styles.label}>
          {message}
        </Caption>
      )}
    </View>
  );
}

function PulsingMark() {
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => pulse(opacity), [opacity]);
  return (
    <Animated.View style={{ opacity }}>
      <BrandMark size={64} />
    </Animated.View>
  );
}

type ResultProps = LoaderPropsType & { result: NonNullable<LoaderPropsType['result']> };

function Result({ result, onResultAnimationStarted, onResultAnimationEnded }: ResultProps) {
  const styles = useStyles(LoaderStyles);
  const [scale] = useState(() => new Animated.Value(0));
  useEffect(() => {
    onResultAnimationStarted?.();
    animate(scale, 1, onResultAnimationEnded, 400);
  }, []);
  return (
    <Animated.View style={[styles.picture, styles.result, styles[result], { transform: [{ scale }] }]}>
      <Icon name={result === 'success' ? 'check' : 'close'} size="xlarge" status={result} />
    </Animated.View>
  );
}
