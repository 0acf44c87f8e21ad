import type { ReactNode } from 'react';
import { wantsLessMotion } from '@/core/device';

/** Milliseconds that a screen or a bundle takes to come in or to leave. */
export const SLIDING_TIME = 200;

/** A screen or a bundle slides, unless its parameter `animated` is false. */
export const slides = (params?: { animated?: unknown }) => params?.animated !== false && !wantsLessMotion();

export interface SlideProps {
  isIn: boolean;
  /** 0: it is there, or gone, at once. */
  duration: number;
  /** It has arrived, or left. */
  onRest?(): void;
  children: ReactNode;
}
