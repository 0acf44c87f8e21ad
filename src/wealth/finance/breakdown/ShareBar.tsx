import { ProgressBar, type ProgressBarPropsType } from '@/design-system/components/feedback/ProgressBar';

/** A small piece remains at 0%, so that the bar is still recognisable. */
const LEAST = 0.5;

export const percentOf = (part: number, whole: number) => (whole > 0 ? (100 * part) / whole : 0);

interface Props extends Pick<ProgressBarPropsType, 'color' | 'isOver'> {
  percent: number;
}

/** Screen readers skip it, because the numbers are always next to it. */
export const ShareBar = ({ percent, ...look }: Props) => (
  <ProgressBar still importantForAccessibility="no-hide-descendants" value={Math.max(percent, LEAST)} {...look} />
);
