import { View } from 'react-native';
import { useTokens } from '@/design-system/theme';

const MAX_PERCENT = 100;

/** A small piece remains at 0%, so that the bar is still recognisable. */
export const barWidth = (percent: number): `${number}%` => (percent > 0 ? `${Math.min(percent, MAX_PERCENT)}%` : '0.5%');

export const percentOf = (part: number, whole: number) => (whole > 0 ? (MAX_PERCENT * part) / whole : 0);

const shape = { height: 5, borderRadius: 3 };

/** Without a colour, it shows the progress towards a goal. Screen readers skip it, because the numbers are always next to it. */
export function ShareBar({ percent, color }: { percent: number; color?: string }) {
  const { ColorBackgroundEmphasisSoft, ColorBackgroundPressed, ColorIconSelected } = useTokens();
  return (
    <View aria-hidden style={[shape, { backgroundColor: color ? ColorBackgroundPressed : ColorBackgroundEmphasisSoft }]}>
      <View style={[shape, { width: barWidth(percent), backgroundColor: color ?? ColorIconSelected }]} />
    </View>
  );
}
