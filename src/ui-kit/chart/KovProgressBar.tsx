/*
 * Turns a value and its maximum into a percentage for ProgressBar. The height isn't passed on:
 * below 6 it switches on half.
 */
import type { Box } from '@/design-system/box';
import { ProgressBar } from '@/design-system/components/feedback/ProgressBar';
import { shareOf } from './share';

export interface KovProgressBarProps extends Box {
  value: number;
  maxValue: number;
  height?: number;
}

export const KovProgressBar = ({ value, maxValue, height = 8, ...props }: KovProgressBarProps) => (
  <ProgressBar still half={height < 6} {...props} value={shareOf(value, maxValue)} />
);
