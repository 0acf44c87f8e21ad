import { View } from 'react-native';
import { useTokens } from '@/design-system/theme';

const MAX_PERCENT = 100;

/** At nothing a sliver stays, so that the bar is still seen as one. */
export const barWidth = (percent: number): `${number}%` => (percent > 0 ? `${Math.min(percent, MAX_PERCENT)}%` : '0.5%');

export const percentOf = (part: number, whole: number) => (whole > 0 ? (MAX_PERCENT * part) / whole : 0);

const shape = { height: 5, borderRadius: 3 };

/** Without a colour it shows the way to a goal. Screen readers pass over it: its figures always stand beside it. */
export function ShareBar({ percent, color }: { percent: number; color?: string }) {
  const { ColorBackgroundEmphasisSoft, ColorBackgroundPressed, ColorIconSelected } = useTokens();
  return (
    <View aria-hidden style={[shape, { backgroundColor: color ? ColorBackgroundPressed : ColorBackgroundEmphasisSoft }]}>
      <View style={[shape, { width: barWidth(percent), backgroundColor: color ?? ColorIconSelected }]} />
    </View>
  );
}
