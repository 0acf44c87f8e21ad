import { View } from 'react-native';
import { a11y, type Box } from '@/design-system/box';
import { useTokens } from '@/design-system/theme';
import { shareOf } from './share';

export interface KovProgressBarProps extends Box {
  value: number;
  maxValue: number;
  height?: number;
}

export function KovProgressBar({ value, maxValue, height = 8, style, ...props }: KovProgressBarProps) {
  const { ColorBackgroundPressed, ColorButtonPrimaryDefault } = useTokens();
  const share = shareOf(value, maxValue);
  const shape = { height, borderRadius: height / 2 };
  return (
    <View
      {...a11y({ accessible: true, accessibilityLabel: 'Progresso', ...props })}
      role="progressbar"
      accessibilityValue={{ min: 0, max: 100, now: Math.round(share) }}
      style={[shape, { overflow: 'hidden', backgroundColor: ColorBackgroundPressed }, style]}
    >
      <View style={[shape, { width: `${share}%`, backgroundColor: ColorButtonPrimaryDefault }]} />
    </View>
  );
}
