import type { ReactNode } from 'react';

/** Only iPhones need it: Android reports its own gesture as the back key. */
export const SwipeBack = ({ children }: { children: ReactNode }) => children;
