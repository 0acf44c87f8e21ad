import type { ReactNode } from 'react';

/** Milliseconds that a screen or a bundle takes to come in or to leave. */
export const SLIDING_TIME = 200;

export interface SlideProps {
  isIn: boolean;
  /** 0: it is there, or gone, at once. */
  duration: number;
  /** It has arrived, or left. */
  onRest(): void;
  children: ReactNode;
}
