import { View } from 'react-native';
import { ProgressBar } from '@/design-system/components/feedback/ProgressBar';

/** A small piece remains at 0%, so that the bar is still recognisable. */
const LEAST = 0.5;

export const percentOf = (part: number, whole: number) => (whole > 0 ? (100 * part) / whole : 0);

interface Props {
  percent: number;
  color?: string;
  isOver?: boolean;
}

/** Screen readers skip it, because the numbers are always next to it. */
export const ShareBar = ({ percent, ...look }: Props) => (
  <View aria-hidden>
    <ProgressBar still value={Math.max(percent, LEAST)} {...look} />
  </View>
);
