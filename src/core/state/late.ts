import { type ComponentType, lazy } from 'react';
import { pause } from '@/core/date/pause';

const TRIES_AGAIN_AFTER = 5000;

/** For code that loads by itself, because nobody would try again. In a browser it may only arrive when there's a connection again. */
export async function untilLoaded<Code>(load: () => Promise<Code>): Promise<Code> {
  for (;;) {
    try {
      return await load();
    } catch {
      await pause(TRIES_AGAIN_AFTER);
    }
  }
}

/** A part of a screen whose code loads when it's first drawn. React's own `lazy` never tries again. */
export const late = <Part extends ComponentType<any>>(load: () => Promise<{ default: Part }>) => lazy(() => untilLoaded(load));
