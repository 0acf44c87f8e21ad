import type { RefObject } from 'react';

export type Frame = Record<'x' | 'y' | 'width' | 'height', number>;

/** Measures an element's position in the window. Does nothing if the element isn't on the screen. */
export function measureInWindowFromRef(ref: RefObject<any>, done: (frame: Frame) => void) {
  ref.current?.measureInWindow((x: number, y: number, width: number, height: number) => done({ x, y, width, height }));
}
