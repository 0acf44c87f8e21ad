import type { ReactNode } from 'react';
import { wantsLessMotion } from '@/core/device';

/** Duration of the animation when a screen or bundle opens or closes, in milliseconds. */
export const SLIDING_TIME = 200;

/** On iPhones, a swipe from the left edge goes back. From the usual 50, dragging a slider would go back too. */
export const EDGE = 20;

/** Screens and bundles slide in unless they have the parameter `animated: false`. */
export const slides = (params?: { animated?: unknown }) => params?.animated !== false && !wantsLessMotion();

export interface SlideProps {
  isIn: boolean;
  /** 0 shows or hides it without animation. */
  duration: number;
  /** Called when the animation has ended. */
  onRest?(): void;
  children: ReactNode;
}
